import type { DeviceInfo } from '@capacitor/device';

/** From 16.1 on, an iPhone's web view doesn't find back from Twitter. An unknown version stops nobody. */
export function canOpenTwitter(
  device: (Pick<DeviceInfo, 'operatingSystem'> & Partial<Pick<DeviceInfo, 'webViewVersion'>>) | null,
) {
  if (device?.operatingSystem !== 'ios') return true;
  // Browsers inside other apps tell none.
  const [major = 0, minor = 0] = (device.webViewVersion ?? '').split('.').map(Number);
  return !(major > 16 || (major === 16 && minor >= 1));
}
