import { lazyMutate } from '~/data/client/lazyClient';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';
import { setCredential } from '../storage/deviceStorage';
import type { SocialSignInResult } from './types';

/**
 * The server takes the token only from accounts with an address; until there is one, the device keeps it. A failure doesn't spoil
 * the sign-in: the next one brings another token.
 */
export function keepTwitterToken({ user, credential }: SocialSignInResult) {
  const { oauthToken = '', oauthTokenSecret = '' } = credential ?? {};
  const token = { providerId: 'twitter', oauthToken, oauthTokenSecret } as const;
  const kept = user.email ? lazyMutate(SaveOauthTokenDocument, { inputs: token }) : setCredential(token);
  kept.catch(() => undefined);
}
