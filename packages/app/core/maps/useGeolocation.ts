import { Geolocation, type PositionOptions } from '@capacitor/geolocation';
import { useEffect, useState } from 'react';
import type { GeoPoint } from './GeoPoint';
import { checkLocationPermission, requestLocationPermission } from './locationPermission';

/** In a hall the first position may take minutes, and phones end a watch that has waited too long: a day, in milliseconds. */
const timeout = 86_400_000;
/** Android would otherwise look as seldom as that. */
const interval = 5000;

/** Where the phone is, once the user allows it: `requestPermission()`, then `watch()` while `permission` is true. */
export function useGeolocation() {
  const [permission, setPermission] = useState(false);
  const [currentLocation, setCurrentLocation] = useState<GeoPoint | null>(null);

  const [actions] = useState(() => {
    let mayWatch = false;
    let watching: Promise<string> | undefined;

    async function unwatch() {
      const ended = watching;
      watching = undefined;
      // A watch that never began needs no end.
      const id = await ended?.catch(() => undefined);
      if (id !== undefined) await Geolocation.clearWatch({ id });
    }

    async function watch(options: PositionOptions = {}) {
      if (!mayWatch) return;
      await unwatch();
      watching = Geolocation.watchPosition({ timeout, interval, ...options }, (position) => {
        const { latitude, longitude } = position?.coords ?? {};
        setCurrentLocation({ latitude, longitude });
      });
      await watching;
    }

    async function learnPermission(answer: Promise<boolean>) {
      mayWatch = await answer;
      setPermission(mayWatch);
      return mayWatch;
    }

    return {
      watch,
      unwatch,
      requestPermission: () => learnPermission(requestLocationPermission()),
      checkPermission: () => learnPermission(checkLocationPermission()),
    };
  });

  // Nobody is left to tell a failure to.
  useEffect(() => () => void actions.unwatch().catch(() => {}), [actions]);

  return { permission, currentLocation, ...actions };
}
