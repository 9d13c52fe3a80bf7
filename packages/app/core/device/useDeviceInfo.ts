import { registerPlugin } from '@capacitor/core';
import type { DeviceInfo, DevicePlugin } from '@capacitor/device';
import { DeviceWeb } from '@capacitor/device/dist/esm/web';
import { useEffect, useState } from 'react';
import { useMessage } from '../messages/useMessage';

const device = registerPlugin<DevicePlugin>('Device', { web: new DeviceWeb() });

let known: DeviceInfo | null = null;

/** The device's model and operating system, as Capacitor reports them. */
export function useDeviceInfo() {
  const { showError } = useMessage();
  const [deviceInfo, setDeviceInfo] = useState(known);
  const [loading, setLoading] = useState(false);

  useEffect(() => {
    // The device stays the same while the application runs.
    if (known) return;
    setLoading(true);
    device
      .getInfo()
      .then((info) => {
        known = info;
        setDeviceInfo(info);
      })
      .catch(showError)
      .finally(() => setLoading(false));
  }, [showError]);

  return { loading, deviceInfo };
}
