/*
 * Loads the profile as a record for the form, uploads avatars and saves the values.
 */
import { useReloadUser } from '~/core/auth/useReloadUser';
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { usePhotoUpload } from '~/core/uploads/usePhotoUpload';
import { useMutation } from '~/data/client/useMutation';
import { MyProfileEditDocument, UpdateMyProfileEditDocument } from './MyProfileEdit.generated';
import { type MyProfileEditValues, toMyProfile } from './myProfileEditSchema';

export function useMyProfileEdit() {
  const reloadUser = useReloadUser();
  const { data, record, failure } = useStoredRecord(MyProfileEditDocument, {}, ({ user }) => user && toMyProfile(user));
  const [updateProfile] = useMutation(UpdateMyProfileEditDocument);
  const { pickAndUpload: onClickAvatar, isSending } = usePhotoUpload();

  return {
    state: { record, avatarUrl: data?.user?.avatar?.smallUri, isSending, failure },
    actions: {
      // The order matters: a reload before the update has finished could bring back the old name
      // and avatar. A failure of either step reaches the caller.
      async onSubmitMyProfile(values: MyProfileEditValues) {
        await updateProfile({ variables: { updateUserProfileInputs: values } });
        await reloadUser();
      },
      onClickAvatar,
    },
  };
}
