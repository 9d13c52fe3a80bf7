import { type FieldMergeFunction, isReference, type StoreObject, type TypePolicies } from '@apollo/client';
import { isRow, type StoredEdge } from './cursorPagination';

/*
 * Objects without an id live inside their owner. Unless they merge, a small selection written over a larger one loses
 * the larger one's fields, and two screens fetch in turns for ever.
 */

/** After a refetch the library hands the stored value over as `existingData` only. */
export const storedValue = <Value>(existing: unknown, { existingData }: { existingData: unknown }) =>
  (existing ?? existingData) as Value | null | undefined;

const joinSameKind: FieldMergeFunction<StoreObject | null> = (existing, incoming, options) => {
  if (isReference(incoming)) return incoming;
  const stored = storedValue<StoreObject>(existing, options);
  return stored && incoming && stored.__typename === incoming.__typename ? options.mergeObjects(stored, incoming) : incoming;
};

const endOfList = { __typename: 'PageInfo', hasNextPage: false, endCursor: null };

export const inlineObjectPolicies: TypePolicies = {
  // Holds for every type; see `addPossibleTypes`.
  Anything: { merge: joinSameKind },
  // A cursor of an earlier answer stands at another row by now.
  PageInfo: { merge: false },
  PageResult: {
    fields: {
      // Also for lists that don't grow: screens count on each edge having its node.
      edges: {
        read: (edges: readonly StoredEdge[] | null | undefined, options) => {
          if (!edges) return edges === null ? [] : undefined;
          const isThere = ({ node }: StoredEdge) => isRow(node, options);
          return edges.every(isThere) ? edges : edges.filter(isThere);
        },
      },
      // Page info that is null means that the whole list has come.
      pageInfo: { read: (pageInfo) => (pageInfo === null ? endOfList : pageInfo) },
    },
  },
};
