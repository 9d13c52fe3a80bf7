import { EnvironmentConfig } from '../config/EnvironmentConfig';

/** Whether a release such as "1.10.0" is newer than this one. A text that is no release is never newer. */
export function isNewerVersion(remote: string | null | undefined, release: string = EnvironmentConfig.releaseVersion) {
  if (!release || !remote) return false;
  const own = release.split('.').map(Number);
  const other = remote.split('.').map(Number);
  for (let part = 0; part < 3; part += 1) {
    if (other[part] > own[part]) return true;
    if (other[part] !== own[part]) return false;
  }
  return false;
}
