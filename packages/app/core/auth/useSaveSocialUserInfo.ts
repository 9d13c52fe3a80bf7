import { useState } from 'react';
import { useMutation } from '~/data/client/useMutation';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';
import { UpdateProfileDocument } from './UpdateProfile.generated';
import { useAuth } from './useAuth';

/** Finishes a social sign-in for which the page had left: takes the profile over and hands the token to the server. */
export function useSaveSocialUserInfo() {
  const { getRedirectResult } = useAuth();
  const [updateProfile] = useMutation(UpdateProfileDocument);
  const [saveOauthToken] = useMutation(SaveOauthTokenDocument);
  const [loading, setLoading] = useState(false);

  async function saveSocialUserInfo() {
    setLoading(true);
    try {
      const result = await getRedirectResult();
      if (!result) return;
      const { accountId, displayName, introduction, profileUrl } = result.additionalUserInfo;
      await updateProfile({ variables: { inputs: { accountId, displayName, introduction, avatarPath: profileUrl } } });
      if (!result.credential) return;
      const { oauthToken = '', oauthTokenSecret = '' } = result.credential;
      // The sign-in is good without it; the next one brings it again.
      saveOauthToken({ variables: { inputs: { providerId: 'twitter', oauthToken, oauthTokenSecret } } }).catch(() => undefined);
    } finally {
      setLoading(false);
    }
  }

  return { saveSocialUserInfo, loading };
}
