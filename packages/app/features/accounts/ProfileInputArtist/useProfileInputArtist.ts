import { useEffect, useState } from 'react';
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useAuth } from '~/core/auth/useAuth';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { getInputSignUpArtist, getRedirectAfterLogin, removeInputSignUpArtist } from '~/core/storage/deviceStorage';
import { pickPhoto } from '~/core/uploads/pickPhoto';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { useMutation } from '~/data/client/useMutation';
import { ArtistUpdateArtistProfileDocument } from '~/data/documents/ArtistUpdateArtistProfile.generated';
import { useTranslator } from '~/locales/useTranslator';

const { limit, mimeTypes } = EnvironmentConfig.upload;

export interface ArtistProfile {
  avatarPath: string | null;
  displayName: string;
  accountId: string;
  invitationCode: string;
}

/** The last step: a picture, and the names that the first step left open. */
export function useProfileInputArtist() {
  const { user, reloadUser, getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();
  const { showError } = useMessage();
  const { t } = useTranslator();
  const { upload } = useTmpFileUpload(user?.uid);
  const [updateProfile] = useMutation(ArtistUpdateArtistProfileDocument);
  // Until the record has been read, no field shows that would vanish again.
  const [hidden, setHidden] = useState({ hiddenDisplayName: true, hiddenAccountId: true });

  useEffect(() => {
    void getInputSignUpArtist().then(({ displayName, accountId }) =>
      setHidden({ hiddenDisplayName: displayName !== '', hiddenAccountId: accountId !== '' }),
    );
  }, []);

  const findNext = async () => safeRedirectTarget((await getRedirectAfterLogin()).value) ?? routerPages.ConsoleDashboard;

  async function onSubmit(values: ArtistProfile) {
    const registered = await getInputSignUpArtist();
    const inputs = {
      displayName: registered.displayName || values.displayName,
      accountId: registered.accountId || values.accountId,
      avatarPath: values.avatarPath ?? '',
      // An artist who comes back here later keeps what the profile says.
      ...(registered.email && { introduction: '' }),
    };
    await updateProfile({ variables: { inputs } });
    await reloadUser();
    await removeInputSignUpArtist();
    if (isTenantArtist(await getUserClaims())) router.replace(await findNext());
  }

  /** Resolves to nothing when no picture came of it. */
  async function onClickAvatar() {
    try {
      const photo = await pickPhoto(mimeTypes.image);
      if (photo.size > limit.image) throw new Error('uploadErrorMaximumSize');
      return await upload(photo);
    } catch (error) {
      const { message } = error as Partial<Error>;
      const isKnown = message === 'uploadErrorMaximumSize' || message === 'uploadErrorImageOnly';
      showError(isKnown ? t(message) : error);
      return null;
    }
  }

  return {
    state: { ...hidden, hiddenInviteCode: true },
    actions: { onSubmit, onClickAvatar, onSkip: async () => router.push(await findNext()) },
  };
}
