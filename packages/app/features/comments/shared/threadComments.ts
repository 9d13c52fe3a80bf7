import {
  CreateArtistThreadCommentDocument as create,
  LikeThreadCommentDocument as like,
  DeleteArtistThreadCommentDocument as remove,
  UnlikeThreadCommentDocument as unlike,
} from './threadComments.generated';

/** For `useCommunityComments`. */
export const threadComments = { create, remove, like, unlike };
