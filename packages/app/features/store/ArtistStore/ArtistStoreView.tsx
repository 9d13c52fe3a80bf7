/*
 * Puts together an artist's store page: theme, bottom navigation and page frame around a keyword
 * form and the item list. The data comes from useArtistStore, which createContainer joins to the
 * view. Searching isn't done here; a submitted keyword leads to the search page.
 */
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { PointBalancePill } from '~/features/wallet/shared/PointBalancePill';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistStoreItemList } from './ArtistStoreItemList';
import { StoreKeywordSearchForm } from './StoreKeywordSearchForm';
import { useArtistStore } from './useArtistStore';

/** What an artist sells, for guests too. */
export function ArtistStoreView({ state }: ViewProps<typeof useArtistStore>) {
  const { t } = useTranslator('artistStore');
  const { router, routerPages, generatePath } = useRouter();
  // `point` is an empty string while there is no balance to show, so a signed-in user gets the
  // pill even then.
  const { artistId, isLoggedIn, point, liveStreamId } = state;

  // The artist goes into the path and the keyword into the query string. URLSearchParams does the
  // encoding: "a & b" becomes keyword=a+%26+b.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <ArtistBottomNavigation isLive={!!liveStreamId}>
        <PageFrame
          page="ArtistStore"
          margin
          header={{ back: false, title: t('title'), right: isLoggedIn && <PointBalancePill point={point} /> }}
        >
          <StoreKeywordSearchForm
            onSubmit={(values) =>
              router.push({
                pathname: generatePath(routerPages.StoreRequestProvidableItemSearch, { artistId }),
                search: String(new URLSearchParams(values)),
              })
            }
          />
          <ArtistStoreItemList artistId={artistId} />
        </PageFrame>
      </ArtistBottomNavigation>
    </ArtistThemeProvider>
  );
}

export const ArtistStoreTab = createContainer(useArtistStore, ArtistStoreView);
