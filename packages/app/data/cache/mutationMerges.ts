import type { Reference, StoreObject, TypePolicies } from '@apollo/client';
import {
  ArtistThreadChannelCategoryFilter,
  ArtistThreadChannelOrderBy,
  BonusType,
  ThreadChannelStatus,
  TradeCandidateNegotiationStatus,
  TradeNegotiationStatus,
} from '../types/schema.generated';
import { Change, root, type Target } from './Change';
import { isSameNode, type StoredPage } from './cursorPagination';

type Rule = (change: Change<never>) => void;

interface CommentArguments {
  id?: string;
  commentId?: string;
  inputs?: { replyToId?: string | null };
}

/** Whether a list without this filter, or with this value of it, shows a record. */
const shows = (filter: unknown, value: unknown) => filter === undefined || ([filter] as unknown[]).flat().includes(value);

function buyTickets(change: Change<{ inputs?: { point?: number | null } }>) {
  change.spend(change.args.inputs?.point);
  const count = change.read<number>('count') ?? 0;
  change.update<Target>(change.viewer, 'gachaTicket', (held) => ({
    __typename: 'UserGachaTicket',
    available: (change.read<number>('available', held) ?? 0) + count,
  }));
}

function setChargedBalance(change: Change) {
  const balance = change.read<number>('prepaidPointBalance');
  if (typeof balance === 'number') change.setBalance(() => balance);
}

function join(change: Change) {
  change.update<Reference[]>(change.read<Reference>('user'), 'organizationPatrons', (patrons) => [
    change.result,
    ...(patrons ?? []).filter((patron) => !isSameNode(patron, change.result)),
  ]);
}

function addReply(change: Change<CommentArguments>) {
  const parent = change.record('Comment', change.args.inputs?.replyToId);
  change.count(parent, 'replyCount', 1);
  change.putFirst(parent, 'replies');
  return parent !== undefined;
}

function takeReplyOut(change: Change) {
  const parent = change.read<Reference>('parentComment');
  if (!parent) return false;
  change.takeOut(parent, 'replies');
  change.count(parent, 'replyCount', -1);
  return true;
}

const addCommentOn =
  (type: string): Rule =>
  (change: Change<CommentArguments>) => {
    if (addReply(change)) return;
    const owner = change.record(type, change.args.id);
    change.putFirst(owner, 'comments');
    change.count(owner, 'commentCount', 1);
  };

const removeCommentFrom =
  (type: string): Rule =>
  (change: Change<CommentArguments>) => {
    if (takeReplyOut(change)) return;
    const owner = change.record(type, change.args.id);
    change.takeOut(owner, 'comments');
    change.count(owner, 'commentCount', -1);
    change.remove(change.record('Comment', change.args.commentId));
  };

function addThreadComment(change: Change<CommentArguments>) {
  const thread = change.record('ArtistThreadChannel', change.args.id);
  const createdAt = change.read<number>('createdAt');
  // Whoever writes has read all before it.
  if (createdAt) change.update(change.read<Reference>('userUnread', thread), 'lastReadAt', () => createdAt + 1);
  if (addReply(change)) return;

  change.putFirst(thread, 'comments');
  change.count(thread, 'commentCount', 1);
  change.update(thread, 'latestComment', () => change.result);
  const commenter = change.read<Reference>('commenter');
  if (!commenter) return;
  change.update<Reference[]>(thread, 'commentUsers', (users) =>
    users?.some((user) => isSameNode(user, commenter)) ? users : [...(users ?? []), commenter],
  );
}

function removeThreadComment(change: Change<CommentArguments>) {
  if (takeReplyOut(change)) return;
  const thread = change.record('ArtistThreadChannel', change.args.id);
  // As it was before: who else is there, and who comes next, shows only with the comment still in it.
  const comments = (change.read<StoredPage>('comments', thread)?.edges ?? []).map(({ node }) => node);
  const commenter = change.read<Reference>('commenter');
  const hasAnother = comments.some(
    (comment) => !isSameNode(comment, change.result) && isSameNode(change.read<Reference>('commenter', comment), commenter),
  );

  change.takeOut(thread, 'comments');
  change.count(thread, 'commentCount', -1);
  change.update<Reference>(thread, 'latestComment', (latest) =>
    isSameNode(latest, change.result) ? (comments.find((comment) => !isSameNode(comment, change.result)) ?? null) : latest,
  );
  if (!hasAnother)
    change.update<Reference[]>(thread, 'commentUsers', (users) => users?.filter((user) => !isSameNode(user, commenter)) ?? null);
  change.remove(change.record('Comment', change.args.commentId));
}

