/*
 * Joins the item creation mutation to useCreateListed, giving it the item list's query, the fields
 * that items are matched by and the page for correcting one.
 */
import { useCreateListed } from '~/core/forms/useCreateListed';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { CreateItemInput } from '~/data/types/schema.generated';
import { ConsoleItemsDocument } from '../shared/ConsoleItems.generated';
import { CreateAcceptedItemDocument } from './CreateAcceptedItem.generated';

export function useCreateItem() {
  const { routerPages, generatePath } = useRouter();
  const [create] = useMutation(CreateAcceptedItemDocument);
  return useCreateListed({
    // The request id goes beside the variables, not among them, and the caller gets the created
    // item without its wrapper.
    create: async (inputs: CreateItemInput, requestId: string) =>
      (await create({ variables: { inputs }, requestId })).data.createAcceptedItem,
    list: { query: ConsoleItemsDocument },
    readRows: ({ artistItems }) => artistItems?.edges,
    matchBy: ['type', 'title', 'description', 'price', 'issuedNumber', 'purchaseLimitByUser'],
    correction: { page: ({ id: itemId }) => generatePath(routerPages.ConsoleItemDetail, { itemId }) },
  });
}
