import { EnvironmentConfig } from '../config/EnvironmentConfig';

/** The address of a picture that a theme document names, or null when it lies outside the tenant's storage. */
export function storagePicture(path: unknown) {
  if (typeof path !== 'string' || !URL.canParse(path, EnvironmentConfig.appStorageUrl)) return null;
  const { href } = new URL(path, EnvironmentConfig.appStorageUrl);
  // A server may take an encoded slash for a way out of the folder.
  const inside = href.startsWith(EnvironmentConfig.appStorageUrl) && !/%2f|%5c/i.test(href);
  return inside ? href : null;
}