/** Lists of running trades lose the answered one; lists of the answer's kind gain it. */
const answerTrade =
  (status: TradeCandidateNegotiationStatus): Rule =>
  (change: Change) => {
    const isSame = (node: Target) => isSameNode(change.read<Reference>('tradeNegotiation', node), change.result);
    const isRunning = (list: Record<string, unknown>) =>
      [list.status].flat().includes(TradeCandidateNegotiationStatus.InProgress);
    const isAnswered = (list: Record<string, unknown>) => !isRunning(list) && [list.status].flat().includes(status);
    change.takeOut(root, 'tradeMyCandidates', { isSame, isMeant: isRunning });
    change.putFirst(
      root,
      'tradeMyCandidates',
      { __typename: 'TradeCandidate', tradeNegotiation: change.result },
      { isSame, isMeant: isAnswered },
    );
  };

const removeRecord =
  (type: string): Rule =>
  (change: Change<{ id?: string }>) =>
    change.remove(change.record(type, change.args.id));

/** What each mutation changes besides the records in its answer, by root field. */
const rules: Record<string, Rule> = {
  // Points, tickets and purchases
  purchaseGachaTicketByPoint: buyTickets,
  purchaseGachaTicketByPointInBulk: buyTickets,
  chargePrepaidPoint: setChargedBalance,
  chargePrepaidPointByIap: setChargedBalance,
  purchaseItemByPoint: (change: Change<{ prepaidPoint?: number | null; purchaseNumber?: number | null }>) => {
    const { prepaidPoint, purchaseNumber } = change.args;
    change.spend((prepaidPoint ?? 0) * (purchaseNumber ?? 1));
    const item = change.read<Reference>('item');
    if (!item) return;
    change.putFirst(
      change.record('User', change.read('userId')),
      'organizationPortfolios',
      { __typename: 'UserItem', item },
      {
        isMeant: ({ type }) => shows(type, change.read('type', item)),
        isSame: (node) => isSameNode(change.read<Reference>('item', node), item),
      },
    );
  },
  obtainLoginBonus: (change: Change) => {
    const bonus = change.read<StoreObject[]>('obtainedBonuses', change.read<Target>('loginBonusUser'))?.at(-1);
    if (change.read('type', bonus) === BonusType.Point)
      change.spend(-(change.read<number>('point', change.read<Target>('metadata', bonus)) ?? 0));
  },
  createLiveStreamComment: (change: Change<{ inputs?: { tip?: { points?: number | null } | null } }>) =>
    change.spend(change.args.inputs?.tip?.points),
  createPaymentSource: (change: Change) => change.update(root, 'paymentSource', () => change.result),
  deletePaymentSource: (change: Change) => {
    change.update(root, 'paymentSource', () => null);
    change.remove(change.result);
  },
  applyMerchItemDelivery: (change: Change) => {
    const applied = change.result as unknown as Reference[];
    change.takeOut(root, 'deliveryItems', { isSame: (node) => applied.some((item) => isSameNode(item, node)) });
  },
  useTicket: (change: Change<{ inputs?: { serialId?: string } }>) => {
    const { serialId } = change.args.inputs ?? {};
    const held = change.record('UserItemSerial', serialId);
    change.update(held, 'isUsed', () => true);
    change.update(held, 'obtainedDate', () => change.read('obtainedDate'));
    change.update(change.record('Serial', serialId), 'ticketStatus', () => change.read('ticketStatus'));
  },

  // The viewer
  follow: (change: Change) => change.putFirst(change.read<Reference>('user'), 'organizationFollowees'),
  unfollow: (change: Change) => change.takeOut(change.read<Reference>('user'), 'organizationFollowees'),
  blockUser: (change: Change<{ id?: string }>) => {
    const blocked = change.record('Artist', change.args.id);
    change.takeOut(change.result, 'organizationFollowees', {
      isSame: (node) => isSameNode(change.read<Reference>('artist', node), blocked),
    });
  },
  updateUserNotificationSettings: (change: Change) =>
    change.update<StoreObject>(change.viewer, 'settings', (stored) => ({ ...stored, ...change.read<StoreObject>('settings') })),
  updateCustomProfile: (change: Change) =>
    change.update(change.viewer, 'customProfile', () => change.read('customProfile') ?? null),
  createIapSubscription: join,
  startSubscription: join,

  // Posts and comments
  createPost: (change: Change) =>
    change.putFirst(change.record('Artist', change.read('artistId')), 'posts', change.result, {
      isMeant: ({ resourceType, status }) =>
        shows(resourceType, change.read('resourceType')) && shows(status, change.read('status')),
    }),
  deletePost: (change: Change) => change.takeOut(change.record('Artist', change.read('artistId')), 'posts'),
  replyPost: (change: Change<{ inputs?: { postId?: string } }>) => {
    const post = change.record('Post', change.args.inputs?.postId);
    change.count(post, 'replyCount', 1);
    change.putFirst(post, 'replies');
  },
  deletePostReply: (change: Change) => {
    const post = change.record('Post', change.read('replyToId'));
    change.count(post, 'replyCount', -1);
    change.takeOut(post, 'replies');
  },
  createItemComment: addCommentOn('Item'),
  deleteItemComment: removeCommentFrom('Item'),
  createMissionComment: addCommentOn('Mission'),
  deleteMissionComment: removeCommentFrom('Mission'),
  createArtistThreadComment: addThreadComment,
  deleteArtistThreadComment: removeThreadComment,
  createTradeComment: (change: Change<{ id?: string }>) =>
    change.putFirst(change.record('TradeNegotiation', change.args.id), 'comments'),
  createArtistThreadChannel: (change: Change<{ inputs?: { artistId?: string; status?: string; category?: string | null } }>) => {
    const { artistId, status, category } = change.args.inputs ?? {};
    if (status === ThreadChannelStatus.Draft) return;
    change.putFirst(root, 'artistThreadChannels', change.result, {
      isMeant: ({ inputs }) => {
        const { artistId: ofArtist, options } = inputs as { artistId?: string; options?: { filter?: string; orderBy?: string } };
        const isByCreation = (options?.orderBy ?? ArtistThreadChannelOrderBy.CreatedAt) === ArtistThreadChannelOrderBy.CreatedAt;
        return (
          ofArtist === artistId &&
          isByCreation &&
          [undefined, ArtistThreadChannelCategoryFilter.MyThread, category].includes(options?.filter)
        );
      },
    });
  },
  archiveArtistThreadChannel: removeRecord('ArtistThreadChannel'),

  // Trades
  cancelTradeRequest: (change: Change) =>
    change.takeOut(root, 'tradeNegotiationsMyRequests', {
      isMeant: ({ status }) => [status].flat().includes(TradeNegotiationStatus.InProgress),
    }),
  acceptTradeRequest: answerTrade(TradeCandidateNegotiationStatus.Accepted),
  declineTradeRequest: answerTrade(TradeCandidateNegotiationStatus.Rejected),

  // The artist's own things
  createAcceptedItem: (change: Change) => change.putFirst(root, 'artistItems'),
  artistRemoveItem: removeRecord('Item'),
  createCollection: (change: Change) => change.putFirst(root, 'artistCollections'),
  addItemToCollection: (change: Change<{ collectionId?: string }>) =>
    change.putLast(change.record('Collection', change.args.collectionId), 'collectionItems'),
  removeCollection: removeRecord('Collection'),
  createMission: (change: Change) => change.putFirst(root, 'artistMissions'),
  deleteMission: removeRecord('Mission'),
};

export const mutationPolicies: TypePolicies = {
  Mutation: {
    fields: Object.fromEntries(
      Object.entries(rules).map(([field, rule]) => [
        field,
        {
          merge: (existing: unknown, result: Reference | null, options) => {
            // The library also runs this for the record itself, when something inside the record has a merge.
            if (existing) return result;
            if (result) rule(new Change(result, (options.args ?? {}) as never, options.cache, options));
            return undefined;
          },
        },
      ]),
    ),
  },
};
