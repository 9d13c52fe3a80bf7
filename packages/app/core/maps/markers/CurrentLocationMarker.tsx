/*
 * Draws the user's position as an icon laid over the map, or nothing if a coordinate is missing or
 * zero. The offset puts the middle of a 24-pixel icon on the point.
 */
import { MARKER_LAYER, OverlayViewF } from '@react-google-maps/api';
import { Icons } from 'morvel-ui';
import { type GeoPoint, isKnownPoint, toLatLng } from '../GeoPoint';

/** Offset that centres the icon on the position. */
const toCorner = () => ({ x: -12, y: -12 });

export function CurrentLocationMarker(point: GeoPoint) {
  if (!isKnownPoint(point)) return null;
  return (
    <OverlayViewF position={toLatLng(point)} mapPaneName={MARKER_LAYER} getPixelPositionOffset={toCorner}>
      <Icons.CurrentLocation />
    </OverlayViewF>
  );
}
