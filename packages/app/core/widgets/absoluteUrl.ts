import { getPlatform } from '../device/platform';
import { publicOrigin } from '../links/publicOrigin';
import { generatePath, type PathParams } from '../router/paths';

/** A page's absolute URL, for a new window or the clipboard. */
export const absoluteUrl = (pattern: string, params?: PathParams) =>
  (getPlatform() === 'web' ? window.location.origin : publicOrigin) + generatePath(pattern, params);
