/*
 * Shows one store item with its purchase box, related items and the dialogs for buying and for
 * connecting a wallet. Data and actions come from useArtistStoreItemDetail through
 * createContainer; the view itself keeps just the open state of the NFT information dialog. Until
 * there is an item to show, skeletons take the place of the card and the purchase box, while the
 * related items and dialogs are rendered independently of it.
 */
import Stack from '@mui/material/Stack';
import { Fade } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { PageFrame } from '~/core/frame/PageFrame';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { ItemDetailCard } from '~/features/items/shared/ItemDetailCard';
import { ItemDetailCardSkeleton } from '~/features/items/shared/ItemDetailCardSkeleton';
import { ConnectWalletDialogs } from '~/features/wallet/shared/crypto/ConnectWalletDialogs';
import { NftWalletConnectPrompt } from '~/features/wallet/shared/crypto/NftWalletConnectPrompt';
import { PointBalancePill } from '~/features/wallet/shared/PointBalancePill';
import { useTranslator } from '~/locales/useTranslator';
import { StorePointShortageModal, StorePurchaseConfirmModal } from './purchaseDialogs';
import { StoreNftInfoModal } from './StoreNftInfoModal';
import { StorePurchaseBox, StorePurchaseBoxSkeleton } from './StorePurchaseBox';
import { StoreRelatedItemList } from './StoreRelatedItemList';
import { useArtistStoreItemDetail } from './useArtistStoreItemDetail';

export function ArtistStoreItemDetailView({ state }: ViewProps<typeof useArtistStoreItemDetail>) {
  const { routerPages, generatePath } = useRouter();
  const { t } = useTranslator('storeItemDetail');
  // The connect button goes through this guard, since `needsWallet` below doesn't look at whether
  // the user is signed in.
  const { handleLoginModal } = useLoginGuard();
  const [nftInfoOpen, setNftInfoOpen] = useState(false);
  const { artistId, purse, buyItem, connectWallet } = state;
  // While a wallet is being registered, a loaded item is treated as absent, so the page falls back
  // to its skeletons. Code below should use this `item` and not `state.item`, or it would disagree
  // with what is on screen.
  const item = connectWallet.isRegistering ? undefined : state.item;
  // The prompt needs a build with NFTs, an item that has chains and a user without a wallet. With
  // no item this is false, so the prompt can't flash up during loading.
  const needsWallet = EnvironmentConfig.modules.nft && !!item?.nft?.chains && !state.hasWallet;
  // Must stay below the hooks, which React requires to be called in the same order on each render.
  if (!EnvironmentConfig.modules.item) return null;

  // The purchase box waits for the purse only if the item has a price: with a price of 0 or none,
  // `isWaiting` is false at once. A missing wallet is reported to it just for signed-in users. The
  // dialogs sit outside the item's branch on purpose: ConnectWalletDialogs has to stay mounted
  // while `isRegistering` hides the item, and the confirmation then gets an empty name.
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
              {needsWallet && (
                <NftWalletConnectPrompt
                  text={t('nftConnectTitle')}
                  connectText={t('nftConnect')}
                  onConnect={handleLoginModal(connectWallet.onOpen)}
                />
              )}
              <Fade>
                <ItemDetailCard
                  userItem={{ item, serials: [] }}
                  viewable
                  hiddenSupplementLink
                  hiddenPurchaseLimit={false}
                  onClickNftIcon={() => setNftInfoOpen(true)}
                />
              </Fade>
              <StorePurchaseBox
                item={item}
                isWalletMissing={state.isLoggedIn && !state.hasWallet}
                isWaiting={!!item.price && !purse.isKnown}
                isPending={buyItem.isPending}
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
        <StorePurchaseConfirmModal buyItem={buyItem} name={item?.title ?? ''} />
        <StorePointShortageModal buyItem={buyItem} />
        <StoreNftInfoModal open={nftInfoOpen} onClose={() => setNftInfoOpen(false)} />
        {EnvironmentConfig.modules.nft && <ConnectWalletDialogs connectWallet={connectWallet} />}
      </PageFrame>
    </ArtistThemeProvider>
  );
}

/**
 * The container takes its state from the hook, so a new field used by the view has to be returned
 * there first.
 */
export const ArtistStoreItemDetailContainer = createContainer(useArtistStoreItemDetail, ArtistStoreItemDetailView);
