import { useRef } from 'react';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ConsoleItemsDocument } from '~/data/documents/ConsoleItems.generated';
import type { CreateItemInput } from '~/data/types/schema.generated';
import { CreateAcceptedItemDocument } from './CreateAcceptedItem.generated';

const told = ['type', 'title', 'description', 'price', 'issuedNumber', 'purchaseLimitByUser'] as const;

/** Creates an item; after a lost answer it looks for it among the newest ones. */
export function useCreateItem() {
  const client = useGraphqlClient();
  const [create] = useMutation(CreateAcceptedItemDocument);
  /** An older item may be the same in every word. */
  const before = useRef<string[]>(null);

  const createOnce = useCreateOnce(
    async (inputs: CreateItemInput) => (await create({ variables: { inputs } })).data.createAcceptedItem,
    async (inputs) => {
      const { data } = await client.query({ query: ConsoleItemsDocument, fetchPolicy: 'network-only' });
      return data?.artistItems?.edges
        .map(({ node }) => node)
        .find((item) => !before.current?.includes(item.id) && told.every((field) => item[field] === inputs[field]));
    },
  );

  return (inputs: CreateItemInput) => {
    const list = client.readQuery({ query: ConsoleItemsDocument });
    before.current ??= list?.artistItems?.edges.map(({ node }) => node.id) ?? [];
    return createOnce(inputs);
  };
}
