/*
 * Answers the GraphQL queries and mutations for trades in which two fans exchange one copy each.
 * The resolvers check the viewer, the copies and the text, and leave changes of state to the
 * functions of `world/trades.ts`. A new request has both copies read by `readSide`; every later
 * mutation passes `requireOpenTrade` first. The candidate in the schema has no record of its own
 * here but is derived from the trade's `wanted` side. Messages are kept as comments on the trade.
 */
import { addComment, commentsOn, subjectOf } from '../world/comments.ts';
import { holdingsOf, items, type Serial, serials, serialsOf } from '../world/items.ts';
import { notify } from '../world/notifications.ts';
import { hasBlocked, users } from '../world/people.ts';
import { purseOf } from '../world/purse.ts';
import {
  type CandidateStatus,
  completeTrade,
  endTrade,
  isBound,
  isKeptFromTrades,
  isOpen,
  isTradable,
  openTrade,
  type Trade,
  type TradeSide,
  type TradeStatus,
  tradeCost,
  trades,
} from '../world/trades.ts';
import { readContent } from './comments.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { formatSerialNumber, lastObtainedAt, userItem } from './items.ts';
import { type PageInput, page } from './page.ts';
import { pointsTooFew } from './points.ts';
import { notAllowed, notFound, Refusal } from './refusal.ts';

interface CopyInput {
  itemId: string;
  serialId: string;
}

interface MessageInput {
  content: string;
}

/**
 * Shared by accepting, declining and cancelling. Accepting reads only `acceptComment`, declining
 * only `declineComment`, and cancelling neither.
 */
interface AnswerInput {
  id: string;
  tradeCandidateId: string;
  acceptComment?: MessageInput | null;
  declineComment?: MessageInput | null;
}

/**
 * Both lists must hold exactly one copy, and `requestItemId` must repeat the item of the wanted
 * one; anything else is answered with not found.
 */
interface TradeRequestInput {
  candidateItems: CopyInput[];
  candidateUserId: string;
  providableItems: CopyInput[];
  requestComment?: MessageInput | null;
  requestItemId: string;
  requestedByUserId: string;
}

/**
 * A missing or null filter lets everything through, but an empty `status` list matches no trade.
 */
interface ListArguments<Status> {
  artistId?: string | null;
  status?: Status[] | null;
  pageInput?: PageInput;
}

/**
 * Applies to the message of a request, which therefore can't be left out.
 */
const minLength = 10;
/**
 * Applies to messages written while the trade is open.
 */
const maxLength = 200;

/**
 * Names the copy only if it is protected, for example by title and `#2`. A missing copy, or one
 * barred for another reason, gets the general text.
 */
function notTradable(copy?: Serial) {
  const name = copy?.isProtected && `${items.get(copy.itemId)?.title} ${formatSerialNumber(copy.serialNumber)}`;
  return new Refusal(
    name
      ? { ja: `「${name}」は別のトレードで提供中です。`, en: `"${name}" is being offered in another trade.` }
      : { ja: 'このアイテムは現在トレードできません。', en: 'This item cannot be traded at the moment.' },
    { errorCode: 'ITEM_NOT_TRADABLE' },
  );
}

const tradeOver = () =>
  new Refusal({ ja: 'このトレードはすでに終了しています。', en: 'This trade is already over.' }, { errorCode: 'TRADE_CLOSED' });

const withYourself = () =>
  new Refusal(
    { ja: '自分とはトレードできません。', en: 'You cannot trade with yourself.' },
    { errorCode: 'TRADE_WITH_YOURSELF' },
  );

/**
 * Trade `t1` has the candidate `t1-candidate`. Clients send this id back with their answer, so
 * queries and `requireTradeRequest` must build it alike.
 */
const candidateId = ({ id }: Trade) => `${id}-candidate`;

/**
 * A trade counts towards the artist of the wanted item; the offered item's artist plays no part.
 */
const artistOf = ({ wanted }: Trade) => items.get(wanted.itemId)?.artistId;

const newest = ({ createdAt }: Trade) => createdAt;

/**
 * Takes the number from the trade's own record, so it stays right after the copy has changed
 * hands.
 */
const tradedItems = ({ itemId, serialNumber }: TradeSide) => [
  { itemId, item: items.get(itemId), itemSerial: { formattedSerialNumber: formatSerialNumber(serialNumber) } },
];

/**
 * Counted at the time of the query, so unlike the number in `tradedItems` it changes as the fan
 * gains or loses copies.
 */
const ownedCounts = ({ userId, itemId }: TradeSide) => [{ itemId, ownedCount: serialsOf(userId, itemId).length }];

