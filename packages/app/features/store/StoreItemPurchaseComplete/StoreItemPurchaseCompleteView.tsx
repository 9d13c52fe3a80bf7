/*
 * Renders the screen that useBuyItem opens once a purchase has gone through. The hook supplies the
 * state and createContainer joins it to the view. The upper part is a skeleton, a retry prompt or
 * the bought item, depending on the query, while the links below lead on to the owned item, the
 * store and the artist's page.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { Button, SkeletonText } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { BoughtItem } from './BoughtItem';
import { useStoreItemPurchaseComplete } from './useStoreItemPurchaseComplete';

export function StoreItemPurchaseCompleteView({ state }: ViewProps<typeof useStoreItemPurchaseComplete>) {
  const { t } = useTranslator('storeItemPurchaseComplete');
  const { t: ofOwnedItem } = useTranslator('ownedItemDetail');
  const { routerPages, generatePath } = useRouter();
  // The portfolio can be undefined even when loading is over, which is why it is read with
  // optional chaining below.
  const { artistId, itemId, loading, portfolio } = state;

  // The order of the checks matters: loading comes first, then failure, and only then the item.
  // The title waits for the answer too, since only the item's price tells a free item from a
  // bought one. The links to the item, the store and the artist need just the IDs from the route,
  // so they work in all three cases; the delivery button appears only once the item is known to be
  // of the type merch. The header has no back button.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <PageFrame
        page="StoreItemPurchaseComplete"
        margin
        header={{ back: false, title: loading ? undefined : t(state.isFreeItem ? 'obtainTitle' : 'purchaseTitle') }}
      >
        <Stack spacing={7} sx={{ alignItems: 'center', py: 5 }}>
          {loading ? (
            <Stack spacing={4} sx={{ alignItems: 'center', width: '100%' }}>
              <Skeleton variant="rectangular" width={175} height={280} />
              <SkeletonText variant="large" width="50%" />
              <SkeletonText variant="small" width="100%" />
              <SkeletonText variant="medium" width="50%" />
            </Stack>
          ) : state.failed ? (
            <RetryPrompt />
          ) : (
            <BoughtItem itemId={itemId} portfolio={portfolio} />
          )}
          <Stack spacing={3} sx={{ alignItems: 'center', width: '100%' }}>
            {portfolio?.item?.type === 'merch' && (
              <Button size="large" href={routerPages.DeliveryManagement} sx={{ minWidth: 244 }}>
                {ofOwnedItem('merchButtonWord')}
              </Button>
            )}
            <Button size="large" href={generatePath(routerPages.OwnedItemDetail, { itemId })} sx={{ minWidth: 244 }}>
              {t('checkTheItem')}
            </Button>
            <Button variant="text" color="primary" href={generatePath(routerPages.ArtistStore, { artistId })}>
              {t('continueToBuy')}
            </Button>
            <Button variant="text" color="primary" href={generatePath(routerPages.ArtistTop, { artistId })}>
              {t('toTop')}
            </Button>
          </Stack>
        </Stack>
      </PageFrame>
    </ArtistThemeProvider>
  );
}

/**
 * useBuyItem prefetches this screen by the name StoreItemPurchaseCompleteContainer, given as a
 * string, so a new name has to be changed there too.
 */
export const StoreItemPurchaseCompleteContainer = createContainer(useStoreItemPurchaseComplete, StoreItemPurchaseCompleteView);
