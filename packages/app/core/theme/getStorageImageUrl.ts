import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { parseUrl } from '../links/parseUrl';

/** The URL of an image named in a theme document, or null if it lies outside the tenant's file storage. */
export function getStorageImageUrl(path: unknown) {
  const href = typeof path === 'string' ? parseUrl(path, EnvironmentConfig.appStorageUrl)?.href : undefined;
  // A server may read an encoded slash as part of "../", which leads out of the folder.
  return href?.startsWith(EnvironmentConfig.appStorageUrl) && !/%2f|%5c/i.test(href) ? href : null;
}
