/*
 * Draws an area as a pin and a circle around one position, neither of which takes clicks. It
 * expects a `KnownPoint`, so the caller has to check the coordinates first.
 */
import { useTheme } from '@mui/material/styles';
import { CircleF, MarkerF } from '@react-google-maps/api';
import { type KnownPoint, toLatLng } from '../GeoPoint';
import { pinSymbol } from './pinSymbol';

/**
 * In metres, for a radius that is missing or 0. It only affects the drawing: `isInsideArea` gives
 * undefined for such a radius.
 */
const defaultRadius = 100;

/** Marks an area with a pin at its centre and a circle of its radius. */
export function MapTargetMarker({ radius, ...point }: KnownPoint) {
  const { info, primary } = useTheme().palette;
  const position = toLatLng(point);
  return (
    <>
      <MarkerF position={position} icon={pinSymbol(primary.dark)} zIndex={2} clickable={false} />
      <CircleF
        center={position}
        radius={radius || defaultRadius}
        options={{
          strokeColor: info.dark,
          strokeOpacity: 1,
          strokeWeight: 1,
          fillColor: info.light,
          fillOpacity: 0.5,
          clickable: false,
          draggable: false,
          editable: false,
          visible: true,
          zIndex: 1,
        }}
      />
    </>
  );
}
