import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { parseAddress } from '../links/parseAddress';
import { publicOrigin } from '../links/publicOrigin';
import { getFanRoutes, matchRoute } from './routeSet';

/** A phone's shell has an origin of its own, but its pages are linked to by the one that people know. */
const isOwn = ({ protocol, host }: URL) =>
  [window.location, parseAddress(publicOrigin)].some((own) => own?.protocol === protocol && own.host === host);

/** Path and query of an address that stays in the application; null for anything else. */
export function toInternalPath(address: string | null | undefined): string | null {
  const url = address ? parseAddress(address, window.location.origin) : null;
  // A path that begins with two slashes would name another host once it is pushed.
  return url && isOwn(url) && /^\/(?!\/)/.test(url.pathname) ? url.pathname + url.search : null;
}

/** The address of a page for guests that leads on to `target` afterwards. */
export const withRedirect = (page: string, target: string | null) =>
  target === null ? page : `${page}?redirectUri=${encodeURIComponent(target)}`;

/** "/" is one of them: it leads to the welcome screen. */
function isForGuests(pathname: string) {
  const match = matchRoute(getFanRoutes(EnvironmentConfig.applicationType, false), pathname);
  return pathname === '/' || match?.route.guard === 'guest';
}

/**
 * Where a sign-in may lead. The text comes from the address bar or from the device, so it may say anything: what leaves
 * the application, or would send a signed-in user back here, counts as absent.
 */
export function safeRedirectTarget(target: string | null | undefined): string | null {
  const path = toInternalPath(target);
  return path && !isForGuests(path.replace(/\?.*/, '')) ? path : null;
}
