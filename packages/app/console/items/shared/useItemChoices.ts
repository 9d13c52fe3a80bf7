import { useEffect } from 'react';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { ConsoleItemsDocument } from './ConsoleItems.generated';

export type IsOffered = (item: ItemSelectBoxFragment) => boolean;

/** Where nearly all items are left out, thousands have to be looked through. */
const furtherLimit = 100;

/** For searching: wide and narrow letters count as the same, and so do capitals and small ones. */
const plain = (text: string) => text.normalize('NFKC').toLowerCase();

/** The artist's items to choose from, with the keyword in their titles. */
export function useItemChoices(isOffered?: IsOffered, keyword = '') {
  const { cache } = useGraphqlClient();
  const isFiltered = isOffered !== undefined;
  useEffect(() => {
    // Whether an item is offered may have changed since the list was stored, so all its pages are loaded again.
    if (isFiltered) cache.evict({ id: 'ROOT_QUERY', fieldName: 'artistItems', broadcast: false });
  }, [cache, isFiltered]);
  const { page, list } = usePagedList(ConsoleItemsDocument, ({ artistItems }) => artistItems, { furtherLimit });
  const wanted = plain(keyword);
  const items = page?.edges
    .map(({ node }) => node)
    .filter((item) => (isOffered?.(item) ?? true) && plain(item.title).includes(wanted));
  return { items, list };
}
