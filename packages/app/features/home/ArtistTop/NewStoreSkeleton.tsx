import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { StoreItemCardSkeleton } from '~/features/store/shared/StoreItemCard';
import { useTranslator } from '~/locales/useTranslator';

const ItemToCome = () => <StoreItemCardSkeleton size="small" />;

/** Keeps the place of what the store has to show. */
export function NewStoreSkeleton() {
  const { t } = useTranslator('artistTop');
  return (
    <TitledSectionList
      title={t('newStore')}
      spacing={4}
      loading
      loadingItemLength={7}
      LoadingComponent={ItemToCome}
      renderItem={() => null}
    />
  );
}
