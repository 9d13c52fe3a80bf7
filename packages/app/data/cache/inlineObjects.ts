import { type FieldMergeFunction, isReference, type Reference, type StoreObject, type TypePolicies } from '@apollo/client';

/*
 * Objects without an id live inside their owner. Unless they merge, a small selection written over a larger one loses
 * the larger one's fields, and two screens fetch in turns for ever.
 */

/** After a refetch the library hands the stored value over as `existingData` only. */
const storedValue = <Value>(existing: unknown, { existingData }: { existingData: unknown }) =>
  (existing ?? existingData) as Value | null | undefined;

const joinSameKind: FieldMergeFunction<StoreObject | null> = (existing, incoming, options) => {
  if (isReference(incoming)) return incoming;
  const stored = storedValue<StoreObject>(existing, options);
  return stored && incoming && stored.__typename === incoming.__typename ? options.mergeObjects(stored, incoming) : incoming;
};

/** Another picture brings its own sizes, or the new avatar would keep the old thumbnail. */
const joinSamePicture: FieldMergeFunction<StoreObject | null> = (existing, incoming, options) => {
  const stored = storedValue<StoreObject>(existing, options);
  return stored && incoming && stored.uri === incoming.uri ? options.mergeObjects(stored, incoming) : incoming;
};

/** Each post card writes its artist's plans with three fields; the membership screens need them all. */
const joinPlans: FieldMergeFunction<(StoreObject | Reference)[] | null> = (existing, incoming, options) => {
  const stored = storedValue<(StoreObject | Reference)[]>(existing, options) ?? [];
  const idOf = (plan: StoreObject | Reference) => options.readField<string>('planId', plan);
  return (
    incoming?.map((plan) => {
      const known = stored.find((other) => idOf(other) === idOf(plan));
      return known ? options.mergeObjects(known, plan) : plan;
    }) ?? null
  );
};

const endOfList = { __typename: 'PageInfo', hasNextPage: false, endCursor: null };

export const inlineObjectPolicies: TypePolicies = {
  // Whatever a server calls its types; see `addPossibleTypes`.
  Anything: { merge: joinSameKind, fields: { plans: { merge: joinPlans } } },
  ...Object.fromEntries(['Avatar', 'Image', 'Resource'].map((type) => [type, { merge: joinSamePicture }])),
  PageResult: {
    fields: {
      // Also for lists that don't grow: screens count on each edge having its node.
      edges: {
        read: (edges: { node?: Reference | null }[] | null | undefined, { canRead }) => {
          if (!edges) return edges === null ? [] : undefined;
          const isThere = ({ node }: { node?: Reference | null }) => !!node && canRead(node);
          return edges.every(isThere) ? edges : edges.filter(isThere);
        },
      },
      // A server that leaves it out has said all.
      pageInfo: { read: (pageInfo) => (pageInfo === null ? endOfList : pageInfo) },
    },
  },
};
