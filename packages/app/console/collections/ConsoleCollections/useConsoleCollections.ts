import { useState } from 'react';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsoleCollectionsDocument, OldestConsoleCollectionsDocument } from '../shared/ConsoleCollections.generated';

/** In the order of the menu. */
export const orders = ['newestOrder', 'oldestOrder'] as const;
const documents = [ConsoleCollectionsDocument, OldestConsoleCollectionsDocument] as const;

export function useConsoleCollections() {
  const [order, setOrder] = useState(0);
  const { page, list } = usePagedList(documents[order] ?? ConsoleCollectionsDocument, (data) => data.artistCollections);
  return { state: { collections: page, list, order }, actions: { onSort: setOrder } };
}
