import { CreateArtistThreadCommentDocument as create } from '~/data/documents/CreateArtistThreadComment.generated';
import { DeleteArtistThreadCommentDocument as remove } from '~/data/documents/DeleteArtistThreadComment.generated';
import { LikeThreadCommentDocument as like } from '~/data/documents/LikeThreadComment.generated';
import { UnlikeThreadCommentDocument as unlike } from '~/data/documents/UnlikeThreadComment.generated';

/** For `useCommunityComments`. */
export const threadComments = { create, remove, like, unlike };
