import {
  CreateItemCommentDocument as create,
  LikeItemCommentDocument as like,
  DeleteItemCommentDocument as remove,
  UnlikeItemCommentDocument as unlike,
} from './itemComments.generated';

/** For `useCommunityComments`. */
export const itemComments = { create, remove, like, unlike };
