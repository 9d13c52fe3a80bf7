import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { parseAddress } from '../links/parseAddress';
import { getFanRoutes, matchRoute } from './routeSet';

/** Path and query of an address that stays in the application; null for anything else. */
export function toOwnPath(address: string | null | undefined): string | null {
  const url = address ? parseAddress(address, window.location.origin) : null;
  if (!url) return null;
  const { protocol, host, pathname, search } = url;
  const stays = protocol === window.location.protocol && host === window.location.host;
  // A path that begins with two slashes would name another host once it is pushed.
  return stays && /^\/(?!\/)/.test(pathname) ? pathname + search : null;
}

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
  const path = toOwnPath(target);
  return path && !isForGuests(path.replace(/\?.*/, '')) ? path : null;
}
