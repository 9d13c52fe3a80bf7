import { equal } from '@wry/equality';
import type { LiteClient, SearchResponse } from 'algoliasearch/lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PagedList } from '../widgets/usePagedList';

interface Search {
  indexName: string;
  /** What the user looks for; everything when left out. */
  query?: string;
  /**
   * Without a filter nothing is searched: that would find what isn't meant for the user. What is published after `openedAt` has
   * to stay out, or it would shift the pages.
   */
  filters: (openedAt: number) => string | undefined;
  hitsPerPage?: number;
}

interface FoundPage<Item> {
  items: Item[];
  /** From 1. */
  number: number;
  isLast: boolean;
}

const itemsOf = <Item extends { id: string }>(pages: readonly FoundPage<Item>[]) => [
  ...new Map(pages.flatMap(({ items }) => items.map((item) => [item.id, item]))).values(),
];

/**
 * A search with infinite scroll: `items` are the results so far, `list` is for `<InfiniteList {...list} nodes={…} />`. Another
 * search begins with none, and late answers to the last one are dropped; `previousItems` are for screens that show the old
 * results until then.
 */
export function useSearchHits<Item extends object>(client: LiteClient, options: Search) {
  const { indexName, query = '', filters, hitsPerPage = 10 } = options;
  type Pages = FoundPage<Item & { id: string }>[];
  type Found = { search: string | undefined; pages: Pages; before: Pages; failed?: boolean };
  // The time isn't a part of what identifies a search.
  const filter = filters(0);
  const search = filter && JSON.stringify([indexName, query, filter, hitsPerPage]);
  const [found, setFound] = useState<Found>({ search, pages: [], before: [] });
  const { pages, before, failed = false } = found;
  const openedAt = useRef(0);
  if (found.search !== search) setFound({ search, pages: [], before: pages.length || failed ? pages : before });

  async function fetchPage(page: number) {
    const requests = [{ indexName, query, filters: filters(openedAt.current), page, hitsPerPage }];
    const { hits, nbPages = 0 } = (await client.search<Item>({ requests })).results[0] as SearchResponse<Item>;
    return { items: hits.map((hit) => ({ ...hit, id: hit.objectID })), number: page + 1, isLast: page + 1 >= nbPages };
  }

  async function fetchPages(first: number, count = 1) {
    // A request for each page: Algolia's client then answers from memory what it was asked before. Each search is billed.
    const fetched = await Promise.all(Array.from({ length: count }, (_, index) => fetchPage(first + index)));
    // That memory has no expiry, and the search for artists has no time in its filter.
    setTimeout(() => client.clearCache(), 60_000);
    setFound((current) => {
      if (current.search !== search || current.pages.length < first) return current;
      const updatedPages = [...current.pages.slice(0, first), ...fetched, ...current.pages.slice(first + count)];
      return equal(updatedPages, current.pages) ? current : { search, pages: updatedPages, before: [] };
    });
  }

  async function begin() {
    setFound((current) => ({ search, pages: [], before: current.before }));
    await fetchPages(0).catch(() => setFound((current) => (current.search === search ? { ...current, failed: true } : current)));
  }

  // When a hidden tab is shown again, the list is still there and is only refreshed.
  const open = useEffectEvent(() => {
    // Rounded down to ten seconds, so that the searches of a quick way back are the same.
    openedAt.current = Math.floor(Date.now() / 10_000) * 10_000;
    return pages.length ? fetchPages(0, pages.length).catch(() => undefined) : begin();
  });
  useEffect(() => {
    if (search) void open();
  }, [search]);

  const latest = pages.at(-1);
  const list: PagedList = {
    loading: !!search && !latest && !failed,
    hasNextPage: !!latest && !latest.isLast,
    cursor: `${search} ${pages.length}`,
    onFetchMore: () => fetchPages(pages.length),
    onRetry: failed ? begin : undefined,
  };
  return { items: itemsOf(pages), previousItems: list.loading ? itemsOf(before) : [], latest, list };
}
