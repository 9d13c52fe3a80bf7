interface Page<Edge> {
  edges: readonly Edge[];
  pageInfo: { hasNextPage?: boolean | null; endCursor?: string | null };
}

/**
 * Fetches further pages until one has a row to show, or the list ends.
 * A page whose rows are all hidden moves nothing into view, so the list itself would never ask again.
 */
export async function fetchUntilShown<Edge>(
  fetchPage: (cursor: string | null | undefined) => Promise<Page<Edge> | null | undefined>,
  cursor: string | null | undefined,
  isShown: (edge: Edge) => boolean,
) {
  let next = cursor;
  for (;;) {
    const page = await fetchPage(next);
    if (!page?.pageInfo.hasNextPage || page.edges.some(isShown)) return;
    next = page.pageInfo.endCursor;
  }
}
