import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { type CardFormValues, toCardTokenInput } from './cardForm';
import { createCardToken } from './createCardToken';
import { CreatePaymentSourceDocument } from './PaymentMethodSetting.generated';

export function usePaymentMethodSetting() {
  const { router, routerPages } = useRouter();
  const [createPaymentSource] = useMutation(CreatePaymentSourceDocument);

  return {
    state: {},
    actions: {
      async onSubmitCreatePayment(values: CardFormValues) {
        const createPaymentSourceToken = await createCardToken(toCardTokenInput(values));
        await createPaymentSource({ variables: { createPaymentSourceToken } });
        router.goBack(routerPages.PaymentDetail);
      },
    },
  };
}
