/*
 * Reads the user's delivery record and offers the action that writes it back, both in the shape of
 * state and actions.
 */
import { whyMissing } from '~/core/frame/whyMissing';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { UpdateUserDeliveryInfoDocument, UserDeliveryInfoDocument } from './DeliveryInfoSetting.generated';
import type { DeliveryAddressFormValues } from './deliveryAddressSchema';

export function useDeliveryInfoSetting() {
  const { showError } = useMessage();
  const answer = useQuery(UserDeliveryInfoDocument, { onError: showError });
  const [updateUserDeliveryInfo] = useMutation(UpdateUserDeliveryInfoDocument);

  return {
    state: { user: answer.data?.user ?? null, loading: answer.loading, failure: whyMissing(answer, answer.data) },
    actions: {
      // The rest pattern puts whatever isn't fullName or phoneNumber into address, so a new form
      // value is sent there unless it is taken out by name too. Nothing is caught: a failure
      // reaches the form.
      async onSubmit({ fullName, phoneNumber, ...address }: DeliveryAddressFormValues) {
        await updateUserDeliveryInfo({ variables: { updateUserDeliveryInfoInputs: { fullName, phoneNumber, address } } });
      },
    },
  };
}
