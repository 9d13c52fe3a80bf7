/*
 * Answers a batch of search requests from in-memory filtering of the platform's own indexes.
 * `searchService` merges the fields of each request with its URL-encoded `params`, and `search`
 * then filters, pages and wraps the records. Nothing is ranked: hits keep the order in which the
 * index returns its records.
 */
import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { matchesFilter, type SearchRecord } from './filters.ts';
import { searchIndexes } from './indexes.ts';

interface Query {
  indexName?: string;
  query?: string;
  page?: number;
  hitsPerPage?: number;
  filters?: string;
}

const fold = (text: string) => text.normalize('NFKC').toLowerCase();

function search({ indexName = '', query = '', page = 0, hitsPerPage = 20, filters = '' }: Query, origin: string) {
  // The environment prefix is ignored, so "dev_x" and "prod_x" read the same index "x"; the answer
  // still repeats the full name.
  const index = searchIndexes[indexName.replace(/^(dev|stg|prod)_/, '')];
  if (!index) throw new Error(`Index ${indexName} does not exist`);
  const words = fold(query).split(/\s+/).filter(Boolean);
  const matches = (record: SearchRecord) => {
    const text = fold(index.searchedFields.map((name) => String(record[name] ?? '')).join(' '));
    // Words match anywhere in the text, each perhaps in another field. An empty query has no
    // words, so `every` lets all records through that pass the filter.
    return matchesFilter(record, filters) && words.every((word) => text.includes(word));
  };
  const found = index.read().filter(matches);
  // URLs of the file storage are stored without host.
  const hits = JSON.parse(
    JSON.stringify(found.slice(page * hitsPerPage, (page + 1) * hitsPerPage)).replaceAll('"/storage/', `"${origin}/storage/`),
  );
  return {
    hits,
    nbHits: found.length,
    page,
    nbPages: hitsPerPage ? Math.ceil(found.length / hitsPerPage) : 0,
    hitsPerPage,
    exhaustiveNbHits: true,
    processingTimeMS: 1,
    query,
    params: '',
    index: indexName,
  };
}

/** Stands in for the search service: answers several queries in one request. */
export async function searchService(call: Call) {
  if (!(await applyIntercept(call, 'search'))) return;
  try {
    const { requests = [] } = (await call.json()) as { requests?: (Query & { params?: string })[] };
    const parseQuery = ({ params, ...query }: Query & { params?: string }) => {
      const given = Object.fromEntries(new URLSearchParams(params)) as Record<string, string>;
      const numbers = {
        ...(given.page && { page: Number(given.page) }),
        ...(given.hitsPerPage && { hitsPerPage: Number(given.hitsPerPage) }),
      };
      // Fields beside `params` win over the same fields inside it.
      return { ...given, ...numbers, ...query };
    };
    // One failing query fails the whole batch, since `search` throws before anything is sent.
    call.sendJson({ results: requests.map((request) => search(parseQuery(request), call.origin)) });
  } catch (error) {
    call.sendJson({ message: error instanceof Error ? error.message : String(error), status: 400 }, 400);
  }
}
