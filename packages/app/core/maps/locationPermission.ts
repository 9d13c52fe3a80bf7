import { Geolocation } from '@capacitor/geolocation';
import { getPlatform } from '../device/platform';

/** `GeolocationPositionError.PERMISSION_DENIED`; each browser words it differently. */
const denied = 1;

/** Whether location access is allowed. A browser only says so when the position is read, which may prompt the user. */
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

/** Asks for location access where that is possible: after a "no" in a browser, only its own settings can allow it. */
export async function requestLocationPermission() {
  if (await checkLocationPermission()) return true;
  if (getPlatform() === 'web') return false;
  return (await Geolocation.requestPermissions()).location === 'granted';
}
