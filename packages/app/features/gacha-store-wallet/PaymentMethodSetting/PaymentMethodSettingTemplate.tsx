/*
 * Puts the card registration form on a full-screen page with a back button. What the fan submits
 * goes straight to the hook's action, without passing through any state here.
 */
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { CardRegistrationForm } from './CardRegistrationForm';
import type { usePaymentMethodSetting } from './usePaymentMethodSetting';

/**
 * The prop type is derived from the hook, so renaming the action there shows up here as a type
 * error.
 */
export function PaymentMethodSettingTemplate({ onSubmitCreatePayment }: ViewProps<typeof usePaymentMethodSetting>) {
  const { t } = useTranslator('paymentCreate');
  const { routerNames } = useRouter();
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen margin header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.PaymentMethodSetting} />
        <CardRegistrationForm onSubmitCreatePayment={onSubmitCreatePayment} />
      </BaseLayout>
    </SafeAreaContainer>
  );
}
