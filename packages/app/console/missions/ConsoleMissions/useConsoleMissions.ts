import { useState } from 'react';
import { usePagedList } from '~/core/widgets/usePagedList';
import { OrderBy } from '~/data/types/schema.generated';
import { ConsoleMissionsDocument } from '../shared/ConsoleMissions.generated';
import { useDeleteMission } from './useDeleteMission';

/** In the order of the menu. */
export const orders = [
  { label: 'newestOrder', orderBy: OrderBy.Desc },
  { label: 'oldestOrder', orderBy: OrderBy.Asc },
] as const;

export function useConsoleMissions() {
  const [order, setOrder] = useState(0);
  const { data, page, list } = usePagedList(ConsoleMissionsDocument, ({ artistMissions }) => artistMissions, {
    variables: { orderBy: orders[order]?.orderBy },
  });
  return {
    state: { missions: page, list, order, paymentType: data?.artist?.paymentType },
    actions: { onSort: setOrder, onDelete: useDeleteMission() },
  };
}
