/*
 * Shows more items of the same artist under a heading, with a link to the whole store. Finding and
 * rendering the items is left to StoreItemHits, which gets the current item's ID so that it can
 * leave it out.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { StoreItemHits } from '../shared/StoreItemHits';

interface StoreRelatedItemListProps {
  artistId: string;
  /** The item that is shown already. */
  itemId: string;
}

/** What else the artist sells. */
export function StoreRelatedItemList({ artistId, itemId }: StoreRelatedItemListProps) {
  const { t } = useTranslator('storeItemDetail');
  const { routerPages, generatePath } = useRouter();
  // The list ID for analytics contains the artist, so each artist's related items count as a list
  // of their own: for the artist a1 it is artist_store_list_related_a1. The list name is the same
  // for all artists.
  return (
    <Box component="section">
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', pb: 2 }}>
        <Typography variant="h5" component="h2">
          {t('otherItem')}
        </Typography>
        <Button
          variant="text"
          color="primary"
          href={generatePath(routerPages.ArtistStore, { artistId })}
          sx={{ minWidth: 0, mr: -2 }}
        >
          {t('toList')}
        </Button>
      </Stack>
      <StoreItemHits
        artistId={artistId}
        itemIdToExclude={itemId}
        listedAs={{ item_list_id: `artist_store_list_related_${artistId}`, item_list_name: 'Artist Store Related Items' }}
      />
    </Box>
  );
}
