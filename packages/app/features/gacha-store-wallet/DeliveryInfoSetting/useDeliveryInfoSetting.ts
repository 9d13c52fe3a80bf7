import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { UpdateUserDeliveryInfoDocument, UserDeliveryInfoDocument } from './DeliveryInfoSetting.generated';
import type { DeliveryAddressFormValues } from './deliveryAddressSchema';

export function useDeliveryInfoSetting() {
  const { showError } = useMessage();
  const { data, loading, error } = useQuery(UserDeliveryInfoDocument, { onError: showError });
  const [updateUserDeliveryInfo] = useMutation(UpdateUserDeliveryInfoDocument);

  return {
    state: { user: data?.user ?? null, loading, failure: error && !data ? ('failed' as const) : undefined },
    actions: {
      async onSubmit({ fullName, phoneNumber, ...address }: DeliveryAddressFormValues) {
        await updateUserDeliveryInfo({ variables: { updateUserDeliveryInfoInputs: { fullName, phoneNumber, address } } });
      },
    },
  };
}
