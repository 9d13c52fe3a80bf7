import { getPlatform } from './platform';

interface SettingsFallback {
  /** What to do in a browser, whose settings no page can open. */
  webSetting?: () => void;
}

/** Opens the application's own page in the phone's settings. */
export async function openNativeSettings({ webSetting = () => {} }: SettingsFallback = {}) {
  if (getPlatform() === 'web') return webSetting();
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings');
  await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App });
}
