/*
 * Shows the name and address of a place above a button that confirms it. Which place that is, and
 * what confirming does, is up to the parent.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Fade } from 'morvel-ui';
import { isKnownPoint } from '~/core/maps/GeoPoint';
import { useTranslator } from '~/locales/useTranslator';
import type { ChosenPlace } from './usePlaceChoice';

export function PlaceInfoPanel({ place, onSpecify }: { place: ChosenPlace; onSpecify: () => void }) {
  const { t } = useTranslator('consoleMissionCreate');
  // The name is left out for the place stored in the form, which has only an address. The button's
  // margin needs `!important` to win over the one that the `spacing` of the Stack sets.
  return (
    <Fade in>
      <Stack role="status" spacing={1} sx={{ px: 5, py: 4, bgcolor: 'background.default' }}>
        {place.name && <Typography variant="body1">{place.name}</Typography>}
        <Typography variant="caption" sx={{ color: 'text.secondary' }}>
          {place.address}
        </Typography>
        <Button
          size="large"
          // For some places the map service has no position.
          disabled={!isKnownPoint(place)}
          onClick={onSpecify}
          sx={{ width: 244, mt: '16px !important', alignSelf: 'center' }}
        >
          {t('specify')}
        </Button>
      </Stack>
    </Fade>
  );
}
