import { CreateItemCommentDocument as create } from '~/data/documents/CreateItemComment.generated';
import { DeleteItemCommentDocument as remove } from '~/data/documents/DeleteItemComment.generated';
import { LikeItemCommentDocument as like } from '~/data/documents/LikeItemComment.generated';
import { UnlikeItemCommentDocument as unlike } from '~/data/documents/UnlikeItemComment.generated';

/** For `useCommunityComments`. */
export const itemComments = { create, remove, like, unlike };
