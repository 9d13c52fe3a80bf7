import { useRef } from 'react';
import { useRefetchUntilAnswered } from '~/core/forms/useRefetchUntilAnswered';
import { useMessage } from '~/core/messages/useMessage';
import { isTransportFailure } from '~/data/client/OperationError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ArtistRemoveItemDocument } from '~/data/documents/ArtistRemoveItem.generated';
import { PublishItemDocument } from '~/data/documents/PublishItem.generated';
import { StartSellingItemDocument } from '~/data/documents/StartSellingItem.generated';
import { StopSellingItemDocument } from '~/data/documents/StopSellingItem.generated';
import { UnpublishItemDocument } from '~/data/documents/UnpublishItem.generated';
import { SalesStatus } from '~/data/types/schema.generated';
import { ItemSalesStateDocument } from './ItemSalesState.generated';

type Change = (options: { variables: { id: string } }) => Promise<unknown>;

const item = (id: string, change: { isPublished: boolean } | { salesStatus: SalesStatus }) =>
  ({ __typename: 'Item', id, ...change }) as never;

/** What an artist does with an item that exists. A change shows at once, on every screen, and goes back when it is refused. */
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

  /** Items with a change under way. A second tap would take the first one back. */
  const changing = useRef(new Set<string>());
  /** Items whose change got no answer: only the server knows what fans can buy now. */
  const inDoubt = useRef(new Set<string>());
  const [readUntilAnswered] = useRefetchUntilAnswered(async () => {
    for (const id of inDoubt.current) await readState(id);
  });

  function readLater(id: string) {
    inDoubt.current.add(id);
    void readUntilAnswered();
  }

  /** Reads what has become of an item, and gives whether it is gone. */
  async function readState(id: string) {
    const { data } = await client.query({ query: ItemSalesStateDocument, variables: { id }, fetchPolicy: 'network-only' });
    inDoubt.current.delete(id);
    if (!data || data.item) return false;
    // The deletion's answer, which never came, takes it out of the lists.
    const result = { artistRemoveItem: { __typename: 'Item' as const, id } };
    client.cache.write({ dataId: 'ROOT_MUTATION', query: ArtistRemoveItemDocument, variables: { id }, result });
    return true;
  }

  async function toggle(id: string, change: Change) {
    if (changing.current.has(id)) return;
    changing.current.add(id);
    try {
      await change({ variables: { id } });
    } catch (error) {
      if (isTransportFailure(error)) readLater(id);
      showError(error);
    }
    changing.current.delete(id);
  }

  return {
    onToggleActive: (id: string, isPublished: boolean) => toggle(id, isPublished ? unpublish : publish),
    onToggleSelling: (id: string, isSelling: boolean) => toggle(id, isSelling ? stopSelling : startSelling),
    /** Rejects only while the item is there; whoever asked tells why. */
    async onRemove(id: string) {
      try {
        await remove({ variables: { id } });
      } catch (error) {
        const isGone = isTransportFailure(error) && (await readState(id).catch(() => readLater(id)));
        if (!isGone) throw error;
      }
    },
  };
}

export type ItemOperations = ReturnType<typeof useItemOperations>;
