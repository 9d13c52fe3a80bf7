import { CreateMissionCommentDocument as create } from '~/data/documents/CreateMissionComment.generated';
import { DeleteMissionCommentDocument as remove } from '~/data/documents/DeleteMissionComment.generated';
import { LikeMissionCommentDocument as like } from '~/data/documents/LikeMissionComment.generated';
import { UnlikeMissionCommentDocument as unlike } from '~/data/documents/UnlikeMissionComment.generated';

/** For `useCommunityComments`. */
export const missionComments = { create, remove, like, unlike };
