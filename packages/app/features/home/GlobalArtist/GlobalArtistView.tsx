/*
 * Lays out the global artist page: a strip of followed artists for signed-in users, and below it a
 * grid of artists for everyone. The strip is fed by the `state` of `useGlobalArtist`, the grid by
 * a search that the view starts itself. The side menu shares that `state` and is opened from the
 * avatar button in the header, which guests don't get.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { GlobalBottomNavigation } from '~/core/frame/GlobalBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { SideMenu } from '~/core/frame/SideMenu';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { searchFilters } from '~/core/search/searchFilters';
import { ArtistStripItem, ArtistStripItemSkeleton } from '~/core/widgets/ArtistStripItem';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { SectionHeading } from '~/core/widgets/SectionHeading';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistGrid, ArtistGridSkeleton } from '../shared/ArtistGrid';
import { useArtistSearch } from '../shared/useArtistSearch';
import { useGlobalArtist } from './useGlobalArtist';

/** The artists whom the fan follows, and all others. */
export function GlobalArtistView({ state }: ViewProps<typeof useGlobalArtist>) {
  const { t } = useTranslator('globalArtist');
  const { routerPages } = useRouter();
  const [menuOpen, setMenuOpen] = useState(false);
  // `items` are the artists found; the rest of what the grid needs is passed on unchanged as
  // `list`.
  const { items, list } = useArtistSearch({ filters: searchFilters.organizationId });
  // `loading` and `failed` describe the query for followed artists, not the search. A guest's
  // query is skipped, so the grid doesn't wait for it.
  const { currentUser, followArtists, loading, failed } = state;

  // An edge whose `artist` is null renders nothing. The retry prompt is given to the strip only
  // when `failed` is set, so a fan who follows nobody isn't told to try again.
  return (
    <>
      <GlobalBottomNavigation>
        <PageFrame
          page="GlobalArtist"
          header={{
            back: false,
            title: t('title'),
            left: currentUser && <IconButton.AvatarNoImage onClick={() => setMenuOpen((open) => !open)} />,
            right: <IconButton.Search href={routerPages.ArtistSearch} />,
          }}
        >
          <Stack spacing={7} sx={{ py: 5 }}>
            {currentUser && (
              <TitledSectionList
                title={t('following')}
                loading={loading}
                LoadingComponent={ArtistStripItemSkeleton}
                items={followArtists?.edges}
                renderItem={({ node: { id, artist } }) => artist && <ArtistStripItem key={id} artist={artist} />}
                EmptyComponent={failed ? () => <RetryPrompt /> : undefined}
              />
            )}
            <Box component="section">
              <SectionHeading title={t('artist')} />
              <Box sx={{ px: 5 }}>
                {/* Both blocks come together, or the grid would be pushed down. */}
                {loading ? <ArtistGridSkeleton /> : <ArtistGrid {...list} artists={items} picture="uri" />}
              </Box>
            </Box>
          </Stack>
        </PageFrame>
      </GlobalBottomNavigation>
      <SideMenu {...state} open={menuOpen} onClose={() => setMenuOpen(false)} />
    </>
  );
}

/**
 * The view's props are typed from the hook, so a key that the view reads has to stay in the hook's
 * `state`.
 */
export const GlobalArtistContainer = createContainer(useGlobalArtist, GlobalArtistView);
