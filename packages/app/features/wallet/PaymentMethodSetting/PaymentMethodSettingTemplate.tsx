/*
 * Puts the screen for registering a card together. The container joins `usePaymentMethodSetting`
 * with the template, which passes the hook's only action to `CardRegistrationForm`. The form
 * awaits that action and shows its errors, so nothing is handled here.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { CardRegistrationForm } from './CardRegistrationForm';
import { usePaymentMethodSetting } from './usePaymentMethodSetting';

export function PaymentMethodSettingTemplate({ onSubmitCreatePayment }: ViewProps<typeof usePaymentMethodSetting>) {
  const { t } = useTranslator('paymentCreate');
  return (
    <PageFrame page="PaymentMethodSetting" margin header={{ title: t('title') }}>
      <CardRegistrationForm onSubmitCreatePayment={onSubmitCreatePayment} />
    </PageFrame>
  );
}

export const PaymentMethodSettingContainer = createContainer(usePaymentMethodSetting, PaymentMethodSettingTemplate);
