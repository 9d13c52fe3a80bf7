import type { DeviceInfo } from '@capacitor/device';

/** From iOS 16.1 on, the web view doesn't return from Twitter's page. An unknown version counts as an older one. */
export function canOpenTwitter(
  device: (Pick<DeviceInfo, 'operatingSystem'> & Partial<Pick<DeviceInfo, 'webViewVersion'>>) | null,
) {
  if (device?.operatingSystem !== 'ios') return true;
  // Browsers inside other apps don't report their version.
  const [major = 0, minor = 0] = (device.webViewVersion ?? '').split('.').map(Number);
  return !(major > 16 || (major === 16 && minor >= 1));
}
