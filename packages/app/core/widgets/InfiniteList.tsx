import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { keyframes } from '@mui/material/styles';
import { type ElementType, isValidElement, memo, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { EmptyMessage } from './EmptyMessage';
import { LoadingImage } from './LoadingImage';
import { onNearViewport } from './onNearViewport';
import { RetryPrompt } from './RetryPrompt';
import { RowBoundary } from './RowBoundary';
import { retainResultCache } from './retainResultCache';
import { ScrollAnchor } from './ScrollAnchor';
import { useInfiniteScroll } from './useInfiniteScroll';
import type { PagedList } from './usePagedList';
import { maxRenderedRows, useVirtualRows } from './useVirtualRows';

export interface InfiniteListProps extends Partial<PagedList> {
  /** The rows, each with a key of its own. */
  nodes?: readonly ReactNode[] | null;
  /** How many rows are rendered at first, where the usual number would reach far below the viewport. */
  firstRows?: number;
  /** Fetches further pages without scrolling until there are this many rows. */
  enough?: number;
  /** Newest at the bottom; the list grows at its top. */
  inverted?: boolean;
  component?: ElementType;
  componentProps?: object;
  itemComponent?: ElementType;
  itemComponentProps?: object;
  emptyMessage?: ReactNode;
  loadingComponent?: ReactNode;
  /** Placeholder rows for the next page while it loads, instead of the loading indicator below the list. */
  morePlaceholders?: ReactNode;
}

const fadeIn = keyframes({ from: { opacity: 0 } });
const fading = { '@media (prefers-reduced-motion: no-preference)': { '& > *': { animation: `${fadeIn} 225ms` } } };

const keyOf = (node: ReactNode, index: number) => (isValidElement(node) ? (node.key ?? String(index)) : String(index));

/** A virtualised list with infinite scroll. `useVirtualRows` says why no library does it. */
export function InfiniteList(props: InfiniteListProps) {
  const {
    nodes,
    loading,
    hasNextPage,
    cursor,
    onFetchMore,
    onRetry,
    enough = 1,
    inverted,
    emptyMessage,
    loadingComponent = <Box />,
    morePlaceholders,
  } = props;
  const { component: List = Stack, componentProps, itemComponent: Item = 'div', itemComponentProps } = props;
  const list = useRef<HTMLElement>(null);
  const keys = (nodes ?? []).map(keyOf);
  const { virtualRows, showRows, keepRow } = useVirtualRows(list, keys, props.firstRows);
  const isLong = keys.length > maxRenderedRows;
  const more = useInfiniteScroll({ end: `${keys.at(-1)} ${cursor}`, isShort: keys.length < enough, hasNextPage, onFetchMore });

  useEffect(() => (isLong ? retainResultCache() : undefined), [isLong]);

  const isPending = loading || (hasNextPage && !more.failed);
  const retry = onRetry ?? (more.failed ? more.retry : undefined);
  const isEmpty = nodes?.length === 0 && !isPending && !retry;
  const status = emptyMessage && <EmptyMessage>{isEmpty && emptyMessage}</EmptyMessage>;
  if (!nodes?.length) {
    return (
      <>
        {isPending ? loadingComponent : retry && <RetryPrompt onRetry={retry} />}
        {status}
      </>
    );
  }

  const reversed = inverted && {
    // MUI's `Stack` sets its spacing by this property, not by the style.
    ...(List === Stack && { direction: 'column-reverse' }),
    sx: { ...(componentProps as { sx?: object } | undefined)?.sx, display: 'flex', flexDirection: 'column-reverse' },
  };
  const nextPage = (
    <>
      <div ref={more.ref} />
      {hasNextPage &&
        (more.failed ? (
          <RetryPrompt onRetry={more.retry} />
        ) : (
          !morePlaceholders && (
            <Box sx={{ display: 'flex', justifyContent: 'center' }}>
              <LoadingImage />
            </Box>
          )
        ))}
    </>
  );
  const rows = (
    // Some browsers have scroll anchoring of their own. Together with `ScrollAnchor`, the page would jump where rows are added at
    // the top.
    <Box onClickCapture={keepRow} onInputCapture={keepRow} sx={{ pb: 2, ...(inverted && { overflowAnchor: 'none' }) }}>
      {inverted && nextPage}
      <ScrollAnchor list={list} isOn={inverted || isLong}>
        <List {...(List === Stack && { spacing: 4 })} {...componentProps} {...reversed} id="scrollWrapper" ref={list}>
          {virtualRows.map(({ start, end, height }) =>
            height === undefined ? (
              <Row key={keys[start]} Item={Item} itemProps={itemComponentProps} node={nodes[start]} />
            ) : (
              <Spacer
                key={`to come ${keys[start]}`}
                Item={Item}
                height={height}
                onNear={() => showRows(keys.slice(start, end))}
              />
            ),
          )}
          {more.fetching && morePlaceholders}
        </List>
      </ScrollAnchor>
      {!inverted && nextPage}
    </Box>
  );
  return (
    <>
      {rows}
      {status}
    </>
  );
}

interface RowProps {
  Item: ElementType;
  itemProps?: object;
  node: ReactNode;
}

const Row = memo(
  function Row({ Item, itemProps, node }: RowProps) {
    return (
      <Item {...itemProps}>
        <Box sx={fading}>
          <RowBoundary row={node} />
        </Box>
      </Item>
    );
  },
  // Each new page creates all nodes again, most of them with the same props as before.
  (before, after) =>
    before.Item === after.Item && hasSameValues(before.itemProps, after.itemProps) && isSameNode(before.node, after.node),
);

const isSameNode = (one: ReactNode, other: ReactNode) =>
  one === other ||
  (isValidElement<object>(one) &&
    isValidElement<object>(other) &&
    one.type === other.type &&
    one.key === other.key &&
    hasSameValues(one.props, other.props));

function hasSameValues(one: object = {}, other: object = {}) {
  const [values, others] = [Object.entries(one), new Map(Object.entries(other))];
  return values.length === others.size && values.every(([name, value]) => others.has(name) && Object.is(value, others.get(name)));
}

const nearby = 1000;

/** Takes the height of rows that aren't rendered, and calls `onNear` when it comes near the viewport. */
function Spacer({ Item, height, onNear }: { Item: ElementType; height: number; onNear: () => void }) {
  const spacer = useRef<HTMLElement>(null);
  // Which rows it stands for may change with every new page, while the same element is observed.
  const show = useEffectEvent(onNear);
  useEffect(() => (spacer.current ? onNearViewport(spacer.current, nearby, show) : undefined), []);
  return <Item ref={spacer} aria-hidden style={{ flex: 'none', gridColumn: '1 / -1', width: '100%', height }} />;
}
