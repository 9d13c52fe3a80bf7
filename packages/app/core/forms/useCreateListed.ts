import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useEffect, useRef } from 'react';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { isSame } from './tries';
import { type Creation, useCreateOnce } from './useCreateOnce';

interface CreateListed<Data, Variables, Input, Row> extends Creation<Input, Row | null | undefined> {
  /** A list that begins with the newest. */
  list: { query: TypedDocumentNode<Data, Variables>; variables?: Variables };
  readRows: (data: Data) => readonly { node: Row | null }[] | null | undefined;
  /** The fields by which the row that was sent is recognised. */
  matchBy: readonly (keyof NoInfer<Row> & keyof NoInfer<Input>)[];
}

/** `useCreateOnce` for a thing that is a row of a list: after a lost answer, it is looked for among the newest rows. */
export function useCreateListed<Data, Variables extends OperationVariables, Input, Row extends { id: string }>({
  list,
  readRows,
  matchBy,
  ...options
}: CreateListed<Data, Variables, Input, Row>) {
  const client = useGraphqlClient();
  // An answer that bypasses the cache still has the rows that were deleted.
  const rowsOf = (data: unknown) => (data ? readRows(data as Data) : null)?.flatMap(({ node }) => node ?? []) ?? [];
  const idsOf = (data: unknown) => rowsOf(data).map(({ id }) => id);

  // The device may remember an old list. A row that was made elsewhere since then, perhaps with the same title, isn't the one
  // that this form makes.
  const present = useRef<string[]>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what was there when the form opened counts
  useEffect(() => {
    // Bypasses the cache, which keeps the list as far down as it was read.
    client.query({ ...list, fetchPolicy: 'no-cache' } as never).then(
      ({ data }) => {
        present.current = idsOf(data);
      },
      () => undefined,
    );
  }, []);

  return useCreateOnce<Input, Row | null | undefined, string[]>({
    ...options,
    async before() {
      const shown = client.readQuery(list as never);
      if (!shown && !present.current) return idsOf((await client.query(list as never)).data);
      return [...idsOf(shown), ...(present.current ?? [])];
    },
    async find(sent, before) {
      const { data } = await client.query({ ...list, fetchPolicy: 'network-only' } as never);
      return rowsOf(data).find((row) => !before.includes(row.id) && matchBy.every((field) => isSame(row[field], sent[field])));
    },
  });
}
