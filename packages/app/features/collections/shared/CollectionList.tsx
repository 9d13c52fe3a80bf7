/*
 * Renders collections as a paged column of full-width cards, whether the records are collections
 * or a fan's progress in them. Missing `collections` leave `nodes` undefined, while an empty list
 * gives an empty array.
 */
import Stack from '@mui/material/Stack';
import { InfiniteList, type InfiniteListProps } from '~/core/widgets/InfiniteList';
import type { UserCollectionBoxFragment } from '~/data/documents/fragments/UserCollectionBox.generated';
import type { CollectionBoxFragment } from './CollectionBox.generated';
import { CollectionCard } from './CollectionCard';
import { CollectionCardSkeleton } from './CollectionCardSkeleton';

/**
 * `nodes` and `loadingComponent` are left out because they are set here; the other list props pass
 * through.
 */
interface CollectionListProps<Collection> extends Omit<InfiniteListProps, 'nodes' | 'loadingComponent'> {
  collections?: readonly { node: Collection }[] | null;
  onSelect: (collection: Collection) => void;
}

/** Keeps the images' ratio of 335:190 on cards as wide as the column. */
const height = 'min(calc((100vw - 40px) * 190 / 335), calc(560px * 190 / 335))';

/**
 * Shared by the list and its placeholder, so that both start at the same distance from the header.
 */
const belowHeader = { sx: { pt: 4 } };

/**
 * The type parameter lets `onSelect` receive the same kind of record that the caller passed in.
 */
export function CollectionList<Collection extends CollectionBoxFragment | UserCollectionBoxFragment>({
  collections,
  onSelect,
  ...list
}: CollectionListProps<Collection>) {
  return (
    <InfiniteList
      {...list}
      nodes={collections?.map(({ node }) => (
        <CollectionCard key={node.id} collection={node} fullWidth sx={{ height }} onClick={() => onSelect(node)} />
      ))}
      componentProps={belowHeader}
      loadingComponent={
        <Stack spacing={4} {...belowHeader}>
          {Array.from({ length: 3 }, (_, index) => (
            <CollectionCardSkeleton key={index} fullWidth />
          ))}
        </Stack>
      }
    />
  );
}
