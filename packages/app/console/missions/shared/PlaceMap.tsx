/*
 * Lays a search button over a map and decides where the map is centred. One effect pans to the
 * pin, the other to the current location; both wait for the `map` that `onLoad` delivers. Taps on
 * places are passed on by their id, and the pin changes only when the parent hands down another
 * one.
 */
import Box from '@mui/material/Box';
import { Button, Icons } from 'morvel-ui';
import { useEffect, useRef, useState } from 'react';
import { type GeoPoint, isKnownPoint, toLatLng } from '~/core/maps/GeoPoint';
import { MapView } from '~/core/maps/MapView';
import { useTranslator } from '~/locales/useTranslator';

interface PlaceMapProps {
  pin: GeoPoint | undefined;
  currentLocation: GeoPoint | null;
  onTapPlace: (placeId: string) => void;
  onSearch: () => void;
}

/** Shows the pin. Without one it follows the artist's own position until the map is moved by hand. */
export function PlaceMap({ pin, currentLocation, onTapPlace, onSearch }: PlaceMapProps) {
  const { t } = useTranslator('consoleMissionCreate');
  const [map, setMap] = useState<google.maps.Map>();
  // A ref, since a drag has to be remembered but needs no new render. It is not set back, so later
  // position updates leave a dragged map alone.
  const isMoved = useRef(false);
  // Taken apart so that the effect depends on two numbers. The pin may be a new object with equal
  // values on each render, and depending on it would pull the map back after a drag.
  const { latitude, longitude } = pin ?? {};
  const hasPin = isKnownPoint(pin);

  useEffect(() => {
    const point = { latitude, longitude };
    if (isKnownPoint(point)) map?.panTo(toLatLng(point));
  }, [map, latitude, longitude]);

  useEffect(() => {
    if (!hasPin && !isMoved.current && isKnownPoint(currentLocation)) map?.panTo(toLatLng(currentLocation));
  }, [map, hasPin, currentLocation]);

  return (
    <Box sx={{ position: 'relative', height: '100%' }}>
      <MapView
        currentData={currentLocation}
        pinData={pin}
        onLoad={setMap}
        onDragStart={() => {
          isMoved.current = true;
        }}
        onClick={(event) => {
          // A click on the bare map has no place id and is ignored.
          if (!('placeId' in event) || !event.placeId) return;
          // Else the map service would open a window of its own about the place.
          event.stop();
          onTapPlace(event.placeId as string);
        }}
      />
      <Button color="inherit" startIcon={<Icons.Search fontSize="small" />} onClick={onSearch} sx={searchBar}>
        {t('search')}
      </Button>
    </Box>
  );
}

const searchBar = {
  position: 'absolute',
  top: 16,
  left: 0,
  right: 0,
  mx: 'auto',
  width: 'calc(100% - 40px)',
  minHeight: 44,
  borderRadius: '22px',
  bgcolor: 'grey.50',
  color: 'text.secondary',
  justifyContent: 'flex-start',
  px: 4,
} as const;
