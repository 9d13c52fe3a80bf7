/*
 * Marks a chosen place with a pin in the theme's primary colour.
 */
import { useTheme } from '@mui/material/styles';
import { MarkerF } from '@react-google-maps/api';
import { type GeoPoint, isKnownPoint, toLatLng } from '../GeoPoint';
import { pinSymbol } from './pinSymbol';

export function MapPinMarker(point: GeoPoint) {
  const { palette } = useTheme();
  // Stays below `useTheme`, since hooks have to run on every render.
  if (!isKnownPoint(point)) return null;
  return <MarkerF position={toLatLng(point)} icon={pinSymbol(palette.primary.main)} />;
}
