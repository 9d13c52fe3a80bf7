import type { FieldFunctionOptions, FieldPolicy, Reference, StoreObject, TypePolicies } from '@apollo/client';
import { isKnownType } from './isKnownType';
import { pagedFields } from './pagedFields';

export interface StoredEdge {
  __typename?: string;
  cursor?: string | null;
  node?: Reference | StoreObject | null;
  /**
   * Prepended by a mutation, or in a list that one has outdated. A first page that ends with such a row replaces the list: the
   * rows after it may have gaps or be outdated.
   */
  isPutAhead?: boolean;
}

interface PageInfo {
  hasPreviousPage?: boolean;
  hasNextPage?: boolean;
  startCursor?: string | null;
  endCursor?: string | null;
}

/** A paged list in the cache: the rows of all pages loaded so far, and the other fields of the page result. */
export interface StoredPage {
  __typename?: string;
  edges?: StoredEdge[] | null;
  pageInfo?: PageInfo;
}

/** Until an answer says where the list ends, there may be more. */
const emptyPage: StoredPage & { pageInfo: PageInfo } = {
  edges: [],
  pageInfo: { hasPreviousPage: false, hasNextPage: true, startCursor: '', endCursor: '' },
};

type Arguments = Record<string, unknown>;

/** A JSON replacer: an object with its members in another order, or with null for an absent one, still means the same list. */
function normalize(key: string, value: unknown): unknown {
  if (value === null) return undefined;
  if (key === '' || typeof value !== 'object' || Array.isArray(value)) return value;
  return Object.fromEntries(Object.entries(value).sort(([a], [b]) => (a < b ? -1 : 1)));
}

function keyOf(keyArgs: readonly string[]) {
  return (args: Arguments | null, { variables }: { variables?: Arguments }) => {
    const valueOf = (name: string) => (name.startsWith('$') ? variables?.[name.slice(1)] : args?.[name]);
    return JSON.stringify(Object.fromEntries(keyArgs.map((name) => [name, valueOf(name)])), normalize);
  };
}

/** Reads the key arguments from a field's name in the cache, such as `posts:{"status":"draft"}`; undefined when it has none. */
export function parseStoreFieldArgs(storeFieldName: string): Arguments | undefined {
  const [, ...rest] = storeFieldName.split(':');
  try {
    return JSON.parse(rest.join(':')) as Arguments;
  } catch {
    return undefined;
  }
}

export const isSameNode = (a: StoredEdge['node'], b: StoredEdge['node']) =>
  a === b || (!!a && !!b && '__ref' in a && '__ref' in b && a.__ref === b.__ref);

interface PaginationOptions {
  /** For lists that may also lose rows further down. If the refetched first page has changed, the rows after it are dropped. */
  dropsRestOnChange?: boolean;
  /** For lists whose rows change places, such as rankings. Each refetched first page drops the rows after it. */
  isReordered?: boolean;
}

/** Field policy that joins the pages of a list. Each set of key arguments ("$": variables of the query) is a list of its own. */
function cursorPagination(
  keyArgs?: readonly string[],
  paginationOptions: PaginationOptions = {},
): FieldPolicy<StoredPage | null | undefined> {
  return {
    keyArgs: keyArgs ? keyOf(keyArgs) : false,
    read: readPages,
    merge: (existing, incoming, options) => mergePage(existing, incoming, options, paginationOptions),
  };
}

/** Types of rows that only link a record to a list, with the field that holds it. Without the record, the row is left out. */
const linkedRecords: Record<string, string> = { CollectionItem: 'item', Feed: 'data', UserCollection: 'collection' };

/** Whether a list can show this node: neither the node nor the record that it links to is deleted or of an unknown type. */
export function isRow(node: StoredEdge['node'], options: Pick<FieldFunctionOptions, 'canRead' | 'readField'>): boolean {
  if (!node || !options.canRead(node)) return false;
  const type = options.readField<string>('__typename', node);
  if (!isKnownType(type)) return false;
  const linked = linkedRecords[type ?? ''];
  const record = linked ? options.readField<Reference | null>(linked, node) : undefined;
  return record === undefined || isRow(record, options);
}

function readPages(stored: Readonly<StoredPage> | null | undefined, options: FieldFunctionOptions) {
  if (!stored?.edges) return stored;
  const edges = stored.edges.filter(({ node }) => isRow(node, options));
  const startCursor = stored.pageInfo?.startCursor || edges.find(({ cursor }) => cursor)?.cursor;
  const endCursor = stored.pageInfo?.endCursor || edges.findLast(({ cursor }) => cursor)?.cursor;
  const isWhole = edges.length === stored.edges.length;
  // The same object when nothing differs: with a new one every row would count as changed.
  if (isWhole && !startCursor === !stored.pageInfo?.startCursor && !endCursor === !stored.pageInfo?.endCursor) return stored;
  return { ...stored, edges: isWhole ? stored.edges : edges, pageInfo: { ...stored.pageInfo, startCursor, endCursor } };
}

function mergePage(
  existing: Readonly<StoredPage> | null | undefined,
  incoming: Readonly<StoredPage> | null | undefined,
  { args, readField, canRead }: FieldFunctionOptions,
  paginationOptions: PaginationOptions,
): StoredPage | null | undefined {
  if (!incoming) return existing ?? null;
  const stored = existing ?? emptyPage;
  const storedEdges = stored.edges ?? [];
  const cursor = (args?.pageInput as { cursor?: string | null } | null | undefined)?.cursor;
  const page = withCursors(incoming, readField, cursor);

  if (!cursor && incoming.edges) {
    return { ...stored, ...incoming, ...mergeFirstPage(page, stored, { args, canRead }, paginationOptions) };
  }

  const position = cursor ? storedEdges.findIndex((edge) => edge.cursor === cursor) : -1;
  // The list has been replaced since this page was requested. Its rows are loaded again while scrolling.
  if (cursor && position < 0 && cursor !== stored.pageInfo?.endCursor) return existing;
  const prefix = position < 0 ? storedEdges : storedEdges.slice(0, position + 1);
  return {
    ...stored,
    ...incoming,
    // A row that has moved down since may end one page and begin the next.
    edges: [...prefix, ...page.edges.filter(({ node }) => !prefix.some((edge) => isSameNode(edge.node, node)))],
    pageInfo: mergePageInfo(stored.pageInfo, page.pageInfo, prefix.length === 0),
  };
}

