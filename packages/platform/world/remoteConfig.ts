/*
 * Keeps configuration values as strings in a table, and seeds its version entries.
 */
import { type Row, table } from './store.ts';

interface ConfigValue extends Row {
  value: string;
}

/** Remote configuration; the id is the key. */
export const remoteConfig = table<ConfigValue>('config');

export function fillRemoteConfig() {
  for (const id of ['release_version', 'latest_version_velmiranoste_ios', 'latest_version_velmiranoste_android']) {
    // All three keys get the same version, so none is ahead.
    remoteConfig.put({ id, value: '1.4.4' });
  }
}
