import type { LiteClient, SearchResponse } from 'algoliasearch/lite';
import { useEffect, useEffectEvent, useState } from 'react';
import type { PagedList } from '../widgets/usePagedList';

interface Search {
  indexName: string;
  /** What the user looks for; everything when left out. */
  query?: string;
  /** Without a filter nothing is asked for: it would find what isn't meant for the user. */
  filters: string | undefined;
}

export interface FoundPage<Item> {
  items: Item[];
  /** From 1. */
  number: number;
  isLast: boolean;
}

const hitsPerPage = 10;

/**
 * What a search has found so far, as `items` with their ids, and `list` for `<InfiniteList {...list} nodes={…} />`.
 * Another search begins with nothing, and no late answer to the last one gets among its items.
 */
export function useSearchHits<Item extends object>(client: LiteClient, { indexName, query = '', filters }: Search) {
  type Found = { search: string | undefined; pages: FoundPage<Item & { id: string }>[]; failed?: boolean };
  const search = filters && JSON.stringify([indexName, query, filters]);
  const [found, setFound] = useState<Found>({ search, pages: [] });
  if (found.search !== search) setFound({ search, pages: [] });
  const { pages, failed = false } = found;

  async function fetchPage(page: number) {
    const { results } = await client.search<Item>({ requests: [{ indexName, query, filters, page, hitsPerPage }] });
    const { hits, nbPages = 0 } = results[0] as SearchResponse<Item>;
    const items = hits.map((hit) => ({ ...hit, id: hit.objectID }));
    setFound((now) =>
      now.search === search && now.pages.length === page
        ? { search, pages: [...now.pages, { items, number: page + 1, isLast: page + 1 >= nbPages }] }
        : now,
    );
  }

  async function begin() {
    setFound({ search, pages: [] });
    await fetchPage(0).catch(() => setFound((now) => (now.search === search ? { ...now, failed: true } : now)));
  }

  const beginSearch = useEffectEvent(begin);
  useEffect(() => {
    if (search) void beginSearch();
  }, [search]);

  const latest = pages.at(-1);
  const list: PagedList = {
    loading: !!search && !latest && !failed,
    hasNextPage: !!latest && !latest.isLast,
    cursor: `${search} ${pages.length}`,
    onFetchMore: () => fetchPage(pages.length),
    onLoadAgain: failed ? begin : undefined,
  };
  return { items: [...new Map(pages.flatMap(({ items }) => items.map((item) => [item.id, item]))).values()], latest, list };
}
