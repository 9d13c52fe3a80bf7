/*
 * Turns a fan's collections into cards inside `TitledSectionList`, which also gets the placeholder
 * and the empty message as components. Edges whose node has no `collection` are dropped before the
 * list sees them, so `CollectionCard` isn't rendered for them.
 */
import { EmptySectionMessage } from '~/core/widgets/EmptySectionMessage';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import type { UserCollectionBoxFragment } from '~/data/documents/fragments/UserCollectionBox.generated';
import { CollectionCard } from '~/features/collections/shared/CollectionCard';
import { CollectionCardSkeleton } from '~/features/collections/shared/CollectionCardSkeleton';
import { useTranslator } from '~/locales/useTranslator';

interface UserCollectionsSectionProps {
  loading: boolean;
  userId: string;
  collections?: readonly { node: UserCollectionBoxFragment }[];
}

/**
 * One height for cards and skeletons, so that a card takes up the same height as the placeholder
 * before it.
 */
const height = 156;

/** Collections that a fan has begun. */
export function UserCollectionsSection({ loading, userId, collections }: UserCollectionsSectionProps) {
  const { t } = useTranslator('userProfile');
  return (
    <TitledSectionList
      loading={loading}
      loadingItemLength={6}
      title={t('collection')}
      titleTypographyProps={{ variant: 'h5' }}
      items={collections?.filter(({ node }) => node.collection)}
      renderItem={({ node }) => <CollectionCard key={node.id} collection={node} userId={userId} sx={{ height }} />}
      LoadingComponent={CardSkeleton}
      EmptyComponent={NoCollection}
    />
  );
}

/**
 * Binds the height, because the list is given a component rather than an element. It stays at
 * module level to keep the same identity between renders; a component created inside the section
 * would be mounted anew each time.
 */
const CardSkeleton = () => <CollectionCardSkeleton height={height} />;

function NoCollection() {
  const { t } = useTranslator('userProfile');
  return <EmptySectionMessage description={t('collectionNotExist')} />;
}
