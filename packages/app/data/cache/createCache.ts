import { cacheSizes } from '@apollo/client/utilities';
import { objectTypes } from '../types/typeNames.generated';
import { AccountCache } from './AccountCache';
import { identityPolicies } from './identity';
import { inlineObjectPolicies } from './inlineObjects';
import { localFieldPolicies } from './localFields';
import { mutationPolicies } from './mutationMerges';
import { pagedFieldPolicies } from './pagedFields';
import { recordPolicies } from './recordsById';
import { createClockAndLanguage } from './clockAndLanguage';

// Beyond these the library forgets results, and every row of a long list is new at every change.
cacheSizes['inMemoryCache.executeSelectionSet'] = 500_000;
cacheSizes['inMemoryCache.executeSubSelectedArray'] = 100_000;

export function createCache() {
  const cache = new AccountCache();
  const clockAndLanguage = createClockAndLanguage(cache);
  const subjects = [
    identityPolicies,
    recordPolicies,
    inlineObjectPolicies,
    pagedFieldPolicies,
    localFieldPolicies(clockAndLanguage),
    mutationPolicies,
  ];
  for (const policies of subjects) cache.policies.addTypePolicies(policies);
  // What holds for `Anything` holds for our schema's types, and by the pattern for those of any other name.
  cache.policies.addPossibleTypes({ Anything: ['.+', ...objectTypes] });
  return { cache, clockAndLanguage };
}
