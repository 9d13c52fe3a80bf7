import { publicOrigin } from '../links/publicOrigin';
import { toInternalPath } from './redirectTarget';

/** A path without a screen: the router shows the "not found" page. */
const unknownPath = '/404';

/** The path that a link from outside leads to: a page of this application, else the "not found" page. */
export const toKnownPath = (path: string) => (path.startsWith('/') && toInternalPath(path)) || unknownPath;

/** The path in a link by which the application was opened; empty when the link has none. */
export function deepLinkPath(url: string, base = publicOrigin) {
  const start = url.lastIndexOf(base);
  const path = start < 0 ? url : url.slice(start + base.length);
  return path && toKnownPath(path);
}
