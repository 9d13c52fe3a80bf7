import { useEffect } from 'react';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { ConsoleItemsDocument } from './ConsoleItems.generated';

export type IsOffered = (item: ItemSelectBoxFragment) => boolean;

/** Items per further page. Where `isOffered` leaves out nearly all items, thousands have to be loaded. */
const furtherLimit = 100;

/** For searching: ignores case, and whether letters are full-width or half-width. */
const normalize = (text: string) => text.normalize('NFKC').toLowerCase();

/** The artist's items to choose from, with the keyword in their titles. */
export function useItemChoices(isOffered?: IsOffered, keyword = '') {
  const { cache } = useGraphqlClient();
  const isFiltered = isOffered !== undefined;
  useEffect(() => {
    // Whether an item is offered may have changed since the list was stored, so all its pages are loaded again.
    if (isFiltered) cache.evict({ id: 'ROOT_QUERY', fieldName: 'artistItems', broadcast: false });
  }, [cache, isFiltered]);
  const { page, list } = usePagedList(ConsoleItemsDocument, ({ artistItems }) => artistItems, { furtherLimit });
  const wanted = normalize(keyword);
  const items = page?.edges
    .map(({ node }) => node)
    .filter((item) => (isOffered?.(item) ?? true) && normalize(item.title).includes(wanted));
  return { items, list };
}
