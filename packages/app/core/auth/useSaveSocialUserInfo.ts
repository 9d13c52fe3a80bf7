import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useState } from 'react';
import { useAuth } from './useAuth';

/** This runs at every start, and nearly always finds nothing to send: the data client comes only when it does. */
async function send<Variables extends OperationVariables>(document: TypedDocumentNode<unknown, Variables>, variables: Variables) {
  const { openGraphqlClient } = await import('~/data/client/useGraphqlClient');
  await openGraphqlClient().mutate({ mutation: document, variables } as never);
}

/** Finishes a social sign-in for which the page had left: takes the profile over and hands the token to the server. */
export function useSaveSocialUserInfo() {
  const { getRedirectResult } = useAuth();
  const [loading, setLoading] = useState(false);

  async function saveSocialUserInfo() {
    setLoading(true);
    try {
      const result = await getRedirectResult();
      if (!result) return;
      const [{ UpdateProfileDocument }, { SaveOauthTokenDocument }] = await Promise.all([
        import('./UpdateProfile.generated'),
        import('~/data/documents/saveOauthToken.generated'),
      ]);
      if (result.additionalUserInfo) {
        const { profileUrl, ...profile } = result.additionalUserInfo;
        await send(UpdateProfileDocument, { inputs: { ...profile, avatarPath: profileUrl } });
      }
      if (!result.credential) return;
      const { oauthToken = '', oauthTokenSecret = '' } = result.credential;
      // The sign-in is good without it; the next one brings it again.
      send(SaveOauthTokenDocument, { inputs: { providerId: 'twitter', oauthToken, oauthTokenSecret } }).catch(() => undefined);
    } finally {
      setLoading(false);
    }
  }

  return { saveSocialUserInfo, loading };
}
