/*
 * Renders the given nodes as rows and closes the body with one extra row while something is
 * loading, still to come or to be retried. That last row carries the ref from `useInfiniteScroll`,
 * and shows either the loading indicator or a retry prompt. The caller's `onRetry` goes before the
 * hook's own retry, and neither is offered during loading.
 */
import Stack from '@mui/material/Stack';
import TableBody from '@mui/material/TableBody';
import TableCell from '@mui/material/TableCell';
import TableRow from '@mui/material/TableRow';
import type { ElementType, ReactNode } from 'react';
import { LoadingImage } from './LoadingImage';
import { RetryPrompt } from './RetryPrompt';
import { useInfiniteScroll } from './useInfiniteScroll';
import type { PagedList } from './usePagedList';

interface InfiniteTableBodyProps extends Partial<PagedList> {
  nodes?: readonly ReactNode[] | null;
  colSpan?: number;
  loadingComponent?: ReactNode;
  /** Around each node; a table row, as a rule. */
  component?: ElementType;
}

/** A table's rows, fetched page by page while the reader scrolls. */
export function InfiniteTableBody(props: InfiniteTableBodyProps) {
  const {
    nodes,
    loading = false,
    onFetchMore,
    onRetry,
    hasNextPage,
    cursor,
    colSpan,
    loadingComponent = null,
    component: Row = Stack,
  } = props;
  const isEmpty = !nodes?.length;
  const {
    ref: endRef,
    failed,
    retry,
  } = useInfiniteScroll({ end: `${nodes?.length} ${cursor}`, isShort: isEmpty, hasNextPage, onFetchMore });
  // Some rows may be known from elsewhere while the list itself couldn't be loaded.
  const retryAction = loading ? undefined : (onRetry ?? (failed ? retry : undefined));

  // No end row exists in this state, so `endRef` has no element; the hook is told by `isShort`
  // that nothing is there yet.
  if (isEmpty && (loading || (hasNextPage && !failed))) return <TableBody>{loadingComponent}</TableBody>;
  // Missing nodes give no body at all, while an empty array still gets an empty `TableBody`.
  if (!nodes && !retryAction) return null;
  return (
    <TableBody>
      {nodes?.map((node, index) => (
        <Row key={index}>{node}</Row>
      ))}
      {(loading || hasNextPage || retryAction) && (
        <TableRow ref={endRef}>
          <TableCell colSpan={colSpan} sx={{ border: 0 }}>
            <Stack sx={{ alignItems: 'center' }}>{retryAction ? <RetryPrompt onRetry={retryAction} /> : <LoadingImage />}</Stack>
          </TableCell>
        </TableRow>
      )}
    </TableBody>
  );
}
