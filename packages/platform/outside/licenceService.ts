/*
 * Hands out the keys of encrypted media. The session comes from the bearer token; each requested
 * key id is then looked up among the files of the items that the account made or owns.
 */
import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { readSession } from '../identity/tokens.ts';
import { type Item, items, type Media, serialsOf } from '../world/items.ts';

const base64url = (hexadecimal: string) => Buffer.from(hexadecimal, 'hex').toString('base64url');

const filesOf = ({ resource, avatar, wallpaper }: Item): (Media | null | undefined)[] => [
  resource,
  avatar?.voice,
  wallpaper?.picture,
  wallpaper?.sound,
];

/** Licence server for encrypted media, in the browsers' "Clear Key" format. Returns keys to those who may play the files. */
export async function licenceService(call: Call) {
  if (!(await applyIntercept(call, 'licence'))) return;
  const account = readSession(call.header('authorization')?.replace(/^Bearer\s+/i, ''))?.account;
  if (!account) return call.send(401, 'text/plain', 'Sign in first.');
  const { kids, type = 'temporary' } = await call.json();
  const wanted = Array.isArray(kids) ? kids.map(String) : [];
  const keys = wanted.flatMap((kid) => {
    const usesKey = (file: Media | null | undefined) => file?.licence && base64url(file.licence.keyId) === kid;
    // Any item that uses the key will do, so a wallpaper made of a video also opens the video.
    const owned = items.where(
      (item) => filesOf(item).some(usesKey) && (item.artistId === account.id || serialsOf(account.id, item.id).length > 0),
    );
    const key = owned.flatMap(filesOf).find(usesKey)?.licence?.key;
    return key ? [{ kty: 'oct', kid, k: base64url(key) }] : [];
  });
  // All or nothing: a single key id without a right to it refuses the whole request, and so does
  // an empty list.
  if (!keys.length || keys.length < wanted.length) return call.send(403, 'text/plain', 'This file belongs to somebody else.');
  return call.sendJson({ keys, type });
}
