import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useRef } from 'react';
import { useCreateOnce } from './useCreateOnce';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';

interface CreateListed<Data, Variables, Input, Row> {
  create: (input: Input) => Promise<Row | null | undefined>;
  /** A list that begins with the newest. */
  list: { query: TypedDocumentNode<Data, Variables>; variables?: Variables };
  readRows: (data: Data) => readonly { node: Row }[] | null | undefined;
  /** What tells the row that was sent from others. */
  told: readonly (keyof Row & keyof Input)[];
}

/** Creates a row of a list; after a lost answer it looks for it among the newest ones. */
export function useCreateListed<Data, Variables extends OperationVariables, Input, Row extends { id: string }>({
  create,
  list,
  readRows,
  told,
}: CreateListed<Data, Variables, Input, Row>) {
  const client = useGraphqlClient();
  const rowsOf = (data: Data | null | undefined) => (data && readRows(data))?.map(({ node }) => node) ?? [];
  /** An older one may be the same in every word. */
  const before = useRef<string[]>(null);

  const createOnce = useCreateOnce(create, async (input: Input) => {
    const { data } = await client.query({ ...list, fetchPolicy: 'network-only' } as never);
    return rowsOf(data as Data).find(
      (row) => !before.current?.includes(row.id) && told.every((field) => (row[field] as unknown) === input[field]),
    );
  });

  return async (input: Input) => {
    // Whoever came by the address hasn't seen the list yet.
    const known = before.current ?? client.readQuery(list as never) ?? (await client.query(list as never)).data;
    before.current ??= rowsOf(known as Data).map(({ id }) => id);
    return createOnce(input);
  };
}
