/*
 * Puts the screen of the registered card together. `createContainer` joins `usePaymentDetail` with
 * the template, which adds the page's frame and title and passes the hook's state and action on to
 * `RegisteredCardPanel` unchanged.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { RegisteredCardPanel } from './RegisteredCardPanel';
import { usePaymentDetail } from './usePaymentDetail';

export function PaymentDetailTemplate(props: ViewProps<typeof usePaymentDetail>) {
  const { t } = useTranslator('paymentDetail');
  return (
    <PageFrame page="PaymentDetail" margin header={{ title: t('title') }}>
      <RegisteredCardPanel {...props} />
    </PageFrame>
  );
}

export const PaymentDetailContainer = createContainer(usePaymentDetail, PaymentDetailTemplate);
