/*
 * Draws the titled store section with seven small placeholder cards and no real items.
 */
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { StoreItemCardSkeleton } from '~/features/store/shared/StoreItemCard';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Defined outside the component to keep one identity; an inline one would be mounted anew on each
 * render.
 */
const ItemPlaceholder = () => <StoreItemCardSkeleton size="small" />;

/** The placeholder of `ArtistNewStoreSection`. */
export function NewStoreSkeleton() {
  const { t } = useTranslator('artistTop');
  return (
    <TitledSectionList
      title={t('newStore')}
      spacing={4}
      loading
      loadingItemLength={7}
      LoadingComponent={ItemPlaceholder}
      renderItem={() => null}
    />
  );
}
