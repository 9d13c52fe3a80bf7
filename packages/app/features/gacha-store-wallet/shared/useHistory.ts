/*
 * Reads a paged query and reduces it to orders, flags and two actions that the order screens
 * share.
 */
import type { TypedDocumentNode } from '@apollo/client';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import type { PageInput } from '~/data/types/schema.generated';

interface History {
  pageInfo: { endCursor: string | null; hasNextPage: boolean | null };
}

/** What was paid and received, page by page. */
export function useHistory<Data, Orders extends History>(
  document: TypedDocumentNode<Data, { pageInput?: PageInput | null }>,
  readOrders: (data: Data) => Orders | null,
) {
  const { showError } = useMessage();
  const { data, loading, error, fetchMore, refetch } = useQuery(document, {
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  // Undefined before the first answer, and null when `readOrders` finds no connection;
  // `hasNextPage` is false in both cases.
  const orders = data && readOrders(data);
  const cursor = orders?.pageInfo.endCursor;

  return {
    orders,
    state: { loading: loading && !data, failed: !!error && !data, hasNextPage: orders?.pageInfo.hasNextPage ?? false },
    actions: {
      // Asks for the page after the last cursor held.
      onFetchMore: () => fetchMore({ variables: { pageInput: { cursor } } }),
      // A failed retry is swallowed here, so callers get no rejection.
      onLoadAgain: () => refetch().catch(() => undefined),
    },
  };
}
