import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { parseAddress } from '../links/parseAddress';

/** The address of a picture that a theme document names, or null when it lies outside the tenant's storage. */
export function storagePicture(path: unknown) {
  const href = typeof path === 'string' ? parseAddress(path, EnvironmentConfig.appStorageUrl)?.href : undefined;
  // A server may take an encoded slash for a way out of the folder.
  return href?.startsWith(EnvironmentConfig.appStorageUrl) && !/%2f|%5c/i.test(href) ? href : null;
}
