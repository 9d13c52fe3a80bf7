/*
 * Combines a map and a text search in one dialog for choosing a place. Both ways end in
 * `onSelectPlace` of the shared `choice`, whose `place` then comes back as the pin and in the
 * panel below the map. Nothing reaches the form until the panel's button calls `onSpecify`.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { bottomInset } from 'morvel-ui';
import { useState } from 'react';
import { type GeoPoint, isKnownPoint } from '~/core/maps/GeoPoint';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleDialog } from '../../shell/ConsoleDialog';
import { PlaceInfoPanel } from './PlaceInfoPanel';
import { PlaceMap } from './PlaceMap';
import { PlaceSearch } from './PlaceSearch';
import type { ChosenPlace, PlaceChoice } from './usePlaceChoice';

interface PlacePickerProps {
  choice: PlaceChoice;
  /** The place that the form has now. */
  stored: ChosenPlace;
  currentLocation: GeoPoint | null;
  onSpecify: (place: ChosenPlace) => void;
}

/** Lets the artist choose the middle of an area, on a map or by its name. */
export function PlacePickerDialog({ open, onClose, ...picker }: PlacePickerProps & { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('consoleMissionCreate');
  return (
    <ConsoleDialog open={open} onClose={onClose} title={t('positionRaisePin')} back disabledScroll>
      <PlacePicker {...picker} />
    </ConsoleDialog>
  );
}

function PlacePicker({ choice, stored, currentLocation, onSpecify }: PlacePickerProps) {
  const { predictions, place, onPlaceSearch, onSelectPlace } = choice;
  const [searching, setSearching] = useState(false);
  // The newly picked place comes before the stored one, but either is dropped if it has no known
  // position.
  const known = [place, stored].filter(isKnownPoint);
  // A picked place is shown even without a position. If the stored pin is at 35.7, 139.8 and the
  // new place has no coordinates, the pin stays there while the panel describes the new place with
  // its button disabled.
  const shown = place ?? known[0];

  return (
    <Box sx={layers}>
      {/* Hidden, not removed: the map keeps its position only as long as it has a size. */}
      <Stack sx={{ visibility: searching ? 'hidden' : 'visible' }}>
        <Box sx={{ flex: 1, minHeight: 0 }}>
          <PlaceMap
            pin={known[0]}
            currentLocation={currentLocation}
            onTapPlace={(placeId) => void onSelectPlace(placeId)}
            onSearch={() => setSearching(true)}
          />
        </Box>
        {shown && <PlaceInfoPanel place={shown} onSpecify={() => onSpecify(shown)} />}
      </Stack>
      <Box sx={{ visibility: searching ? 'visible' : 'hidden' }}>
        <PlaceSearch
          isShown={searching}
          predictions={predictions}
          onSearch={(keyword) => void onPlaceSearch(keyword)}
          onSelect={async (prediction) => {
            // Awaited so that the place is there before the map comes back into view. If the call
            // throws, the search stays open.
            await onSelectPlace(prediction.placeId, prediction);
            setSearching(false);
          }}
          onGoBack={() => setSearching(false)}
        />
      </Box>
    </Box>
  );
}

/**
 * The map and the search lie in the same grid cell, one over the other, and `visibility` picks the
 * one to show. `minHeight: 0` lets them shrink to the dialog, so that the result list scrolls
 * inside its own layer.
 */
const layers = {
  ...bottomInset,
  display: 'grid',
  gridTemplateRows: '100%',
  boxSizing: 'border-box',
  height: '100%',
  overflowY: 'auto',
  bgcolor: 'background.default',
  '& > *': { gridArea: '1 / 1', minHeight: 0 },
} as const;
