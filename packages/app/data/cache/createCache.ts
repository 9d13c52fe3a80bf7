/*
 * Builds the Apollo cache from general policies and the rules of each subject. Loading the module
 * raises Apollo's result limits, which hold for the caches made afterwards. Each call of
 * `createCache` then returns a new, empty cache: the general policies go in first, and each
 * subject adds its computed fields, mutation updates and other policies on top. The clock isn't
 * started here.
 */
import { cacheSizes } from '@apollo/client/utilities';
import { objectTypes } from '../types/typeNames.generated';
import type { CacheRules } from './CacheRules';
import { cacheKeyPolicies } from './cacheKeys';
import { cacheRedirectPolicies } from './cacheRedirects';
import { pagedFieldPolicies } from './cursorPagination';
import { inlineObjectPolicies } from './inlineObjects';
import { localFieldPolicies } from './localFields';
import { mutationPolicies } from './mutationMerges';
import { accounts } from './rules/accounts';
import { campaigns } from './rules/campaigns';
import { collections } from './rules/collections';
import { comments } from './rules/comments';
import { gachas } from './rules/gachas';
import { items } from './rules/items';
import { liveStreams } from './rules/liveStreams';
import { loginBonus } from './rules/loginBonus';
import { memberships } from './rules/memberships';
import { missions } from './rules/missions';
import { money } from './rules/money';
import { notifications } from './rules/notifications';
import { pictures } from './rules/pictures';
import { posts } from './rules/posts';
import { revenue } from './rules/revenue';
import { threads } from './rules/threads';
import { trades } from './rules/trades';
import { ServerCache } from './ServerCache';

// Apollo's default limits are too low: beyond them it drops cached results, and each change renders every row of a long list.
cacheSizes['inMemoryCache.executeSelectionSet'] = 500_000;
cacheSizes['inMemoryCache.executeSubSelectedArray'] = 100_000;

/**
 * Exported so that the test can compare the computed fields with the declared ones. A subject
 * missing here has no effect on the cache.
 */
export const cacheRules: CacheRules[] = [
  accounts,
  campaigns,
  collections,
  comments,
  gachas,
  items,
  liveStreams,
  loginBonus,
  memberships,
  missions,
  money,
  notifications,
  pictures,
  posts,
  revenue,
  threads,
  trades,
];

export function createCache() {
  const cache = new ServerCache();
  const { policies } = cache;
  for (const general of [cacheKeyPolicies, cacheRedirectPolicies, inlineObjectPolicies, pagedFieldPolicies])
    policies.addTypePolicies(general);
  for (const rules of cacheRules) {
    policies.addTypePolicies(localFieldPolicies(rules.fields));
    policies.addTypePolicies(mutationPolicies(rules.merges));
    // Policies for the same type add up field by field. Where two set the same function of one
    // field, the later wins, so these override the subject's computed fields and the general
    // policies.
    policies.addTypePolicies(rules.policies ?? {});
  }
  // The policies of `Anything` hold for all types: those of our schema by name, any others by the pattern.
  policies.addPossibleTypes({ Anything: ['.+', ...objectTypes] });
  return cache;
}
