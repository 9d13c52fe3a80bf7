import { Geolocation, type PositionOptions } from '@capacitor/geolocation';
import { useEffect, useState } from 'react';
import type { GeoPoint } from './GeoPoint';
import { checkLocationPermission, requestLocationPermission } from './locationPermission';

/** In milliseconds, a day: indoors the first position may take minutes, and phones end a watch that has timed out. */
const timeout = 86_400_000;
/** Android would otherwise use `timeout`. */
const interval = 5000;

/** The phone's position, once the user allows it: `requestPermission()`, then `watch()` while `permission` is true. */
export function useGeolocation() {
  const [permission, setPermission] = useState(false);
  const [currentLocation, setCurrentLocation] = useState<GeoPoint | null>(null);

  const [actions] = useState(() => {
    let mayWatch = false;
    let watching: Promise<string> | undefined;

    async function unwatch() {
      const ended = watching;
      watching = undefined;
      // A watch that failed to start has no id to clear.
      const id = await ended?.catch(() => undefined);
      if (id !== undefined) await Geolocation.clearWatch({ id });
    }

    async function watch(options: PositionOptions = {}) {
      if (!mayWatch) return;
      await unwatch();
      watching = Geolocation.watchPosition({ timeout, interval, ...options }, (position) => {
        const { latitude, longitude, accuracy } = position?.coords ?? {};
        setCurrentLocation({ latitude, longitude, accuracy });
      });
      await watching;
    }

    async function updatePermission(answer: Promise<boolean>) {
      mayWatch = await answer;
      setPermission(mayWatch);
      return mayWatch;
    }

    return {
      watch,
      unwatch,
      requestPermission: () => updatePermission(requestLocationPermission()),
      checkPermission: () => updatePermission(checkLocationPermission()),
    };
  });

  // After unmounting, there is nowhere to show an error.
  useEffect(() => () => void actions.unwatch().catch(() => {}), [actions]);

  return { permission, currentLocation, ...actions };
}
