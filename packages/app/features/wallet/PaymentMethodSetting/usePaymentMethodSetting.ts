import { toOpenableUrl } from '~/core/links/useExternalLink';
import { rememberPages } from '~/core/router/location';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import type { OperationError } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { type CardFormValues, toCardTokenInput } from './cardForm';
import { createCardToken } from './createCardToken';
import { CreatePaymentSourceDocument } from './PaymentMethodSetting.generated';

export function usePaymentMethodSetting() {
  const { router, routerPages } = useRouter();
  const { isStillActive } = useActiveScreen();
  const [createPaymentSource] = useMutation(CreatePaymentSourceDocument);

  return {
    state: {},
    actions: {
      async onSubmitCreatePayment(values: CardFormValues) {
        const createPaymentSourceToken = await createCardToken(toCardTokenInput(values));
        await createPaymentSource({ variables: { createPaymentSourceToken } }).catch((error: OperationError) => {
          // The card's bank has to confirm it, on a page of its own, which leads to `PaymentDetail`.
          const confirmationUrl = toOpenableUrl(error.graphQLErrors[0]?.extensions?.confirmationUrl);
          if (!confirmationUrl || !isStillActive()) throw error;
          rememberPages();
          // Firefox keeps this page although it is replaced, and Back would show the filled form.
          window.addEventListener('pageshow', ({ persisted }) => persisted && window.location.reload());
          // In place of this page: Back would lead to a form for a card that is registered by then.
          window.location.replace(confirmationUrl);
          // Keeps the button busy until the page is gone.
          return new Promise<never>(() => {});
        });
        router.goBack(routerPages.PaymentDetail);
      },
    },
  };
}
