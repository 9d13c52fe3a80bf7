/*
 * Gives item screens three callbacks: one toggles publication, one toggles the sale, one removes
 * the item. Both toggles take the item's present state, pick the mutation that reverses it and run
 * it as a row action under the item's id, where a failure is shown as a message. Removal calls its
 * mutation directly, so its promise, and any rejection, goes to the caller.
 */
import { useRowAction } from '~/core/forms/useRowAction';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { SalesStatus } from '~/data/types/schema.generated';
import {
  ArtistRemoveItemDocument,
  PublishItemDocument,
  StartSellingItemDocument,
  StopSellingItemDocument,
  UnpublishItemDocument,
} from './ItemOperations.generated';

/**
 * Names only the field that changes, besides the type and id by which Apollo finds the cached
 * item. The cast to `never` fits any result type, so the compiler doesn't check these fields
 * against the mutations' results.
 */
const optimisticItem = (id: string, change: { isPublished: boolean } | { salesStatus: SalesStatus }) =>
  ({ __typename: 'Item', id, ...change }) as never;

/**
 * What an artist can do with a stored item. The updates are optimistic: a change shows at once on every screen, and is rolled
 * back if the server refuses it.
 */
export function useItemOperations() {
  const { showError } = useMessage();
  const [publish] = useMutation(PublishItemDocument, {
    optimisticResponse: ({ id }) => ({ publishItem: optimisticItem(id, { isPublished: true }) }),
  });
  const [unpublish] = useMutation(UnpublishItemDocument, {
    optimisticResponse: ({ id }) => ({ unpublishItem: optimisticItem(id, { isPublished: false }) }),
  });
  const [startSelling] = useMutation(StartSellingItemDocument, {
    optimisticResponse: ({ id }) => ({ startSellingItem: optimisticItem(id, { salesStatus: SalesStatus.Active }) }),
  });
  const [stopSelling] = useMutation(StopSellingItemDocument, {
    optimisticResponse: ({ id }) => ({ stopSellingItem: optimisticItem(id, { salesStatus: SalesStatus.Stopped }) }),
  });
  const [remove] = useMutation(ArtistRemoveItemDocument);
  const runRowAction = useRowAction();

  const changes = { publish, unpublish, startSelling, stopSelling };
  const toggle = (id: string, change: keyof typeof changes) =>
    runRowAction(id, () => changes[change]({ variables: { id } }).catch(showError));

  return {
    // The flag is the state before the tap: `true` runs `unpublish`.
    onToggleActive: (id: string, isPublished: boolean) => toggle(id, isPublished ? 'unpublish' : 'publish'),
    onToggleSelling: (id: string, isSelling: boolean) => toggle(id, isSelling ? 'stopSelling' : 'startSelling'),
    onRemove: (id: string) => remove({ variables: { id } }),
  };
}

/**
 * Derived from the hook, so `useSelling` follows a changed signature.
 */
export type ItemOperations = ReturnType<typeof useItemOperations>;
