/*
 * Maps each kind of comment parent to its documents, so that a reply page can work the same way
 * for threads, missions and items. The caller picks an entry by type, runs its query and passes
 * the answer to the two readers at the end. These need no type, because they go by which fields
 * are filled.
 */
import type { TypedDocumentNode } from '@apollo/client';
import type { CommentParentType } from '~/core/comments/types';
import type { CommunityDocuments } from '~/core/comments/useCommunityComments';
import { CreateArtistThreadCommentDocument } from '~/data/documents/CreateArtistThreadComment.generated';
import { CreateItemCommentDocument } from '~/data/documents/CreateItemComment.generated';
import { CreateMissionCommentDocument } from '~/data/documents/CreateMissionComment.generated';
import { DeleteArtistThreadCommentDocument } from '~/data/documents/DeleteArtistThreadComment.generated';
import { DeleteItemCommentDocument } from '~/data/documents/DeleteItemComment.generated';
import { DeleteMissionCommentDocument } from '~/data/documents/DeleteMissionComment.generated';
import { LikeItemCommentDocument } from '~/data/documents/LikeItemComment.generated';
import { LikeMissionCommentDocument } from '~/data/documents/LikeMissionComment.generated';
import { LikeThreadCommentDocument } from '~/data/documents/LikeThreadComment.generated';
import { UnlikeItemCommentDocument } from '~/data/documents/UnlikeItemComment.generated';
import { UnlikeMissionCommentDocument } from '~/data/documents/UnlikeMissionComment.generated';
import { UnlikeThreadCommentDocument } from '~/data/documents/UnlikeThreadComment.generated';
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

/**
 * The record below is keyed by CommentParentType, so a new parent type doesn't compile until it
 * has an entry here.
 */
interface CommentSubject {
  /** For reports and analytics. */
  name: string;
  /**
   * One type for all three queries, so a caller can pass the same variables and read the answer
   * without knowing the parent.
   */
  query: TypedDocumentNode<Answer, ThreadReplyDetailQueryVariables>;
  /**
   * All four must belong to the same parent as the query, which the types alone don't ensure.
   */
  documents: CommunityDocuments;
}

/** What a comment can stand on, with the documents to read it and to act on it. */
export const commentSubjects: Record<CommentParentType, CommentSubject> = {
  threads: {
    name: 'thread',
    query: ThreadReplyDetailDocument,
    documents: {
      create: CreateArtistThreadCommentDocument,
      remove: DeleteArtistThreadCommentDocument,
      like: LikeThreadCommentDocument,
      unlike: UnlikeThreadCommentDocument,
    },
  },
  missions: {
    name: 'mission',
    query: MissionReplyDetailDocument,
    documents: {
      create: CreateMissionCommentDocument,
      remove: DeleteMissionCommentDocument,
      like: LikeMissionCommentDocument,
      unlike: UnlikeMissionCommentDocument,
    },
  },
  items: {
    name: 'item',
    query: ItemReplyDetailDocument,
    documents: {
      create: CreateItemCommentDocument,
      remove: DeleteItemCommentDocument,
      like: LikeItemCommentDocument,
      unlike: UnlikeItemCommentDocument,
    },
  },
};

/**
 * For a mission, the thread field is undefined and missionComment is taken. A comment that is null
 * in the answer comes out as undefined, the same as one not loaded yet.
 */
export const commentOf = (answer: Answer) =>
  answer.artistThreadChannelComment ?? answer.missionComment ?? answer.itemComment ?? undefined;

/**
 * Threads and missions carry the artist's id themselves, items have it on issuedArtist. Without
 * any of them the result is an empty string, which callers have to treat as not known.
 */
export const artistIdOf = ({ artistThreadChannel, mission, item }: Answer) =>
  artistThreadChannel?.artistId ?? mission?.artistId ?? item?.issuedArtist?.id ?? '';
