import {
  CreateMissionCommentDocument as create,
  DeleteMissionCommentDocument as remove,
  LikeMissionCommentDocument as like,
  UnlikeMissionCommentDocument as unlike,
} from './missionComments.generated';

/** For `useCommunityComments`. */
export const missionComments = { create, remove, like, unlike };
