import { Geolocation } from '@capacitor/geolocation';
import { getPlatform } from '../device/platform';

/** `GeolocationPositionError.PERMISSION_DENIED`; each browser words it differently. */
const denied = 1;

/** Whether the position may be read. A browser only tells when the position is read, which may make it ask the user. */
export async function checkLocationPermission() {
  if (getPlatform() !== 'web') return (await Geolocation.checkPermissions()).location === 'granted';
  try {
    await Geolocation.getCurrentPosition();
    return true;
  } catch (error) {
    if ((error as Partial<GeolocationPositionError> | null)?.code === denied) return false;
    throw error;
  }
}

/** Asks the user where that is possible: a browser that was told "no" is only changed in its own settings. */
export async function requestLocationPermission() {
  if (await checkLocationPermission()) return true;
  if (getPlatform() === 'web') return false;
  return (await Geolocation.requestPermissions()).location === 'granted';
}
