/*
 * Asks the search index for a count of the artist's items and keeps it in state for the caller to
 * show.
 */
import type { SearchResponse } from 'algoliasearch/lite';
import { useEffect, useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { searchClient } from '~/core/search/searchClient';
import { searchFilters } from '~/core/search/searchFilters';
import { searchIndexNames } from '~/core/search/searchIndexNames';
import { transportError } from '~/data/client/OperationError';

const client = searchClient();

/** How many items the artist's store offers now; undefined until the search has answered. */
export function useItemsOnSale(artistId: string) {
  const { showError } = useMessage();
  const [count, setCount] = useState<number>();
  // The time is fixed at the first render. Taken anew on each one, it would change the filters,
  // and the effect would search again after every answer.
  const [filters] = useState(() => searchFilters.itemStoreArtist(artistId, Date.now()));

  useEffect(() => {
    // No hits are requested, since the total in nbHits is all that is used.
    const request = { indexName: searchIndexNames.items, filters, hitsPerPage: 0 };
    client.search({ requests: [request] }).then(
      ({ results }) => setCount((results[0] as SearchResponse).nbHits ?? 0),
      (error) => {
        // The service's own words are for developers.
        showError(transportError(error));
        // After a failure the count becomes 0, so the caller doesn't wait on undefined.
        setCount(0);
      },
    );
  }, [filters, showError]);

  return count;
}
