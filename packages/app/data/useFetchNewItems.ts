import type { ApolloCache, OperationVariables, StoreObject, TypedDocumentNode } from '@apollo/client';
import type { ModifierDetails } from '@apollo/client/cache';
import { useEffect, useRef, useState } from 'react';
import {
  isSameArgument,
  joinFirstPage,
  parseStoreFieldArgs,
  type StoredEdge,
  type StoredPage,
  withCursors,
} from './cache/cursorPagination';
import { getCacheAccount } from './client/account';
import { useGraphqlClient } from './client/useGraphqlClient';

export interface FetchNewField {
  /** The paged field that gets the new rows. */
  fieldName: string;
  /** Where the page lies in the refresh result, with dots; `fieldName` without it. */
  responsePath?: string;
  /** Writes a row into the cache. */
  fragment: TypedDocumentNode<unknown, never> | TypedDocumentNode<unknown, Record<string, never>>;
}

export interface Refresh<Data, Variables extends OperationVariables> {
  /** Asks for the list's first page. */
  query: TypedDocumentNode<Data, Variables>;
  /** Named like the list's key arguments: a list that differs in one of them is left alone. */
  variables?: NoInfer<Variables>;
  fields: FetchNewField[];
  /** Whose field the list is; a root field without it. */
  identify?: { __typename: string; id: string | ((result: NoInfer<Data>) => string | null | undefined) };
}

const lookUp = (value: unknown, path: string) =>
  path.split('.').reduce<unknown>((inner, name) => (inner as Record<string, unknown> | null | undefined)?.[name], value);

/**
 * Joins a cached list with its present first page, once each time its screen opens.
 * The screen's main query says in `onCompleted` that the list came from the cache: `isFirstLoadRef.current = false`.
 * `refreshing` is true until the list is fresh, or can't be.
 */
export function useFetchNewItems<Data, Variables extends OperationVariables>(refresh: Refresh<Data, Variables> | undefined) {
  const client = useGraphqlClient();
  const isFirstLoadRef = useRef(true);
  const [refreshing, setRefreshing] = useState(false);
  const opened = useRef(refresh);

  useEffect(() => {
    if (isFirstLoadRef.current || !opened.current) return;
    const { query, variables, fields, identify } = opened.current;
    const account = getCacheAccount();
    setRefreshing(true);
    client
      .query({ query, variables, fetchPolicy: 'no-cache' } as never)
      .then(({ data }) => {
        if (data && getCacheAccount() === account) addNewItems(client.cache, data as Data, variables ?? {}, fields, identify);
      })
      // The cached list is still there; the next visit tries again.
      .catch(() => undefined)
      // Screens learn of the change a moment later; a next page asked for before that would go on behind the old list.
      .finally(() => setTimeout(() => setRefreshing(false)));
  }, [client]);

  return { isFirstLoadRef, refreshing };
}

export function addNewItems<Data>(
  cache: ApolloCache,
  result: Data,
  variables: OperationVariables,
  fields: FetchNewField[],
  identify?: { __typename: string; id: string | ((result: Data) => string | null | undefined) },
) {
  const id = typeof identify?.id === 'function' ? identify.id(result) : identify?.id;
  const target = identify ? (id ? cache.identify({ __typename: identify.__typename, id }) : undefined) : 'ROOT_QUERY';
  if (!target) return;

  const changes = fields.map(({ fieldName, responsePath = fieldName, fragment }) => {
    const page = lookUp(result, responsePath) as StoredPage | null | undefined;
    const fragmentName = (fragment.definitions[0] as { name?: { value: string } }).name?.value;
    const edges = page?.edges?.map(({ node, cursor }): StoredEdge => {
      const data = node as StoreObject;
      return {
        __typename: 'Edge',
        cursor,
        node: cache.writeFragment({ fragment: fragment as never, fragmentName, data: data as never }),
      };
    });

    const change = (list: StoredPage | null, { storeFieldName, readField, canRead }: ModifierDetails) => {
      const keyArguments = Object.entries(parseStoreFieldArgs(storeFieldName) ?? {});
      if (!edges || keyArguments.some(([name, value]) => !isSameArgument(value, variables[name]))) return list;
      return { ...list, ...joinFirstPage(withCursors({ ...page, edges }, readField), list ?? {}, canRead) };
    };
    return [fieldName, change as never] as const;
  });
  cache.modify({ id: target, fields: Object.fromEntries(changes) });
}
