import { registerPlugin } from '@capacitor/core';
import type { DeviceInfo, DevicePlugin } from '@capacitor/device';
import { DeviceWeb } from '@capacitor/device/dist/esm/web';
import { useEffect, useState } from 'react';
import { useMessage } from '../messages/useMessage';

const device = registerPlugin<DevicePlugin>('Device', { web: new DeviceWeb() });

let cached: DeviceInfo | null = null;

/** The device's model and operating system, as Capacitor reports them. */
export function useDeviceInfo() {
  const { showError } = useMessage();
  const [deviceInfo, setDeviceInfo] = useState(cached);
  const [loading, setLoading] = useState(false);

  useEffect(() => {
    // The device stays the same while the application runs.
    if (cached) return;
    setLoading(true);
    device
      .getInfo()
      .then((info) => {
        cached = info;
        setDeviceInfo(info);
      })
      .catch(showError)
      .finally(() => setLoading(false));
  }, [showError]);

  return { loading, deviceInfo };
}
