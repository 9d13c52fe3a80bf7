import {
  CreateArtistThreadCommentDocument as create,
  DeleteArtistThreadCommentDocument as remove,
  LikeThreadCommentDocument as like,
  UnlikeThreadCommentDocument as unlike,
} from './threadComments.generated';

/** For `useCommunityComments`. */
export const threadComments = { create, remove, like, unlike };
