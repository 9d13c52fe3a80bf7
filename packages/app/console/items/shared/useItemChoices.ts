import { useState } from 'react';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useSearchForRows } from '~/core/widgets/useSearchForRows';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { ConsoleItemsDocument } from './ConsoleItems.generated';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';

export type IsOffered = (item: ItemSelectBoxFragment) => boolean;

const enough = 10;

/** Wide letters and small ones are the same. */
const plain = (text: string) => text.normalize('NFKC').toLowerCase();

/**
 * The artist's items to choose from; the keyword is part of their title. Where some are left out, it goes on loading
 * until there is a choice.
 */
export function useItemChoices(isOffered?: IsOffered, keyword = '') {
  const { cache } = useGraphqlClient();
  // What decides whether an item is offered may have changed since the list was stored, on any of its pages.
  useState(() => isOffered && cache.evict({ id: 'ROOT_QUERY', fieldName: 'artistItems', broadcast: false }));
  const { page, list } = usePagedList(ConsoleItemsDocument, ({ artistItems }) => artistItems);
  const wanted = plain(keyword);
  const items = page?.edges
    .map(({ node }) => node)
    .filter((item) => (isOffered?.(item) ?? true) && plain(item.title).includes(wanted));
  return { items, list: useSearchForRows(list, items?.length, enough) };
}