/**
 * Merges a refetched first page into the list. The rows after it stay if the page still has every row that was above them, so
 * that Back finds the list as long as it was. Otherwise a row was removed or has moved down: then the page replaces the list, and
 * the rest is loaded again while scrolling.
 */
function mergeFirstPage(
  page: { edges: StoredEdge[]; pageInfo?: PageInfo },
  stored: Readonly<StoredPage>,
  { args, canRead }: Pick<FieldFunctionOptions, 'args' | 'canRead'>,
  { dropsRestOnChange, isReordered }: PaginationOptions,
): Pick<StoredPage, 'edges' | 'pageInfo'> {
  const edges = stored.edges ?? [];
  const isInPage = ({ node }: StoredEdge) => page.edges.some((edge) => isSameNode(edge.node, node));
  const exists = ({ node }: StoredEdge) => !!node && canRead(node);
  const last = page.edges.at(-1)?.node;
  const position = edges.findIndex(({ node, isPutAhead }) => last && !isPutAhead && isSameNode(node, last));
  const remaining = edges.filter(exists);
  const hasChanged = page.edges.some(({ node }, index) => !isSameNode(node, remaining[index]?.node));
  const hasAllAbove =
    position >= 0 &&
    !isReordered &&
    !(dropsRestOnChange && hasChanged) &&
    edges
      .slice(0, position + 1)
      .filter(exists)
      .every(isInPage);

  // When a page without page info replaces the list, the old end cursor is no longer valid.
  const pageInfo = page.pageInfo || hasAllAbove ? mergePageInfo(stored.pageInfo, page.pageInfo, true) : emptyPage.pageInfo;
  const below = edges.slice(position + 1).filter((edge) => !isInPage(edge));
  // A list that isn't paged is replaced by the last answer.
  const isWhole = page.pageInfo ? !page.pageInfo.hasNextPage : !stored.pageInfo?.endCursor;
  if (!hasAllAbove || isWhole || below.length === 0) return { edges: page.edges, pageInfo };

  const endCursor = below.findLast(({ cursor }) => cursor)?.cursor || pageInfo.endCursor;
  // Fetch more even if the list was loaded to its end: rows may have been added there. But not after a query without `pageInput`,
  // such as the home's: on the way back to it, the list that is being left would fetch them.
  const canFetchMore = args !== null && 'pageInput' in args;
  const hasNextPage = page.pageInfo && canFetchMore ? !!endCursor : stored.pageInfo?.hasNextPage;
  return { edges: [...page.edges, ...below], pageInfo: { ...pageInfo, endCursor, hasNextPage } };
}

/**
 * Fills in missing cursors: those of the first and last edge from the page info, and the other way round. A page without an end
 * cursor, or with the cursor that it was requested with, is the last one: otherwise the same rows would be loaded forever.
 */
function withCursors(
  { edges, pageInfo }: Readonly<StoredPage>,
  readField: FieldFunctionOptions['readField'],
  requestCursor: string | null | undefined,
) {
  const copies = (edges ?? [])
    .filter(Boolean)
    .map((edge) =>
      '__ref' in edge ? { ...edge, cursor: readField<string>('cursor', edge as unknown as Reference) } : { ...edge },
    );
  if (!pageInfo) return { edges: copies };
  const first = copies[0];
  const last = copies.at(-1);
  if (first && pageInfo.startCursor) first.cursor = pageInfo.startCursor;
  if (last && pageInfo.endCursor) last.cursor = pageInfo.endCursor;
  const endCursor = pageInfo.endCursor || (last?.cursor ?? pageInfo.endCursor);
  return {
    edges: copies,
    pageInfo: {
      ...pageInfo,
      startCursor: pageInfo.startCursor || (first?.cursor ?? pageInfo.startCursor),
      endCursor,
      hasNextPage: pageInfo.hasNextPage && !!endCursor && endCursor !== requestCursor,
    },
  };
}

function mergePageInfo(stored: PageInfo = {}, incoming: PageInfo | undefined, isFirstPage: boolean): PageInfo {
  if (!incoming) return stored;
  const { hasPreviousPage, startCursor, ...rest } = incoming;
  const defined = Object.entries({ ...rest, ...(isFirstPage ? { hasPreviousPage, startCursor } : {}) }).filter(
    ([, value]) => value !== undefined,
  );
  return { hasPreviousPage, startCursor, ...stored, ...Object.fromEntries(defined) };
}

/** Lists of items that users own. After a trade the new card comes first, while the one given away may have been anywhere. */
const tradedLists = ['organizationPortfolios'];

const rankings = ['RankingPeriod.rankings'];

export const pagedFieldPolicies: TypePolicies = Object.fromEntries(
  Object.entries(pagedFields).map(([type, fields]) => [
    type,
    {
      fields: Object.fromEntries(
        Object.entries(fields).map(([field, keyArgs]) => [
          field,
          cursorPagination(keyArgs.length ? keyArgs : undefined, {
            dropsRestOnChange: tradedLists.includes(field),
            isReordered: rankings.includes(`${type}.${field}`),
          }),
        ]),
      ),
    },
  ]),
);
