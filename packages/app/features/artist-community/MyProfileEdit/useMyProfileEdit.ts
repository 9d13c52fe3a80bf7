/*
 * Loads the profile to edit and provides the actions that upload a picture and save the form.
 */
import { useFollowProfile } from '~/core/auth/useFollowProfile';
import { whyMissing } from '~/core/frame/whyMissing';
import { usePhotoUpload } from '~/core/uploads/usePhotoUpload';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { MyProfileEditDocument, UpdateMyProfileEditDocument } from './MyProfileEdit.generated';
import type { MyProfileEditValues } from './myProfileEditSchema';

export function useMyProfileEdit() {
  const followProfile = useFollowProfile();
  const answer = useQuery(MyProfileEditDocument);
  const [updateProfile, { loading: userProfileUpdating }] = useMutation(UpdateMyProfileEditDocument);
  const { pickAndUpload: onClickAvatar, isSending } = usePhotoUpload();

  // Sends all the values, with avatarPath null if no new picture was chosen. The order matters:
  // followProfile runs only after the update has succeeded. A rejection of either isn't caught
  // here and reaches the form, which shows it.
  async function onSubmitMyProfile(values: MyProfileEditValues) {
    await updateProfile({ variables: { updateUserProfileInputs: values } });
    await followProfile();
  }

  return {
    state: {
      userProfileUpdating,
      isSending,
      user: answer.data?.user ?? null,
      failure: whyMissing(answer, answer.data),
    },
    actions: { onSubmitMyProfile, onClickAvatar },
  };
}
