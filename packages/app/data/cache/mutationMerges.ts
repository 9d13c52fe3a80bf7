import type { FieldMergeFunction, Reference, TypePolicies } from '@apollo/client';
import type { CacheRules } from './CacheRules';
import { Change } from './Change';

/** Lets each mutation's answer change what other screens show. */
export function mutationPolicies(merges: CacheRules['merges'] = {}): TypePolicies {
  const toMerge =
    (merge: (change: Change<never>) => void): FieldMergeFunction<unknown, Reference | null> =>
    (existing, result, options) => {
      // The library also runs this for the record itself, when something inside the record has a merge.
      if (existing) return result;
      if (result) merge(new Change(result, (options.args ?? {}) as never, options.cache, options));
      return undefined;
    };
  return {
    Mutation: { fields: Object.fromEntries(Object.entries(merges).map(([field, merge]) => [field, { merge: toMerge(merge) }])) },
  };
}
