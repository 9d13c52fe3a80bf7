import type { FieldMergeFunction, Reference, TypePolicies } from '@apollo/client';
import type { CacheRules } from './CacheRules';
import { Change } from './Change';

/** Merge functions of the `Mutation` fields: an answer written to the cache also updates other records and lists. */
export function mutationPolicies(merges: CacheRules['merges'] = {}): TypePolicies {
  const toMerge =
    (merge: (change: Change<never>) => void): FieldMergeFunction<unknown, Reference | null> =>
    (existing, result, options) => {
      // Apollo also runs this for the record itself, when something inside the record has a merge function.
      if (existing) return result;
      if (result) merge(new Change(result, (options.args ?? {}) as never, options.cache, options));
      return undefined;
    };
  return {
    Mutation: { fields: Object.fromEntries(Object.entries(merges).map(([field, merge]) => [field, { merge: toMerge(merge) }])) },
  };
}
