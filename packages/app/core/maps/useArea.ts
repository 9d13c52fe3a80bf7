import { useEffect, useEffectEvent } from 'react';
import { getPlatform } from '../device/platform';
import { useMessage } from '../messages/useMessage';
import type { GeoPoint } from './GeoPoint';
import { useGeolocation } from './useGeolocation';
import { isInsideArea, useIsInside } from './useIsInside';

/** Whether the fan is in the area of a gacha or mission. Without an area, the phone isn't asked for its position. */
export function useArea(gpsData: GeoPoint | null | undefined) {
  const { showError } = useMessage();
  const { permission, currentLocation, requestPermission, checkPermission, watch, unwatch } = useGeolocation();
  const { latitude, longitude, radius } = gpsData ?? {};
  const { isInside } = useIsInside({ locations: [{ latitude, longitude }, currentLocation], radius });
  const hasArea = !!gpsData;
  // The whole area lies within the circle in which the fan may be.
  const margin = (currentLocation?.accuracy ?? 0) - (radius ?? 0);
  const isTooRough = !isInside && !!isInsideArea({ locations: [gpsData, currentLocation], radius: margin });

  // It rejects if location is off for the whole phone. Screens say the same then as without the permission.
  const askForPermission = useEffectEvent(() => void requestPermission().catch(() => undefined));
  // Without high accuracy an iPhone may be off by three kilometres, and an area has a radius of a hundred metres.
  const startWatching = useEffectEvent(() => void watch({ enableHighAccuracy: true }).catch(showError));
  const stopWatching = useEffectEvent(() => void unwatch().catch(showError));

  // biome-ignore lint/correctness/useExhaustiveDependencies: another area asks again
  useEffect(() => {
    if (hasArea) askForPermission();
  }, [hasArea, latitude, longitude]);

  // Checks again when the fan returns from the phone's settings. A browser would prompt, and needs a reload anyway.
  useEffect(() => {
    if (!hasArea || getPlatform() === 'web') return;
    const recheck = () => document.visibilityState === 'visible' && void checkPermission().catch(() => {});
    document.addEventListener('visibilitychange', recheck);
    return () => document.removeEventListener('visibilitychange', recheck);
  }, [hasArea, checkPermission]);

  useEffect(() => {
    if (!hasArea || !permission) return;
    startWatching();
    return () => stopWatching();
  }, [hasArea, permission]);

  return { permission, currentLocation, isInside: hasArea && isInside, isTooRough };
}

export type AreaState = ReturnType<typeof useArea>;
