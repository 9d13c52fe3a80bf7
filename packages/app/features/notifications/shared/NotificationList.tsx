/*
 * Turns a page of notifications into rows for the infinite list, which also gets the paging
 * controls, the empty message and five skeleton rows for loading.
 */
import List from '@mui/material/List';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { NotificationListItem, type NotificationRow } from './NotificationListItem';
import { NotificationListItemSkeleton } from './NotificationListItemSkeleton';

interface NotificationListProps {
  notifications?: { edges: readonly { node: NotificationRow }[] } | null;
  list: PagedList;
  emptyMessage: string;
}

export function NotificationList({ notifications, list, emptyMessage }: NotificationListProps) {
  // Without a page `nodes` is undefined, while a page without entries gives an empty array. Of
  // three entries, those at 0 and 1 get a divider, and the last has none.
  const edges = notifications?.edges;
  return (
    <InfiniteList
      {...list}
      nodes={edges?.map(({ node }, index) => (
        <NotificationListItem key={node.id} notification={node} divider={index < edges.length - 1} />
      ))}
      component={List}
      componentProps={{ disablePadding: true }}
      itemComponent="li"
      emptyMessage={emptyMessage}
      loadingComponent={Array.from({ length: 5 }, (_, index) => <NotificationListItemSkeleton key={index} />)}
    />
  );
}
