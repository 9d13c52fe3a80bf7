/** Coordinates; a zero counts as missing, since records without a place have it. */
export interface GeoPoint {
  latitude?: number | null;
  longitude?: number | null;
  /** In metres. */
  radius?: number | null;
  /** In metres: how far the user may be from this position. */
  accuracy?: number | null;
}

export type KnownPoint = GeoPoint & { latitude: number; longitude: number };

export const isKnownPoint = (point: GeoPoint | null | undefined): point is KnownPoint =>
  Boolean(point?.latitude && point.longitude);

export const toLatLng = ({ latitude, longitude }: KnownPoint) => ({ lat: latitude, lng: longitude });
