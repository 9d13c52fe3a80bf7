/*
 * Draws the strip of artists from props alone, so that it can serve both the loaded section and
 * its placeholder. It takes only a type from the search hook, which is erased on compiling, so
 * showing the placeholder doesn't load the search through this import.
 */
import { ArtistStripItem, ArtistStripItemSkeleton } from '~/core/widgets/ArtistStripItem';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { useTranslator } from '~/locales/useTranslator';
import type { FoundArtist } from '../shared/useArtistSearch';

const ArtistPlaceholder = () => <ArtistStripItemSkeleton withName />;

interface TopArtistStripProps {
  loading: boolean;
  artists: readonly FoundArtist[];
  /** Given when they couldn't be loaded. */
  onRetry?: () => unknown;
}

/** The artists whom the tenant puts first. */
export function TopArtistStrip({ loading, artists, onRetry }: TopArtistStripProps) {
  const { t } = useTranslator('globalHome');
  // `EmptyComponent` is set only along with `onRetry`: an empty result without a failure gets no
  // retry prompt.
  return (
    <TitledSectionList
      title={t('artistLabel')}
      loading={loading}
      loadingItemLength={8}
      LoadingComponent={ArtistPlaceholder}
      items={artists}
      renderItem={(artist) => <ArtistStripItem key={artist.id} artist={artist} withName />}
      EmptyComponent={onRetry && (() => <RetryPrompt onRetry={onRetry} />)}
    />
  );
}

export const TopArtistsPlaceholder = () => <TopArtistStrip loading artists={[]} />;
