/*
 * Asks Capacitor for the version once after mounting. The hook gives null until the answer comes,
 * and keeps null if the request fails, which is only reported.
 */
import { App } from '@capacitor/app';
import { useEffect, useState } from 'react';
import { captureError } from '../reports/captureError';
import { getPlatform } from './platform';

/** Version of the native shell; null in a browser. */
export function useAppVersion() {
  const [version, setVersion] = useState<string | null>(null);
  useEffect(() => {
    if (getPlatform() === 'web') return;
    App.getInfo()
      .then((info) => setVersion(info.version))
      .catch((error: unknown) => captureError(error, 'useAppVersion'));
  }, []);
  return version;
}
