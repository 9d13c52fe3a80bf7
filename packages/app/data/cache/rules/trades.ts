import { TradeCandidateNegotiationStatus, TradeNegotiationStatus } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import { type Change, root } from '../Change';
import { isSameNode } from '../cursorPagination';
import { type CacheRecord, dateAndTime, timeAgo } from '../localFields';

/** Picks the lists that hold trades of one status but not those of another. */
const listsOf = (status: string, without: string) => (list: Record<string, unknown>) => {
  const statuses = [list.status].flat();
  return statuses.includes(status) && !statuses.includes(without);
};

/** Moves an answered trade from the lists of running trades to those of its new status. */
function answerTrade(change: Change, status: TradeCandidateNegotiationStatus) {
  const running = TradeCandidateNegotiationStatus.InProgress;
  const candidate = change.write({ __typename: 'TradeCandidate', tradeNegotiation: change.result });
  const isSame = (node: CacheRecord) => isSameNode(node, candidate);
  change.removeRow(root, 'tradeMyCandidates', { isSame, where: listsOf(running, status) });
  change.prepend(root, 'tradeMyCandidates', candidate, { where: listsOf(status, running) });
}

export const trades: CacheRules = {
  fields: {
    TradeNegotiation: { formattedCreatedAt: timeAgo('createdAt'), formattedExpiredAt: dateAndTime('expiredAt') },
  },
  merges: {
    createTradeComment: (change: Change<{ id?: string }>) =>
      change.prepend(change.record('TradeNegotiation', change.args.id), 'comments'),
    cancelTradeRequest: (change: Change) =>
      change.removeRow(root, 'tradeNegotiationsMyRequests', {
        where: listsOf(TradeNegotiationStatus.InProgress, TradeNegotiationStatus.Dropped),
      }),
    acceptTradeRequest: (change: Change) => {
      answerTrade(change, TradeCandidateNegotiationStatus.Accepted);
      // Any of these may have held the card that was given away.
      change.evictField(change.viewer, 'organizationPortfolios');
      for (const field of ['portfolio', 'userCollections', 'ownedUserCollections']) change.evictField(root, field);
    },
    declineTradeRequest: (change: Change) => answerTrade(change, TradeCandidateNegotiationStatus.Rejected),
  },
};
