import { type FieldMergeFunction, isReference, type StoreObject, type TypePolicies } from '@apollo/client';
import { isRow, type StoredEdge } from './cursorPagination';

/*
 * Merge policies for objects without an id, which Apollo stores inside their parent. Without merging, a smaller selection would
 * replace a larger one, and two screens would refetch in turns forever.
 */

/** After a refetch, Apollo passes the stored value as `existingData` only. */
export const storedValue = <Value>(existing: unknown, { existingData }: { existingData: unknown }) =>
  (existing ?? existingData) as Value | null | undefined;

const mergeSameType: FieldMergeFunction<StoreObject | null> = (existing, incoming, options) => {
  if (isReference(incoming)) return incoming;
  const stored = storedValue<StoreObject>(existing, options);
  return stored && incoming && stored.__typename === incoming.__typename ? options.mergeObjects(stored, incoming) : incoming;
};

const endOfList = { __typename: 'PageInfo', hasNextPage: false, endCursor: null };

export const inlineObjectPolicies: TypePolicies = {
  // Holds for every type; see `addPossibleTypes`.
  Anything: { merge: mergeSameType },
  // The cursors of an earlier answer point to other rows by now.
  PageInfo: { merge: false },
  PageResult: {
    fields: {
      // Also for lists without paging: screens rely on each edge having its node.
      edges: {
        read: (edges: readonly StoredEdge[] | null | undefined, options) => {
          if (!edges) return edges === null ? [] : undefined;
          const exists = ({ node }: StoredEdge) => isRow(node, options);
          return edges.every(exists) ? edges : edges.filter(exists);
        },
      },
      // Page info that is null means that the whole list has loaded.
      pageInfo: { read: (pageInfo) => (pageInfo === null ? endOfList : pageInfo) },
    },
  },
};
