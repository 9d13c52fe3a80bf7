import type { ApolloCache, OperationVariables, Reference, StoreObject, TypedDocumentNode } from '@apollo/client';
import { useEffect, useRef } from 'react';
import { isSameArgument, parseStoreFieldArgs, type StoredEdge, type StoredPage } from './cache/cursorPagination';
import { getCacheAccount } from './client/account';
import { useGraphqlClient } from './client/useGraphqlClient';

type ResultNode = StoreObject;

export interface FetchNewField {
  /** The paged field that gets the new rows. */
  fieldName: string;
  /** Where the page lies in the refresh result, with dots; `fieldName` without it. */
  responsePath?: string;
  /** Writes a row into the cache. */
  fragment: TypedDocumentNode<unknown, never> | TypedDocumentNode<unknown, Record<string, never>>;
  /** Makes the row to store, in place of writing it with `fragment`. */
  generateNode?: (cache: ApolloCache, node: ResultNode) => Reference | StoreObject | undefined;
  /** What tells two rows apart, as a path into an edge; the record itself without it. */
  uniqByKey?: string;
}

interface Refresh<Data, Variables extends OperationVariables> {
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
 * Puts what has appeared since the last visit in front of a cached list, once each time its screen opens.
 * The screen's main query says in `onCompleted` that the list came from the cache: `isFirstLoadRef.current = false`.
 */
export function useFetchNewItems<Data, Variables extends OperationVariables>({
  query,
  variables,
  fields,
  identify,
}: Refresh<Data, Variables>) {
  const client = useGraphqlClient();
  const isFirstLoadRef = useRef(true);

  useEffect(() => {
    if (isFirstLoadRef.current) return;
    const account = getCacheAccount();
    client.query({ query, variables, fetchPolicy: 'no-cache' } as never).then(
      ({ data }) => {
        if (data && getCacheAccount() === account) addNewItems(client.cache, data as Data, variables ?? {}, fields, identify);
      },
      // The cached list is still there; the next visit tries again.
      () => undefined,
    );
    // Once for each opening of the screen.
  }, []);

  return { isFirstLoadRef };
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

  const changes = fields.map(({ fieldName, responsePath = fieldName, fragment, generateNode, uniqByKey = 'node.__ref' }) => {
    const page = lookUp(result, responsePath) as StoredPage | null | undefined;
    const fragmentName = (fragment.definitions[0] as { name?: { value: string } }).name?.value;
    const fresh = (page?.edges ?? []).map(({ node }): StoredEdge => {
      const data = node as ResultNode;
      return {
        __typename: 'Edge',
        node: generateNode
          ? generateNode(cache, data)
          : cache.writeFragment({ fragment: fragment as never, fragmentName, data: data as never }),
      };
    });
    const keyOf = (edge: StoredEdge) => lookUp(edge, uniqByKey);
    const freshKeys = new Set(fresh.map(keyOf));

    const change = (list: StoredPage | null, { storeFieldName }: { storeFieldName: string }) => {
      const keyArguments = Object.entries(parseStoreFieldArgs(storeFieldName) ?? {});
      if (keyArguments.some(([name, value]) => !isSameArgument(value, variables[name]))) return list;
      const stored = list?.edges ?? [];
      const known = stored.filter((edge) => freshKeys.has(keyOf(edge)));
      // More is new than one page holds: between it and the list rows would be missing for ever.
      if (page?.pageInfo?.hasNextPage && known.length === 0)
        return { ...list, edges: fresh, pageInfo: { ...list?.pageInfo, ...page.pageInfo } };
      const keys = new Set<unknown>();
      const edges = [...fresh, ...stored].filter((edge) => !keys.has(keyOf(edge)) && keys.add(keyOf(edge)));
      return { ...list, edges };
    };
    return [fieldName, change as never] as const;
  });
  cache.modify({ id: target, fields: Object.fromEntries(changes) });
}
