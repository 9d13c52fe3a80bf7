import { cacheSizes } from '@apollo/client/utilities';
import { objectTypes } from '../types/typeNames.generated';
import { pagedFieldPolicies } from './cursorPagination';
import { identityPolicies } from './identity';
import { inlineObjectPolicies } from './inlineObjects';
import { localFieldPolicies } from './localFields';
import { mutationPolicies } from './mutationMerges';
import { recordPolicies } from './recordsById';
import { ServerCache } from './ServerCache';
import type { Subject } from './Subject';
import { accounts } from './subjects/accounts';
import { campaigns } from './subjects/campaigns';
import { collections } from './subjects/collections';
import { comments } from './subjects/comments';
import { gachas } from './subjects/gachas';
import { items } from './subjects/items';
import { liveStreams } from './subjects/liveStreams';
import { loginBonus } from './subjects/loginBonus';
import { memberships } from './subjects/memberships';
import { missions } from './subjects/missions';
import { money } from './subjects/money';
import { notifications } from './subjects/notifications';
import { pictures } from './subjects/pictures';
import { posts } from './subjects/posts';
import { revenue } from './subjects/revenue';
import { threads } from './subjects/threads';
import { trades } from './subjects/trades';

// The default limits are too low: beyond them the cache forgets results, and each change would redraw every row of a long list.
cacheSizes['inMemoryCache.executeSelectionSet'] = 500_000;
cacheSizes['inMemoryCache.executeSubSelectedArray'] = 100_000;

export const subjects: Subject[] = [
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
  for (const general of [identityPolicies, recordPolicies, inlineObjectPolicies, pagedFieldPolicies])
    policies.addTypePolicies(general);
  for (const subject of subjects) {
    policies.addTypePolicies(localFieldPolicies(subject.fields));
    policies.addTypePolicies(mutationPolicies(subject.merges));
    policies.addTypePolicies(subject.policies ?? {});
  }
  // The policies of `Anything` hold for all types: those of our schema by name, any others by the pattern.
  policies.addPossibleTypes({ Anything: ['.+', ...objectTypes] });
  return cache;
}
