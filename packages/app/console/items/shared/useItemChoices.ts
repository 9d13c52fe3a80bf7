import { usePagedList } from '~/core/widgets/usePagedList';
import { useSearchForRows } from '~/core/widgets/useSearchForRows';
import { ConsoleItemsDocument } from '~/data/documents/ConsoleItems.generated';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';

export type IsOffered = (item: ItemSelectBoxFragment) => boolean;

const enough = 10;

/** The artist's items to choose from. Where some are left out, it goes on loading until there is a choice. */
export function useItemChoices(isOffered: IsOffered = () => true) {
  const { page, list } = usePagedList(ConsoleItemsDocument, ({ artistItems }) => artistItems);
  const items = page?.edges.map(({ node }) => node).filter(isOffered);
  return { items, list: useSearchForRows(list, items?.length, enough) };
}
