import { useAuth } from '~/core/auth/useAuth';
import { untilAnswered } from '~/core/forms/untilAnswered';
import { whyMissing } from '~/core/frame/whyMissing';
import { usePhotoUpload } from '~/core/uploads/usePhotoUpload';
import { transportError } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { MyProfileEditDocument, UpdateMyProfileEditDocument } from './MyProfileEdit.generated';
import type { MyProfileEditValues } from './myProfileEditSchema';

export function useMyProfileEdit() {
  const { reloadUser } = useAuth();
  const answer = useQuery(MyProfileEditDocument);
  const [updateProfile, { loading: userProfileUpdating }] = useMutation(UpdateMyProfileEditDocument);
  const { pickAndUpload: onClickAvatar, isSending } = usePhotoUpload();

  async function onSubmitMyProfile(values: MyProfileEditValues) {
    await updateProfile({ variables: { updateUserProfileInputs: values } });
    // The profile is saved. Other screens also show the identity service's copy, which is read until the service answers.
    const reload = () => reloadUser().catch((error: unknown) => Promise.reject(transportError(error)));
    await reload().catch(() => void untilAnswered(reload));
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
