import {
  CreateItemCommentDocument as create,
  DeleteItemCommentDocument as remove,
  LikeItemCommentDocument as like,
  UnlikeItemCommentDocument as unlike,
} from './itemComments.generated';

/** For `useCommunityComments`. */
export const itemComments = { create, remove, like, unlike };
