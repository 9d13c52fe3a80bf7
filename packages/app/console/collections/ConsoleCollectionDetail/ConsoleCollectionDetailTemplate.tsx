/*
 * Shows one collection in the console: image, heading, NFT settings, add button and items. The
 * hook behind the container supplies the state and the actions, and this template decides which
 * parts can be shown with what has been loaded so far. A failure goes to the layout, and the menu
 * appears in the header as soon as there is a collection.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BackgroundImageHeader } from '~/core/frame/BackgroundImageHeader';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { CollectionAddItemButton } from './CollectionAddItemButton';
import { CollectionDetailHeading } from './CollectionDetailHeading';
import { CollectionNftSettings } from './CollectionNftSettings';
import { CollectionOptionMenu } from './CollectionOptionMenu';
import { CollectionRegisteredItems } from './CollectionRegisteredItems';
import { ConsoleCollectionDetailSkeleton } from './ConsoleCollectionDetailSkeleton';
import { useConsoleCollectionDetail } from './useConsoleCollectionDetail';

export function ConsoleCollectionDetailTemplate(props: ViewProps<typeof useConsoleCollectionDetail>) {
  const { state, onAddItem, onRemove } = props;
  const { routerPages, generatePath } = useRouter();
  // `canAddItems` tells three cases of `nft` apart: undefined means not loaded and hides the
  // button, null means an ordinary collection and shows it. With settings, the NFT module must be
  // on and `hasWallet` known. False is enough, as the button then offers to connect a wallet.
  const { artistId, collection, list, failure, hasWallet, connectWallet } = state;
  // Adding to an NFT collection takes a signature by the artist's wallet.
  const canAddItems = collection?.nft ? EnvironmentConfig.modules.nft && hasWallet !== undefined : collection?.nft === null;

  // The skeleton also returns while a wallet is being registered, although the collection is
  // there. `expectedRatio` is height by width, the inverse of the skeleton's aspect ratio.
  return (
    <ConsoleScreenLayout
      page="ConsoleCollectionDetail"
      failure={failure}
      header={{
        defaultBackPage: artistId ? generatePath(routerPages.ArtistCollections, { artistId }) : undefined,
        title: collection?.title,
        right: collection && <CollectionOptionMenu collection={collection} onRemove={onRemove} />,
      }}
    >
      {collection && !connectWallet.isRegistering ? (
        <>
          <BackgroundImageHeader imageUri={collection.thumbnail?.uri} loading={false} expectedRatio={212 / 375} />
          <CollectionDetailHeading collection={collection} />
          {/* Rendered once `chains` is loaded, which the list that the artist came from doesn't have. */}
          {EnvironmentConfig.modules.nft && collection.nft?.chains && <CollectionNftSettings nft={collection.nft} />}
          {canAddItems && <CollectionAddItemButton {...state} isNft={!!collection.nft} onAddItem={onAddItem} />}
          <CollectionRegisteredItems collection={collection} list={list} />
        </>
      ) : (
        <ConsoleCollectionDetailSkeleton />
      )}
    </ConsoleScreenLayout>
  );
}

export const ConsoleCollectionDetailContainer = createContainer(useConsoleCollectionDetail, ConsoleCollectionDetailTemplate);
