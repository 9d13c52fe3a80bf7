import { waitForPageRestore } from '~/core/auth/socialSignIn';
import { toOpenableUrl } from '~/core/links/useExternalLink';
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
        await createPaymentSource({ variables: { createPaymentSourceToken } }).catch(async (error: OperationError) => {
          // The card's bank has to confirm it, on a page of its own. From there the fan comes to `PaymentDetail`, or back here.
          const confirmationUrl = toOpenableUrl(error.graphQLErrors[0]?.extensions?.confirmationUrl);
          if (confirmationUrl && isStillActive()) {
            window.location.assign(confirmationUrl);
            await waitForPageRestore();
          }
          throw error;
        });
        router.goBack(routerPages.PaymentDetail);
      },
    },
  };
}
