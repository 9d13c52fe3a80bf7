import { TradeCandidateNegotiationStatus, TradeNegotiationStatus } from '../../types/schema.generated';
import { type Change, root } from '../Change';
import { isSameNode } from '../cursorPagination';
import { dateAndTime, type Target, timeAgo } from '../localFields';
import type { Subject } from '../Subject';

/** Picks the lists that hold trades of one status but not those of another. */
const listsOf = (status: string, without: string) => (list: Record<string, unknown>) => {
  const asked = [list.status].flat();
  return asked.includes(status) && !asked.includes(without);
};

/** Lists of running trades lose the answered one; lists of the answer's kind gain it. */
function answerTrade(change: Change, status: TradeCandidateNegotiationStatus) {
  const running = TradeCandidateNegotiationStatus.InProgress;
  const candidate = change.keep({ __typename: 'TradeCandidate', tradeNegotiation: change.result });
  const isSame = (node: Target) => isSameNode(node, candidate);
  change.takeOut(root, 'tradeMyCandidates', { isSame, isMeant: listsOf(running, status) });
  change.putFirst(root, 'tradeMyCandidates', candidate, { isMeant: listsOf(status, running) });
}

export const trades: Subject = {
  fields: {
    TradeNegotiation: { formattedCreatedAt: timeAgo('createdAt'), formattedExpiredAt: dateAndTime('expiredAt') },
  },
  merges: {
    createTradeComment: (change: Change<{ id?: string }>) =>
      change.putFirst(change.record('TradeNegotiation', change.args.id), 'comments'),
    cancelTradeRequest: (change: Change) =>
      change.takeOut(root, 'tradeNegotiationsMyRequests', {
        isMeant: listsOf(TradeNegotiationStatus.InProgress, TradeNegotiationStatus.Dropped),
      }),
    acceptTradeRequest: (change: Change) => {
      answerTrade(change, TradeCandidateNegotiationStatus.Accepted);
      // Any of these may have held the card that was given away.
      change.forget(change.viewer, 'organizationPortfolios');
      for (const field of ['portfolio', 'userCollections', 'ownedUserCollections']) change.forget(root, field);
    },
    declineTradeRequest: (change: Change) => answerTrade(change, TradeCandidateNegotiationStatus.Rejected),
  },
};
