import { useMutation } from '~/data/client/useMutation';
import { ConsoleItemsDocument } from '../shared/ConsoleItems.generated';
import type { CreateItemInput } from '~/data/types/schema.generated';
import { useCreateListed } from '~/core/forms/useCreateListed';
import { CreateAcceptedItemDocument } from './CreateAcceptedItem.generated';

export function useCreateItem() {
  const [create] = useMutation(CreateAcceptedItemDocument);
  return useCreateListed({
    create: async (inputs: CreateItemInput) => (await create({ variables: { inputs } })).data.createAcceptedItem,
    list: { query: ConsoleItemsDocument },
    readRows: ({ artistItems }) => artistItems?.edges,
    told: ['type', 'title', 'description', 'price', 'issuedNumber', 'purchaseLimitByUser'],
  });
}
