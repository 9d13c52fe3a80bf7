/*
 * Shows a search form with a back button above the places found. It keeps no state of its own: the
 * keyword goes up to the parent, and the predictions come back as a prop.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { IconButton, Icons, MenuListItem } from 'morvel-ui';
import type { PlacePrediction } from '~/core/maps/placeSearch';
import { EmptySectionMessage } from '~/core/widgets/EmptySectionMessage';
import { useTranslator } from '~/locales/useTranslator';
import { SearchForm } from '../../shell/SearchForm';

interface PlaceSearchProps {
  /**
   * The parent hides this view without removing it, so the form has to be told when it is in view.
   */
  isShown: boolean;
  /** Undefined before the first search. */
  predictions: PlacePrediction[] | undefined;
  onSearch: (keyword: string) => void;
  onSelect: (prediction: PlacePrediction) => void;
  onGoBack: () => void;
}

export function PlaceSearch({ isShown, predictions, onSearch, onSelect, onGoBack }: PlaceSearchProps) {
  // The search texts come from `consoleMissions`, not from the `consoleMissionCreate` of the
  // neighbouring components.
  const { t } = useTranslator('consoleMissions');
  // Undefined predictions give an empty list without a message, and only an empty array, a search
  // that found nothing, shows the message. The list scrolls by itself, so the search form stays in
  // place above it.
  return (
    <Stack sx={{ height: '100%', px: 5, bgcolor: 'background.default' }}>
      <SearchForm
        t={t}
        isShown={isShown}
        onSearch={onSearch}
        start={<IconButton.ChevronLeft edge="start" onClick={onGoBack} />}
      />
      {predictions?.length === 0 ? (
        <EmptySectionMessage />
      ) : (
        <Box component="ul" sx={{ flex: 1, minHeight: 0, m: 0, p: 0, overflowY: 'auto', listStyle: 'none' }}>
          {predictions?.map((prediction) => (
            <MenuListItem
              key={prediction.placeId}
              icon={<Icons.Pin />}
              title={prediction.mainText}
              subTitle={prediction.secondaryText}
              divider
              onClick={() => onSelect(prediction)}
              secondaryTypographyProps={{ variant: 'caption', color: 'text.secondary' }}
              px={0}
            />
          ))}
        </Box>
      )}
    </Stack>
  );
}
