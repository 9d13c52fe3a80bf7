/*
 * Frames the registered card panel as a full-screen page with a back button and a translated
 * title. It holds no state and makes no decisions.
 */
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { RegisteredCardPanel } from './RegisteredCardPanel';
import type { usePaymentDetail } from './usePaymentDetail';

/**
 * The props pass through to the panel unread, so whatever the hook returns has to fit what the
 * panel accepts.
 */
export function PaymentDetailTemplate(props: ViewProps<typeof usePaymentDetail>) {
  const { t } = useTranslator('paymentDetail');
  const { routerNames } = useRouter();
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen margin header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.PaymentDetail} />
        <RegisteredCardPanel {...props} />
      </BaseLayout>
    </SafeAreaContainer>
  );
}
