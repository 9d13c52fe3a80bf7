import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { parseUrl } from '../links/parseUrl';
import { publicOrigin } from '../links/publicOrigin';
import { getFanRoutes, matchRoute } from './routeSet';

/** Whether a URL is one of our own pages. A phone's shell has an origin of its own, but links name the public one. */
const isOwn = ({ protocol, host }: URL) =>
  [window.location, parseUrl(publicOrigin)].some((own) => own?.protocol === protocol && own.host === host);

/** Path and query of an address that stays in the application; null for anything else. */
export function toInternalPath(address: string | null | undefined): string | null {
  const url = address ? parseUrl(address, window.location.origin) : null;
  // A path that begins with two slashes would name another host once it is pushed.
  return url && isOwn(url) && /^\/(?!\/)/.test(url.pathname) ? url.pathname + url.search : null;
}

/** The path of a page for guests that redirects to `target` afterwards. */
export const withRedirect = (page: string, target: string | null) =>
  target === null ? page : `${page}?redirectUri=${encodeURIComponent(target)}`;

/** Whether a page is for guests only. "/" is one: it leads to the welcome screen. */
function isForGuests(pathname: string) {
  const match = matchRoute(getFanRoutes(EnvironmentConfig.applicationType, false), pathname);
  return pathname === '/' || match?.route.guard === 'guest';
}

/**
 * The path to open after a sign-in, or null if it isn't safe. It comes from the URL or from the device, so it may say anything:
 * what leaves the application, or would send a signed-in user back here, is refused.
 */
export function safeRedirectTarget(target: string | null | undefined): string | null {
  const path = toInternalPath(target);
  return path && !isForGuests(path.replace(/\?.*/, '')) ? path : null;
}
