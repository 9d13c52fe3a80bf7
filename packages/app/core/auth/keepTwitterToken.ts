import { lazyMutate } from '~/data/client/lazyClient';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';
import { setCredential } from '../storage/deviceStorage';
import type { SocialSignInResult } from './types';

/**
 * Stores the Twitter token on the server, which needs an account with an e-mail address; until there is one, the device keeps it.
 * A failure is ignored: the next sign-in brings another token.
 */
export function keepTwitterToken({ user, credential }: SocialSignInResult) {
  const { oauthToken = '', oauthTokenSecret = '' } = credential ?? {};
  const token = { providerId: 'twitter', oauthToken, oauthTokenSecret } as const;
  const saving = user.email ? lazyMutate(SaveOauthTokenDocument, { inputs: token }) : setCredential(token);
  saving.catch(() => undefined);
}
