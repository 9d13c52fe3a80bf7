import type { GoogleMapProps } from '@react-google-maps/api';
import { type ComponentType, type CSSProperties, useEffect, useState } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { captureError } from '../reports/captureError';
import type { GeoPoint } from './GeoPoint';

export interface MapViewProps extends Omit<GoogleMapProps, 'children'> {
  /** The middle of an area, and how far it reaches. */
  targetData?: GeoPoint | null;
  /** Where the user is. */
  currentData?: GeoPoint | null;
  /** A chosen place. */
  pinData?: GeoPoint | null;
  mapContainerStyle?: CSSProperties;
}

/** A map of an area, the user and a chosen place. Renders nothing until the map's code has loaded. */
export function MapView(props: MapViewProps) {
  const [Map, setMap] = useState<ComponentType<MapViewProps>>();

  useEffect(() => {
    // Without this setting, Google's script would be requested from the application's own host.
    if (!EnvironmentConfig.googleMapApiUrl) return;
    import('./ServiceMap').then(
      ({ ServiceMap }) => setMap(() => ServiceMap),
      (error: unknown) => captureError(error, 'MapView'),
    );
  }, []);

  return Map ? <Map {...props} /> : null;
}
