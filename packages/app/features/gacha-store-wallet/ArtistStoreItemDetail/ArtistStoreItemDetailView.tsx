/*
 * Draws an item of an artist's store with its purchase box, the dialogs for buying it and a list
 * of related items. `buyItem` ties the purchase together: the box calls its `onAsk`, and both
 * dialogs get the same object and follow its state. Until `item` has loaded, skeletons stand in
 * for the card and the box, while the related items need just `itemId` and don't wait.
 */
import Stack from '@mui/material/Stack';
import { Fade } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { ItemDetailCard } from '~/features/items/shared/ItemDetailCard';
import { ItemDetailCardSkeleton } from '~/features/items/shared/ItemDetailCardSkeleton';
import { PointBalancePill } from '../shared/PointBalancePill';
import { StorePointShortageModal, StorePurchaseConfirmModal } from './purchaseDialogs';
import { StorePurchaseBox, StorePurchaseBoxSkeleton } from './StorePurchaseBox';
import { StoreRelatedItemList } from './StoreRelatedItemList';
import { useArtistStoreItemDetail } from './useArtistStoreItemDetail';

export function ArtistStoreItemDetailView({ state }: ViewProps<typeof useArtistStoreItemDetail>) {
  const { routerPages, generatePath } = useRouter();
  // The dialogs are mounted even without an item, which is why the name falls back to an empty
  // string. The box is told to wait until `purse.isKnown`, as the balance may come later than the
  // item.
  const { artistId, item, purse, buyItem } = state;
  // Stands after `useRouter`, because hooks must not come after a conditional return.
  if (!EnvironmentConfig.modules.item) return null;

  return (
    <ArtistThemeProvider artistId={artistId}>
      <PageFrame
        page="ArtistStoreItemDetail"
        margin
        failure={state.failure}
        header={{
          defaultBackPage: generatePath(routerPages.ArtistTop, { artistId }),
          right: state.isLoggedIn && <PointBalancePill point={purse.formattedPoint} />,
        }}
      >
        <Stack spacing={6} sx={{ py: 4 }}>
          {item ? (
            <>
              <Fade>
                <ItemDetailCard userItem={{ item, serials: [] }} viewable hiddenSupplementLink hiddenPurchaseLimit={false} />
              </Fade>
              <StorePurchaseBox
                item={item}
                isWalletMissing={state.isWalletMissing}
                isWaiting={!purse.isKnown}
                onAsk={buyItem.onAsk}
              />
            </>
          ) : (
            <>
              <ItemDetailCardSkeleton hiddenSupplementLink />
              <StorePurchaseBoxSkeleton />
            </>
          )}
          {EnvironmentConfig.modules.store && <StoreRelatedItemList artistId={artistId} itemId={state.itemId} />}
        </Stack>
        <StorePurchaseConfirmModal buyItem={buyItem} name={item?.title ?? ''} hasItem={state.hasItem} />
        <StorePointShortageModal buyItem={buyItem} />
      </PageFrame>
    </ArtistThemeProvider>
  );
}

/**
 * Supplies `state` from the hook; screens use this and not the bare view.
 */
export const ArtistStoreItemDetailContainer = createContainer(useArtistStoreItemDetail, ArtistStoreItemDetailView);
