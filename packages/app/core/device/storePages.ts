/*
 * Opens store pages by addresses that the phone hands to its store application.
 */
import { AppLauncher } from '@capacitor/app-launcher';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getPlatform } from './platform';

const { ios, android } = EnvironmentConfig.appInfo;

/**
 * Anything but iOS gets the Android address.
 */
const openPage = (iosAppId: string, androidAppId: string) =>
  AppLauncher.openUrl({
    url: getPlatform() === 'ios' ? `itms-apps://itunes.apple.com/app/id${iosAppId}` : `market://details?id=${androidAppId}`,
  });

/** Opens this application's page in the phone's app store. */
export async function openStorePage() {
  // Thrown in an async function, so callers see a rejected promise and not an exception at the
  // call.
  if (getPlatform() === 'web') throw new Error('Non-native platform is not supported');
  await openPage(ios.storeId, android.appId || android.bundleId);
}

/** Opens another application's page there. */
export async function openAppStorePage({ iosAppId, androidAppId }: { iosAppId: string; androidAppId: string }) {
  await openPage(iosAppId, androidAppId);
}
