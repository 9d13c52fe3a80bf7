import { useState } from 'react';
import { mutateLate } from '~/data/client/lazyClient';

/**
 * Finishes a social sign-in for which the browser left the page: saves the provider's profile and hands the token to the
 * server.
 */
export function useSaveSocialUserInfo() {
  const [loading, setLoading] = useState(false);

  async function saveSocialUserInfo() {
    setLoading(true);
    try {
      const { readRedirectResult } = await import('./readRedirectResult');
      const result = await readRedirectResult();
      if (!result) return;
      const [{ UpdateProfileDocument }, { SaveOauthTokenDocument }] = await Promise.all([
        import('./UpdateProfile.generated'),
        import('~/data/documents/saveOauthToken.generated'),
      ]);
      if (result.additionalUserInfo) {
        const { profileUrl, ...profile } = result.additionalUserInfo;
        await mutateLate(UpdateProfileDocument, { inputs: { ...profile, avatarPath: profileUrl } });
      }
      if (!result.credential) return;
      const { oauthToken = '', oauthTokenSecret = '' } = result.credential;
      // A failure doesn't spoil the sign-in: the next one sends the token again.
      mutateLate(SaveOauthTokenDocument, { inputs: { providerId: 'twitter', oauthToken, oauthTokenSecret } }).catch(
        () => undefined,
      );
    } finally {
      setLoading(false);
    }
  }

  return { saveSocialUserInfo, loading };
}
