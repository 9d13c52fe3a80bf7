import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useMemo } from 'react';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { type QueryResult, useQuery } from '~/data/client/useQuery';
import { getLoadFailure } from '../screen/getLoadFailure';

/** A record that `useSaveForm` edits, as the form's values. */
export interface StoredRecord<Values> {
  stored: Values;
  /** Fetches the latest version of the record; nothing, if it is gone. */
  refetch: () => Promise<Values | null | undefined>;
}

/** Loads the record that a form edits. `read` turns the query's data into the form's values. */
export function useStoredRecord<Data, Variables extends OperationVariables, Values>(
  document: TypedDocumentNode<Data, Variables>,
  variables: NoInfer<Variables>,
  read: (data: NoInfer<Data>) => Values | null | undefined,
) {
  const client = useGraphqlClient();
  const answer = useQuery(document, { variables } as never) as QueryResult<Data, Variables>;
  const { data } = answer;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another answer makes another record
  const stored = useMemo(() => data && read(data), [data]);

  async function refetch(): Promise<Values | null | undefined> {
    // Doesn't use the screen's own `refetch`, which ends when the screen is left.
    const latest = await client.query({ query: document, variables, fetchPolicy: 'network-only' } as never);
    return latest.data ? read(latest.data as Data) : undefined;
  }
  const record: StoredRecord<Values> | undefined = stored ? { stored, refetch } : undefined;
  return { data, record, failure: getLoadFailure(answer, stored) };
}