/** The copy that one side of a request gives away; refuses more than one, and copies that can't be traded. */
function readSide(userId: string, copies: CopyInput[]): TradeSide {
  const [copy, ...more] = copies;
  const serial = serials.get(copy?.serialId);
  // An unknown serial, a wrong item, another owner, an empty list and a second copy all get the
  // same answer, so the caller doesn't learn which it was.
  if (more.length || !serial || serial.itemId !== copy?.itemId || serial.ownerId !== userId) throw notFound();
  // Comes after the check of the owner, so the state of a copy is told only if it belongs to the
  // fan named.
  if (!isTradable(serial)) throw notTradable(serial);
  return { userId, itemId: serial.itemId, serialId: serial.id, serialNumber: serial.serialNumber };
}

/** Finds an open trade, and refuses viewers who aren't on one of the given sides. */
function requireOpenTrade(id: string, context: Context, ...sides: ('offered' | 'wanted')[]) {
  const userId = viewerId(context);
  const trade = trades.get(id);
  if (!trade) throw notFound();
  // Comes before the check for openness: outsiders are refused in the same way whether the trade
  // is open or over, and only its own sides learn that it is closed.
  if (!sides.some((side) => trade[side].userId === userId)) throw notAllowed();
  if (!isOpen(trade)) throw tradeOver();
  return trade;
}

function requireTradeRequest({ id, tradeCandidateId }: AnswerInput, context: Context, side: 'offered' | 'wanted') {
  const trade = requireOpenTrade(id, context, side);
  // An answer must name the candidate as well as the trade; a mismatch is treated like an unknown
  // trade.
  if (tradeCandidateId !== candidateId(trade)) throw notFound();
  return trade;
}

/** Adds a message to a trade, unless it is empty. */
function addMessage({ id }: Trade, authorId: string, message: MessageInput | null | undefined) {
  // Null, a missing message and mere blanks all end up falsy, and nothing is added.
  const content = message?.content.trim();
  return content && addComment({ subject: subjectOf('TradeNegotiation', id), authorId, content });
}

/** Notifies the other side of what this one did, or of a message, unless its writer is blocked there. */
function notifyOtherSide({ id, offered, wanted }: Trade, authorId: string, event: string, message?: string) {
  const userId = authorId === offered.userId ? wanted.userId : offered.userId;
  // Only events that carry a message are held back by a block. A caller without one, such as a new
  // request, has to check for the block itself.
  if (message && hasBlocked(userId, authorId)) return;
  const title = `${users.get(authorId)?.displayName ?? ''}さん${event}`;
  notify(userId, { title, body: message ?? items.get(wanted.itemId)?.title ?? '', link: `/myTrade/${id}` });
}

