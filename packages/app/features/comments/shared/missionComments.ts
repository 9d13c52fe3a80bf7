import {
  CreateMissionCommentDocument as create,
  LikeMissionCommentDocument as like,
  DeleteMissionCommentDocument as remove,
  UnlikeMissionCommentDocument as unlike,
} from './missionComments.generated';

/** For `useCommunityComments`. */
export const missionComments = { create, remove, like, unlike };
