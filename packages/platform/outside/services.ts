/*
 * Answers the requests of Firebase's browser libraries. Installations and Analytics get made-up
 * values that aren't stored, while Remote Config gets the platform's own entries, unless an
 * intercept ends the call first.
 */
import { createHash } from 'node:crypto';
import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { remoteConfig } from '../world/remoteConfig.ts';
import { newId } from '../world/store.ts';

/** Firebase Installations, with which Remote Config registers the browser first. Any answer will do. */
export function installationService(call: Call) {
  const authToken = { token: newId(40), expiresIn: '604800s' };
  if (call.path.endsWith('authTokens:generate')) return call.sendJson(authToken);
  return call.sendJson({ name: 'local', fid: `c${newId(21)}`, refreshToken: newId(40), authToken });
}

/** Firebase Analytics' configuration. */
export function analyticsConfigService(call: Call) {
  const [, appId] = /apps\/([^/]+)\/webConfig$/.exec(call.path) ?? [];
  call.sendJson({ projectId: 'local', appId, measurementId: 'G-LOCAL00000' });
}

export async function remoteConfigService(call: Call) {
  if (!(await applyIntercept(call, 'remoteConfig'))) return;
  const entries = Object.fromEntries(remoteConfig.all().map(({ id, value }) => [id, value]));
  // The version follows from the entries alone, so the ETag stays the same until one of them
  // changes. The first eight hex digits become a decimal number: "000000ff" gives "255".
  const version = createHash('sha1').update(JSON.stringify(entries)).digest('hex').slice(0, 12);
  call.sendJson({ entries, state: 'UPDATE', templateVersion: String(parseInt(version.slice(0, 8), 16)) }, 200, {
    ETag: `etag-${version}`,
  });
}
