import { getDistance } from 'geolib';
import { useState } from 'react';
import { type GeoPoint, isKnownPoint } from './GeoPoint';

interface Area {
  /** The target and the current position. */
  locations: readonly (GeoPoint | null | undefined)[];
  /** In metres. */
  radius?: number | null;
}

/** Whether the user is in an area; undefined while a position or the radius is missing. */
export function isInsideArea({ locations: [target, current], radius }: Area) {
  if (!radius || !isKnownPoint(target) || !isKnownPoint(current)) return undefined;
  return radius >= getDistance(target, current);
}

/** Like `isInsideArea`, but keeps the last result while that is undefined. */
export function useIsInside(area: Area) {
  const [last, setLast] = useState<boolean>();
  const isInside = isInsideArea(area) ?? last;
  if (isInside !== last) setLast(isInside);
  return { isInside };
}
