import { NetworkStatus, type OperationVariables, type TypedDocumentNode } from '@apollo/client';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type QueryArguments, type QueryOptions, type QueryResult, useQuery } from '~/data/client/useQuery';
import { type Refresh, useFetchNewItems } from '~/data/useFetchNewItems';
import { useMessage } from '../messages/useMessage';

interface Page {
  edges?: readonly unknown[] | null;
  pageInfo?: { endCursor?: string | null; hasNextPage?: boolean | null };
}

interface PagingOptions<Variables> {
  variables?: Variables;
  /** The variable that says which page, where it isn't "pageInput". */
  pageVariable?: keyof Variables & string;
  /** Rows of each further page, where they aren't as many as the first one's. */
  furtherLimit?: number;
  /** `useFetchNewItems` is refetching the first page: further pages wait for it. */
  refreshing?: boolean;
}

/** What `InfiniteList` needs besides its rows. */
export interface PagedList {
  /** The first page is loading. */
  loading: boolean;
  hasNextPage: boolean;
  /** Where the last page ended. It changes even with a page of which no row is shown. */
  cursor: string | null | undefined;
  /** Called when the last row comes near; a rejection shows a button for another try. */
  onFetchMore: () => Promise<unknown>;
  /** Given only when the first page couldn't be loaded: the list then says so in place of "nothing here". */
  onRetry: (() => unknown) | undefined;
}

/**
 * In milliseconds. Some pages have no rows, since the server filters after it has cut the pages. Without a pause between them, a
 * server that always has a next page would be queried in a tight loop.
 */
const emptyPagePause = 500;

/** The paging alone, for a screen whose query does more than fill a list. Returns `page` and `list` as `usePagedList` does. */
export function usePages<Data, Variables extends OperationVariables, Shown, List extends Page>(
  { data, loading, error, networkStatus, fetchMore, refetch }: QueryResult<Data, Variables, Shown>,
  readPage: (data: Shown) => List | null | undefined,
  { variables, pageVariable = 'pageInput', furtherLimit, refreshing = false }: PagingOptions<NoInfer<Variables>> = {},
) {
  const page = data && readPage(data);
  const { endCursor: cursor, hasNextPage } = page?.pageInfo ?? {};

  const wasPageEmpty = useRef(false);

  async function fetchNextPage() {
    if (wasPageEmpty.current) await new Promise((resolve) => setTimeout(resolve, emptyPagePause));
    const first = (variables as Record<string, object | null> | undefined)?.[pageVariable];
    const next = { ...first, ...(furtherLimit && { limit: furtherLimit }), cursor };
    const answer = await fetchMore({ variables: { [pageVariable]: next } as unknown as Partial<Variables> });
    wasPageEmpty.current = !readPage(answer.data as Shown)?.edges?.length;
  }

  // A refresh may replace the list; a page fetched behind the old one would then leave a gap.
  const isFresh = networkStatus !== NetworkStatus.loading && networkStatus !== NetworkStatus.setVariables && !refreshing;
  const waiting = useRef<((page: Promise<unknown>) => void)[]>([]);
  const resume = useEffectEvent(() => {
    for (const resolve of waiting.current.splice(0)) resolve(hasNextPage ? fetchNextPage() : Promise.resolve());
  });
  useEffect(() => {
    if (isFresh) resume();
  }, [isFresh]);

  const list: PagedList = {
    // While the query shows incomplete data its own `loading` is false, but the list may still be missing.
    loading: !page && (loading || networkStatus < NetworkStatus.ready),
    hasNextPage: hasNextPage ?? false,
    cursor,
    onFetchMore: () => (isFresh ? fetchNextPage() : new Promise((resolve) => waiting.current.push(resolve))),
    onRetry: error && !page ? () => refetch().catch(() => undefined) : undefined,
  };
  return { page, list };
}

interface PagedListOptions<Data, Variables extends OperationVariables, Fresh, FreshVariables extends OperationVariables>
  extends QueryOptions<Data, Variables>,
    Pick<PagingOptions<Variables>, 'pageVariable' | 'furtherLimit'> {
  /** Shows the cached list as it is, and refetches its first page beside it. */
  fetchNew?: Refresh<Fresh, FreshVariables>;
}

/**
 * After the first read the query refetches by itself, for other variables and on Back: `fetchNew` only refreshes the list with
 * which the screen opens. A function, since Apollo returns to the first policy for other variables if this is a plain value.
 */
const nextFetchPolicy = () => 'cache-and-network';

/**
 * A paginated query. `page` holds its rows, `list` is for `<InfiniteList {...list} nodes={…} />`. Errors are shown in the message
 * bar; after a failed first load the list offers a retry.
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
    ...(fetchNew && { fetchPolicy: 'cache-first', nextFetchPolicy }),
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
