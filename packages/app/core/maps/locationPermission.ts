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
    // A phone that finds no place yet, as in a hall, may find one later.
    return (error as Partial<GeolocationPositionError> | null)?.code !== denied;
  }
}

/** Asks the user where that is possible: a browser that was told "no" is only changed in its own settings. */
export async function requestLocationPermission() {
  if (await checkLocationPermission()) return true;
  if (getPlatform() === 'web') return false;
  return (await Geolocation.requestPermissions()).location === 'granted';
}
