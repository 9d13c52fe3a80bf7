/*
 * Hides the differences between the three kinds of comment parent. `useReplyDetail` picks one
 * entry by the type in the route, runs its query and passes the answer to the two readers at the
 * end, so it needs no branch per kind.
 */
import type { TypedDocumentNode } from '@apollo/client';
import { itemComments } from '../shared/itemComments';
import { missionComments } from '../shared/missionComments';
import { threadComments } from '../shared/threadComments';
import type { CommentParentType } from '../shared/types';
import type { CommunityDocuments } from '../shared/useCommunityComments';
import {
  ItemReplyDetailDocument,
  type ItemReplyDetailQuery,
  MissionReplyDetailDocument,
  type MissionReplyDetailQuery,
  ThreadReplyDetailDocument,
  type ThreadReplyDetailQuery,
  type ThreadReplyDetailQueryVariables,
} from './ReplyDetail.generated';

/** Each of the three queries fills fields of its own. */
type Answer = Partial<ThreadReplyDetailQuery & MissionReplyDetailQuery & ItemReplyDetailQuery>;

interface CommentParent {
  /** For reports and analytics. */
  name: string;
  /**
   * All three are typed with the variables of the thread query, so one variables object serves
   * whichever entry is picked.
   */
  query: TypedDocumentNode<Answer, ThreadReplyDetailQueryVariables>;
  documents: CommunityDocuments;
}

/** What can have comments, each with the GraphQL documents for reading and changing them. */
export const commentParents: Record<CommentParentType, CommentParent> = {
  threads: {
    name: 'thread',
    query: ThreadReplyDetailDocument,
    documents: threadComments,
  },
  missions: {
    name: 'mission',
    query: MissionReplyDetailDocument,
    documents: missionComments,
  },
  items: {
    name: 'item',
    query: ItemReplyDetailDocument,
    documents: itemComments,
  },
};

/**
 * Only the query that ran fills its field. A null there falls through to undefined, so callers
 * never get null.
 */
export const commentOf = (answer: Answer) =>
  answer.artistThreadChannelComment ?? answer.missionComment ?? answer.itemComment ?? undefined;

/**
 * An item keeps the id one level deeper, under `issuedArtist`. With no parent in the answer the
 * result is an empty string, which the view turns into undefined for the theme.
 */
export const artistIdOf = ({ artistThreadChannel, mission, item }: Answer) =>
  artistThreadChannel?.artistId ?? mission?.artistId ?? item?.issuedArtist?.id ?? '';
