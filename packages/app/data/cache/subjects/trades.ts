import type { Reference } from '@apollo/client';
import { TradeCandidateNegotiationStatus, TradeNegotiationStatus } from '../../types/schema.generated';
import { type Change, root } from '../Change';
import { isSameNode } from '../cursorPagination';
import { dateAndTime, type Target, timeAgo } from '../localFields';
import type { Subject } from '../Subject';

/** Lists of running trades lose the answered one; lists of the answer's kind gain it. */
const answerTrade = (status: TradeCandidateNegotiationStatus) => (change: Change) => {
  const isSame = (node: Target) => isSameNode(change.read<Reference>('tradeNegotiation', node), change.result);
  const isRunning = (list: Record<string, unknown>) => [list.status].flat().includes(TradeCandidateNegotiationStatus.InProgress);
  const isAnswered = (list: Record<string, unknown>) => !isRunning(list) && [list.status].flat().includes(status);
  change.takeOut(root, 'tradeMyCandidates', { isSame, isMeant: isRunning });
  change.putFirst(
    root,
    'tradeMyCandidates',
    { __typename: 'TradeCandidate', tradeNegotiation: change.result },
    { isSame, isMeant: isAnswered },
  );
};

export const trades: Subject = {
  fields: {
    TradeNegotiation: { formattedCreatedAt: timeAgo('createdAt'), formattedExpiredAt: dateAndTime('expiredAt') },
  },
  merges: {
    createTradeComment: (change: Change<{ id?: string }>) =>
      change.putFirst(change.record('TradeNegotiation', change.args.id), 'comments'),
    cancelTradeRequest: (change: Change) =>
      change.takeOut(root, 'tradeNegotiationsMyRequests', {
        isMeant: ({ status }) => [status].flat().includes(TradeNegotiationStatus.InProgress),
      }),
    acceptTradeRequest: answerTrade(TradeCandidateNegotiationStatus.Accepted),
    declineTradeRequest: answerTrade(TradeCandidateNegotiationStatus.Rejected),
  },
};
