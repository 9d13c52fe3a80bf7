import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { toOwnPath } from '../router/redirectTarget';

/** What the router knows no screen for. */
export const unknownPath = '/404';

/** The page that something from outside asks for: one of ours, or the one that says that there is none. */
export const toKnownPath = (path: string) => (path.startsWith('/') && toOwnPath(path)) || unknownPath;

/** The page of an address by which the application was opened; empty when it names none. */
export function deepLinkPath(url: string, base = EnvironmentConfig.deepLinkUrl || `https://${EnvironmentConfig.domain}`) {
  const start = url.lastIndexOf(base);
  const path = start < 0 ? url : url.slice(start + base.length);
  return path && toKnownPath(path);
}
