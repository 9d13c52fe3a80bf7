/*
 * Loads the user's delivery details as the form's record and saves the changed ones through a
 * mutation.
 */
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { useMutation } from '~/data/client/useMutation';
import { UpdateUserDeliveryInfoDocument, UserDeliveryInfoDocument } from './DeliveryInfoSetting.generated';
import { type DeliveryAddressFormValues, toDeliveryAddress } from './deliveryAddressSchema';

export function useDeliveryInfoSetting() {
  // Without a user there is no record, rather than one made of empty strings.
  const { data, record, failure } = useStoredRecord(UserDeliveryInfoDocument, {}, ({ user }) => user && toDeliveryAddress(user));
  const [updateUserDeliveryInfo] = useMutation(UpdateUserDeliveryInfoDocument);

  return {
    state: { user: data?.user, record, failure },
    actions: {
      // The form is flat but the mutation nests: `address` collects the five fields left over.
      async onSubmit({ fullName, phoneNumber, ...address }: DeliveryAddressFormValues) {
        await updateUserDeliveryInfo({ variables: { updateUserDeliveryInfoInputs: { fullName, phoneNumber, address } } });
      },
    },
  };
}
