import { useEffect } from 'react';
import { disablePrivacyScreen, enablePrivacyScreen } from '../device/privacyScreen';
import { captureError } from '../reports/captureError';

/** Number of components that need it now: the first switches it on, and only the last one off. */
let activeCount = 0;

const report = (error: unknown) => captureError(error, 'usePrivacyScreen');

/** Prevents screenshots while paid media is on screen. */
export function usePrivacyScreen(shown: boolean) {
  useEffect(() => {
    if (!shown) return;
    if (activeCount++ === 0) enablePrivacyScreen().catch(report);
    return () => {
      if (--activeCount === 0) disablePrivacyScreen().catch(report);
    };
  }, [shown]);
}
