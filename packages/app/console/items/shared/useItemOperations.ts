import { useOneForEach } from '~/core/forms/useOneForEach';
import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { SalesStatus } from '~/data/types/schema.generated';
import {
  ArtistRemoveItemDocument,
  PublishItemDocument,
  StartSellingItemDocument,
  StopSellingItemDocument,
  UnpublishItemDocument,
} from './ItemOperations.generated';
import { ItemSalesStateDocument, type ItemSalesStateQuery } from './ItemSalesState.generated';

type State = NonNullable<ItemSalesStateQuery['item']>;

const holds = {
  publish: ({ isPublished }: State) => isPublished === true,
  unpublish: ({ isPublished }: State) => isPublished === false,
  startSelling: ({ salesStatus }: State) => salesStatus === SalesStatus.Active,
  stopSelling: ({ salesStatus }: State) => salesStatus === SalesStatus.Stopped,
};

const item = (id: string, change: { isPublished: boolean } | { salesStatus: SalesStatus }) =>
  ({ __typename: 'Item', id, ...change }) as never;

/**
 * What an artist can do with a stored item. A change shows at once on every screen, and is taken back when the server refuses
 * it.
 */
export function useItemOperations() {
  const { showError } = useMessage();
  const client = useGraphqlClient();
  const [publish] = useMutation(PublishItemDocument, {
    optimisticResponse: ({ id }) => ({ publishItem: item(id, { isPublished: true }) }),
  });
  const [unpublish] = useMutation(UnpublishItemDocument, {
    optimisticResponse: ({ id }) => ({ unpublishItem: item(id, { isPublished: false }) }),
  });
  const [startSelling] = useMutation(StartSellingItemDocument, {
    optimisticResponse: ({ id }) => ({ startSellingItem: item(id, { salesStatus: SalesStatus.Active }) }),
  });
  const [stopSelling] = useMutation(StopSellingItemDocument, {
    optimisticResponse: ({ id }) => ({ stopSellingItem: item(id, { salesStatus: SalesStatus.Stopped }) }),
  });
  const [remove] = useMutation(ArtistRemoveItemDocument);
  const oneForEach = useOneForEach();

  /** Asks the server for an item's present state; null when the item is gone. */
  async function readState(id: string) {
    const { data } = await client.query({ query: ItemSalesStateDocument, variables: { id }, fetchPolicy: 'network-only' });
    if (data && !data.item) {
      // The deletion's own answer was lost, so write it into the cache by hand: the lists then drop the item.
      const result = { artistRemoveItem: { __typename: 'Item' as const, id } };
      client.cache.write({ dataId: 'ROOT_MUTATION', query: ArtistRemoveItemDocument, variables: { id }, result });
    }
    return data?.item;
  }

  const onRemove = useSettle({
    act: (id: string, requestId) => remove({ variables: { id }, requestId }),
    isDone: async (id) => (await readState(id)) === null,
  });

  const changes = { publish, unpublish, startSelling, stopSelling };
  // After a lost answer only the server knows whether the item is on sale.
  const settle = useSettle({
    act: ({ id, change }: { id: string; change: keyof typeof changes }, requestId) =>
      changes[change]({ variables: { id }, requestId }),
    async isDone({ id, change }) {
      const state = await readState(id);
      return !!state && holds[change](state);
    },
  });

  const toggle = (id: string, change: keyof typeof changes) => oneForEach(id, () => settle({ id, change }).catch(showError));

  return {
    onToggleActive: (id: string, isPublished: boolean) => toggle(id, isPublished ? 'unpublish' : 'publish'),
    onToggleSelling: (id: string, isSelling: boolean) => toggle(id, isSelling ? 'stopSelling' : 'startSelling'),
    onRemove,
  };
}

export type ItemOperations = ReturnType<typeof useItemOperations>;
