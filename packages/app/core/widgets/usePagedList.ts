import { NetworkStatus, type OperationVariables, type TypedDocumentNode } from '@apollo/client';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type QueryArguments, type QueryOptions, type QueryResult, useQuery } from '~/data/client/useQuery';
import { type Refresh, useFetchNewItems } from '~/data/useFetchNewItems';
import { useMessage } from '../messages/useMessage';

interface Page {
  pageInfo?: { endCursor?: string | null; hasNextPage?: boolean | null };
}

interface PagingOptions<Variables> {
  variables?: Variables;
  /** The variable that says which page, where it isn't "pageInput". */
  pageVariable?: keyof Variables & string;
  /** Rows of each further page, where they aren't as many as the first one's. */
  furtherLimit?: number;
  /** A refresh beside the query is under way. */
  refreshing?: boolean;
}

/** What `InfiniteList` needs besides its rows. */
export interface PagedList {
  loading: boolean;
  hasNextPage: boolean;
  cursor: string | null | undefined;
  onFetchMore: () => Promise<unknown>;
  /** There when the first page couldn't be loaded. */
  onLoadAgain: (() => Promise<unknown>) | undefined;
}

/** The paging of a query that a screen runs itself, say because it draws incomplete data: as `usePagedList`. */
export function usePages<Data, Variables extends OperationVariables, Shown, List extends Page>(
  { data, loading, error, networkStatus, fetchMore, refetch }: QueryResult<Data, Variables, Shown>,
  readPage: (data: Shown) => List | null | undefined,
  { variables, pageVariable = 'pageInput', furtherLimit, refreshing = false }: PagingOptions<NoInfer<Variables>> = {},
) {
  const page = data && readPage(data);
  const { endCursor: cursor, hasNextPage } = page?.pageInfo ?? {};

  function fetchNextPage(): Promise<unknown> {
    const first = (variables as Record<string, object | null> | undefined)?.[pageVariable];
    const next = { ...first, ...(furtherLimit && { limit: furtherLimit }), cursor };
    return fetchMore({ variables: { [pageVariable]: next } as unknown as Partial<Variables> });
  }

  // A refresh may replace the list; rows fetched behind the old one would leave a gap.
  const isFresh = networkStatus !== NetworkStatus.loading && !refreshing;
  const waiting = useRef<((page: Promise<unknown>) => void)[]>([]);
  const goOn = useEffectEvent(() => {
    for (const answer of waiting.current.splice(0)) answer(hasNextPage ? fetchNextPage() : Promise.resolve());
  });
  useEffect(() => {
    if (isFresh) goOn();
  }, [isFresh]);

  const list: PagedList = {
    // Incomplete data ends the query's own `loading`.
    loading: !page && (loading || networkStatus < NetworkStatus.ready),
    hasNextPage: hasNextPage ?? false,
    cursor,
    onFetchMore: () => (isFresh ? fetchNextPage() : new Promise((answer) => waiting.current.push(answer))),
    onLoadAgain: error && !page ? () => refetch().catch(() => undefined) : undefined,
  };
  return { page, list };
}

interface PagedListOptions<Data, Variables extends OperationVariables, Fresh, FreshVariables extends OperationVariables>
  extends QueryOptions<Data, Variables>,
    Pick<PagingOptions<Variables>, 'pageVariable' | 'furtherLimit'> {
  /** Leaves the cached list as it is until its present first page is there to join. */
  fetchNew?: Refresh<Fresh, FreshVariables>;
}

/**
 * A query for a list that grows page by page. `page` holds its rows, `list` is for `<InfiniteList {...list} nodes={…} />`.
 * Failures are told; after a failed first load the list offers another try.
 */
export function usePagedList<
  Data,
  Variables extends OperationVariables,
  List extends Page,
  Fresh,
  FreshVariables extends OperationVariables,
>(
  document: TypedDocumentNode<Data, Variables>,
  readPage: (data: Data) => List | null | undefined,
  ...[options]: QueryArguments<PagedListOptions<NoInfer<Data>, NoInfer<Variables>, Fresh, FreshVariables>, NoInfer<Variables>>
) {
  type Options = PagedListOptions<Data, Variables, Fresh, FreshVariables>;
  const { pageVariable, furtherLimit, fetchNew, onCompleted, ...rest }: Options = options ?? {};
  const { showError } = useMessage();
  const { isFirstLoadRef, refreshing } = useFetchNewItems(fetchNew);
  const query = useQuery(document, {
    ...(fetchNew && { fetchPolicy: 'cache-first', nextFetchPolicy: 'cache-first' }),
    notifyOnNetworkStatusChange: true,
    onError: showError,
    ...rest,
    onCompleted: (data: Data) => {
      isFirstLoadRef.current = false;
      onCompleted?.(data);
    },
  } as never) as QueryResult<Data, Variables>;
  return { ...query, ...usePages(query, readPage, { variables: rest.variables, pageVariable, furtherLimit, refreshing }) };
}
