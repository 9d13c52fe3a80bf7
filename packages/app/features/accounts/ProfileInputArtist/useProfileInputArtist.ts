import { useEffect, useState } from 'react';
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useAuth } from '~/core/auth/useAuth';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { getInputSignUpArtist, getRedirectAfterLogin, removeInputSignUpArtist } from '~/core/storage/deviceStorage';
import { usePhotoUpload } from '~/core/uploads/usePhotoUpload';
import { useMutation } from '~/data/client/useMutation';
import { ArtistUpdateArtistProfileDocument } from '~/data/documents/ArtistUpdateArtistProfile.generated';

export interface ArtistProfile {
  avatarPath: string | null;
  displayName: string;
  accountId: string;
  invitationCode: string;
}

/** The last step of an artist's sign-up: an image, and the names that the first step left open. */
export function useProfileInputArtist() {
  const { reloadUser, getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();
  const { pickAndUpload: onClickAvatar, isSending } = usePhotoUpload();
  const [updateProfile] = useMutation(ArtistUpdateArtistProfileDocument);
  // Hidden until the stored input has been read, so that no field appears and vanishes again.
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
      // An artist who opens this screen again later keeps the profile's introduction.
      ...(registered.email && { introduction: '' }),
    };
    await updateProfile({ variables: { inputs } });
    await reloadUser();
    await removeInputSignUpArtist();
    if (isTenantArtist(await getUserClaims())) router.replace(await findNext());
  }

  return {
    state: { ...hidden, hiddenInviteCode: true, isSending },
    actions: { onSubmit, onClickAvatar, onSkip: async () => router.push(await findNext()) },
  };
}
