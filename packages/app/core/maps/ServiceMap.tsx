/*
 * Loads Google's script, then draws the map with markers for the area, the user and a chosen
 * place. When the map has loaded, `prepare` frames the area and the user and keeps the map in
 * state, where the two buttons find it to move the view later. A position that arrives after that
 * gets a marker and a button, but doesn't move the view.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { GoogleMap, useLoadScript } from '@react-google-maps/api';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { isKnownPoint, toLatLng } from './GeoPoint';
import type { MapViewProps } from './MapView';
import { CurrentLocationMarker } from './markers/CurrentLocationMarker';
import { MapPinMarker } from './markers/MapPinMarker';
import { MapTargetMarker } from './markers/MapTargetMarker';

const defaultMapCenter = { latitude: 35.652832, longitude: 139.839478 };

// Constants, since a new array would start the loader again, and a new centre would move the map back.
const libraries: ['places'] = ['places'];
const center = toLatLng(defaultMapCenter);

const controls = { fullscreenControl: false, mapTypeControl: false, zoomControl: false, streetViewControl: false };

/** The Google map that `MapView` loads on demand. */
export function ServiceMap(props: MapViewProps) {
  // `rest` is spread after the zoom, centre and options, so a caller can override them. `onLoad`
  // is taken out because `prepare` has that place and calls it at the end.
  const { targetData, currentData, pinData, mapContainerStyle, onLoad, ...rest } = props;
  // Undefined until `prepare` has run; the buttons do nothing until then.
  const [map, setMap] = useState<google.maps.Map>();
  const { isLoaded } = useLoadScript({
    id: 'google-map-script',
    googleMapsApiKey: EnvironmentConfig.googleMapApiKey,
    apiUrl: EnvironmentConfig.googleMapApiUrl,
    libraries,
  });
  // `google.maps` exists only after this line, and `prepare` and the pin icons need it. Hooks have
  // to stay above the early return.
  if (!isLoaded) return null;

  // Points with a missing or zero coordinate are dropped here, so they get no marker, no button
  // and no part in the framing.
  const target = isKnownPoint(targetData) ? targetData : undefined;
  const current = isKnownPoint(currentData) ? currentData : undefined;

  function prepare(loaded: google.maps.Map) {
    const bounds = new google.maps.LatLngBounds();
    const points = [target, current].filter((point) => point !== undefined);
    for (const each of points) {
      bounds.extend(toLatLng(each));
      // A radius widens the bounds to the whole circle: 500 reaches 500 metres to each side of the
      // point. Without a radius, or with 0, only the point itself counts.
      const areaBounds = each.radius && new google.maps.Circle({ center: toLatLng(each), radius: each.radius }).getBounds();
      if (areaBounds) bounds.union(areaBounds);
    }
    // With no point, the map stays at its centre. A lone target with a radius of 500 is fitted to
    // its circle, one without a radius is only panned to, and two points are fitted together.
    const [point, ...others] = points;
    // No `fitBounds` for a single point: it would zoom in as far as the map can.
    if (point && !others.length && !point.radius) loaded.panTo(toLatLng(point));
    else if (point) loaded.fitBounds(bounds);
    setMap(loaded);
    onLoad?.(loaded);
  }

  return (
    <Box sx={frame}>
      <GoogleMap
        zoom={14}
        center={center}
        options={controls}
        {...rest}
        mapContainerStyle={mapContainerStyle ?? { width: '100%', height: '100%' }}
        onLoad={prepare}
      >
        {target && <MapTargetMarker {...target} />}
        {current && <CurrentLocationMarker {...current} />}
        {isKnownPoint(pinData) && <MapPinMarker {...pinData} />}
      </GoogleMap>
      <Stack spacing={3} sx={{ position: 'absolute', right: 12, bottom: 12 }}>
        {target && <IconButton.Spot {...recentre} onClick={() => map?.panTo(toLatLng(target))} />}
        {current && <IconButton.Direction {...recentre} onClick={() => map?.panTo(toLatLng(current))} />}
      </Stack>
    </Box>
  );
}

/** Hides the info windows about places that Google would open. */
const frame = { position: 'relative', width: '100%', height: '100%', '.gm-style-iw-a': { display: 'none' } } as const;

const recentre = { size: 'medium', bgcolor: 'grey.50', color: 'grey.600' } as const;
