import { useEffect, useEffectEvent } from 'react';
import { useGeolocation } from '~/core/maps/useGeolocation';
import { useIsInside } from '~/core/maps/useIsInside';
import { useMessage } from '~/core/messages/useMessage';
import type { GachaDetailNodeFragment } from '~/data/documents/fragments/GachaDetailNode.generated';

/** Where the fan is, for a gacha that can only be drawn in its area; nothing is asked for any other. */
export function useGachaArea(gpsData: GachaDetailNodeFragment['gpsData'] | undefined) {
  const { showError } = useMessage();
  const { permission, currentLocation, requestPermission, watch, unwatch } = useGeolocation();
  const { latitude, longitude, radius } = gpsData ?? {};
  const { isInside } = useIsInside({ locations: [{ latitude, longitude }, currentLocation], radius });
  const hasArea = !!gpsData;

  const askForPermission = useEffectEvent(() => void requestPermission().catch(showError));
  const startWatching = useEffectEvent(() => void watch().catch(showError));
  const stopWatching = useEffectEvent(() => void unwatch().catch(showError));

  // biome-ignore lint/correctness/useExhaustiveDependencies: another area asks again
  useEffect(() => {
    if (hasArea) askForPermission();
  }, [hasArea, latitude, longitude]);

  useEffect(() => {
    if (!hasArea || !permission) return;
    startWatching();
    return () => stopWatching();
  }, [hasArea, permission]);

  return { permission, currentLocation, isInside: hasArea && isInside };
}