export const tradeResolvers: Resolvers = {
  Query: {
    // Open to guests too, and an unknown id gives null. What the fans wrote is held back by the
    // `comments` resolver.
    tradeNegotiation: (_: unknown, { id }: { id: string }) => trades.get(id),
    artistTradeNegotiations: (_: unknown, { artistId, pageInput }: { artistId: string; pageInput?: PageInput }) =>
      page(
        trades.where((trade) => artistOf(trade) === artistId),
        pageInput,
        { by: newest },
      ),
    // Lists what the viewer asked for. For a guest the id is undefined, which equals no fan's id,
    // so the list is empty.
    tradeNegotiationsMyRequests: (_: unknown, { artistId, status, pageInput }: ListArguments<TradeStatus>, { account }) =>
      page(
        trades.where(
          (trade) =>
            trade.offered.userId === account?.id &&
            (!artistId || artistOf(trade) === artistId) &&
            (!status || status.includes(trade.status)),
        ),
        pageInput,
        { by: newest },
      ),
    tradeMyCandidates(_: unknown, { artistId, status, pageInput }: ListArguments<CandidateStatus>, { account }) {
      const asked = trades.where(
        (trade) =>
          trade.wanted.userId === account?.id &&
          (!artistId || artistOf(trade) === artistId) &&
          (!status || status.includes(trade.candidateStatus)),
      );
      // Pages through the trades first and wraps only the resulting nodes, so cursors and order
      // come from the trades themselves.
      const { edges, pageInfo } = page(asked, pageInput, { by: newest });
      // `__typename` tells GraphQL which concrete type the node has, as queries select it with
      // `... on TradeCandidate`.
      const toCandidate = (trade: Trade) => ({ __typename: 'TradeCandidate', id: candidateId(trade), tradeNegotiation: trade });
      return { edges: edges.map(({ cursor, node }) => ({ cursor, node: toCandidate(node) })), pageInfo };
    },
    userTradableUserItems(_: unknown, { pageInput }: { pageInput?: PageInput }, { account }) {
      const userId = account?.id ?? '';
      // Makes one row for each item, not for each copy. One tradable copy is enough, but the date
      // is taken from all copies held.
      const rows = holdingsOf(userId)
        .filter(([, copies]) => copies.some(isTradable))
        .map(([itemId, copies]) => ({ id: itemId, at: lastObtainedAt(copies) }));
      const { edges, pageInfo } = page(rows, pageInput, { by: ({ at }) => at });
      return { edges: edges.map(({ cursor, node }) => ({ cursor, node: userItem(userId, node.id) })), pageInfo };
    },
  },

  TradeNegotiation: {
    request: ({ id, offered }: Trade) => ({
      id,
      requestedByUser: users.get(offered.userId),
      providableItems: tradedItems(offered),
      providableItemsOwnedCount: ownedCounts(offered),
    }),
    candidates: (trade: Trade) => [
      {
        id: candidateId(trade),
        user: users.get(trade.wanted.userId),
        candidateItems: tradedItems(trade.wanted),
        candidateItemsOwnedCount: ownedCounts(trade.wanted),
      },
    ],
    /** Guests see that two fans trade, not what they say to each other. */
    comments: ({ id }: Trade, { pageInput }: { pageInput?: PageInput }, { account }) =>
      page(account ? commentsOn(subjectOf('TradeNegotiation', id)) : [], pageInput, { by: ({ createdAt }) => createdAt }),
  },

  Mutation: {
    createTradeRequest(_: unknown, { inputs }: { inputs: TradeRequestInput }, context) {
      const userId = viewerId(context);
      // The client names the requester, but only the signed-in fan is accepted there.
      if (inputs.requestedByUserId !== userId) throw notAllowed();
      if (inputs.candidateUserId === userId) throw withYourself();
      const offered = readSide(userId, inputs.providableItems);
      const wanted = readSide(inputs.candidateUserId, inputs.candidateItems);
      if (inputs.requestItemId !== wanted.itemId) throw notFound();
      // A missing message becomes an empty text and fails the minimum length of 10.
      const content = readContent(inputs.requestComment?.content ?? '', { min: minLength });
      // The last check before the trade opens. Having exactly the cost is enough, and a refusal up
      // to here leaves neither a trade nor a charge behind.
      if (purseOf(userId).points < tradeCost()) throw pointsTooFew();
      const trade = openTrade(offered, wanted);
      addMessage(trade, userId, { content });
      // The block is checked here because no message is passed on, and `notifyOtherSide` looks at
      // blocks only if there is one.
      if (!hasBlocked(wanted.userId, userId)) notifyOtherSide(trade, userId, 'からトレードの申請が届きました');
      return trade;
    },

    acceptTradeRequest(_: unknown, { inputs }: { inputs: AnswerInput }, context) {
      const trade = requireTradeRequest(inputs, context, 'wanted');
      const { offered, wanted } = trade;
      // Both copies are looked up again, since they may have been protected or used after the
      // request was made.
      const wantedCopy = serials.get(wanted.serialId);
      // The offered copy is promised to this very trade.
      const offeredCopy = serials.get(offered.serialId);
      // `isTradable` can't be asked about the offered copy, because being promised to this trade
      // makes it untradable. Its other obstacles are checked one by one instead.
      const isFree = offeredCopy && !isBound(offeredCopy) && !isKeptFromTrades(offered.userId, offered.itemId);
      if (!wantedCopy || !isTradable(wantedCopy) || !isFree) throw notTradable(wantedCopy);
      addMessage(trade, wanted.userId, inputs.acceptComment);
      notifyOtherSide(trade, wanted.userId, 'とのトレードが成立しました');
      return completeTrade(trade);
    },

    declineTradeRequest(_: unknown, { inputs }: { inputs: AnswerInput }, context) {
      // The copies aren't checked here, so a trade can be declined even when it could no longer be
      // accepted.
      const trade = requireTradeRequest(inputs, context, 'wanted');
      addMessage(trade, trade.wanted.userId, inputs.declineComment);
      notifyOtherSide(trade, trade.wanted.userId, 'とのトレードは不成立となりました');
      // The first status is the trade's, the second the one by which the asked fan filters their
      // list.
      return endTrade(trade, 'broken_off', 'rejected');
    },

    cancelTradeRequest: (_: unknown, { inputs }: { inputs: AnswerInput }, context) =>
      endTrade(requireTradeRequest(inputs, context, 'offered'), 'dropped', 'dropped'),

    createTradeComment(_: unknown, { id, inputs }: { id: string; inputs: MessageInput }, context) {
      const trade = requireOpenTrade(id, context, 'offered', 'wanted');
      const userId = viewerId(context);
      // Read before anything is sent, so a refused text notifies nobody.
      const content = readContent(inputs.content, { max: maxLength });
      // Passing the content makes the block count: a blocked writer's message is still stored in
      // the trade, but not announced.
      notifyOtherSide(trade, userId, 'からトレードのメッセージが届きました', content);
      return addComment({ subject: subjectOf('TradeNegotiation', id), authorId: userId, content });
    },
  },
};
