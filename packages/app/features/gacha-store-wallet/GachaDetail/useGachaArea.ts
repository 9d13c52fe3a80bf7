/*
 * Asks for location permission when the gacha has an area, follows the position once that is
 * granted, and compares it with the area's centre and radius.
 */
import { useEffect } from 'react';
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

  // The coordinates are listed so that a swipe from one area to another asks again, though hasArea
  // stays true.
  useEffect(() => {
    if (hasArea) requestPermission().catch(showError);
  }, [hasArea, latitude, longitude]);

  // The cleanup ends the watch when the area or the permission goes, or the screen unmounts.
  useEffect(() => {
    if (!hasArea || !permission) return;
    watch().catch(showError);
    return () => void unwatch().catch(showError);
  }, [hasArea, permission]);

  return { permission, currentLocation, isInside: hasArea && isInside };
}
