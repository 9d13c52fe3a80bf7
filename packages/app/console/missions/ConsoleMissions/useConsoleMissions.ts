/*
 * Supplies the mission list with its paging, sort order and delete action. The order goes from the
 * URL into the query's variables and out to the menu as an index into `orders`; the menu answers
 * with an index too.
 */
import { useQueryParam } from '~/core/router/useQueryParam';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { OrderBy } from '~/data/types/schema.generated';
import { ConsoleMissionsDocument } from '../shared/ConsoleMissions.generated';
import { DeleteMissionDocument } from './DeleteMission.generated';

/** In the order of the menu. */
export const orders = ['newestOrder', 'oldestOrder'] as const;

export function useConsoleMissions() {
  // The order is in the URL, so that Back returns to the same row.
  const [order, setOrder] = useQueryParam('order', orders);
  const { data, page, list } = usePagedList(ConsoleMissionsDocument, ({ artistMissions }) => artistMissions, {
    variables: { orderBy: order === 'newestOrder' ? OrderBy.Desc : OrderBy.Asc },
  });
  const [remove] = useMutation(DeleteMissionDocument);

  return {
    state: { missions: page, list, order: orders.indexOf(order), paymentType: data?.artist?.paymentType },
    actions: {
      // An index outside `orders` keeps the present order, so that undefined is not written to the
      // URL.
      onSort: (index: number) => setOrder(orders[index] ?? order),
      onDelete: (id: string) => remove({ variables: { id } }),
    },
  };
}
