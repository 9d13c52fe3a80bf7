/*
 * Draws a titled row of artists, or eight skeletons while loading.
 */
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistStripItem, ArtistStripItemSkeleton } from '../shared/artists/ArtistStripItem';
import type { FoundArtist } from '../shared/artists/useArtistSearch';

/**
 * Defined outside the component so that its identity stays the same; a new function at each render
 * would make React mount the skeletons anew.
 */
const ArtistToCome = () => <ArtistStripItemSkeleton withName />;

/** The artists whom the tenant puts first. */
export function TopArtistStrip({ loading, artists }: { loading: boolean; artists: readonly FoundArtist[] }) {
  const { t } = useTranslator('globalHome');
  return (
    <TitledSectionList
      title={t('artistLabel')}
      loading={loading}
      loadingItemLength={8}
      LoadingComponent={ArtistToCome}
      items={artists}
      renderItem={(artist) => <ArtistStripItem key={artist.id} artist={artist} withName />}
    />
  );
}

/**
 * The empty list is never taken for a result here, since loading is always set.
 */
export const TopArtistsPlaceholder = () => <TopArtistStrip loading artists={[]} />;
