import { useEffect, useState } from 'react';
import { checkPushPermission } from './checkPushPermission';

/** Whether the user has refused push notifications. It is checked again on returning from the phone's settings. */
export function useIsPushRefused() {
  const [isRefused, setIsRefused] = useState(false);
  useEffect(() => {
    const check = async () => {
      const { receive } = (await checkPushPermission()) ?? {};
      // Android calls it "denied" only after the second refusal.
      setIsRefused(receive === 'denied' || receive === 'prompt-with-rationale');
    };
    void check();
    document.addEventListener('visibilitychange', check);
    return () => document.removeEventListener('visibilitychange', check);
  }, []);
  return isRefused;
}
