import type { DeepPartial } from '@apollo/client/utilities';
import { useArea } from '~/core/maps/useArea';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { type QueryResult, useQuery } from '~/data/client/useQuery';
import { MissionDetailDocument, type MissionDetailQuery, type MissionDetailQueryVariables } from './MissionDetail.generated';
import { useAnswerMission } from './useAnswerMission';
import { useMissionComments } from './useMissionComments';

type WholeMission = NonNullable<MissionDetailQuery['mission']>;

/** In a mission from a list, the reward has no names and no count yet. */
export type KnownReward = DeepPartial<WholeMission['reward']>;

/** A mission from the list that the fan came from is cached with what its card shows; the rest is still loading. */
export type KnownMission = Pick<WholeMission, 'id' | 'title'> & Partial<Omit<WholeMission, 'reward'>> & { reward?: KnownReward };

type Answer = QueryResult<
  Partial<Omit<MissionDetailQuery, 'mission'>> & { mission?: KnownMission | null },
  MissionDetailQueryVariables
>;

/** The mission in the URL, with its comments and the actions to answer it. */
export function useMissionDetail() {
  const { missionId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const answer = useQuery(MissionDetailDocument, {
    variables: { missionId },
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    // Without any data, the page itself shows the error.
    onError: (error) => mission && showError(error),
  }) as unknown as Answer;
  const { data, error, refetch } = answer;
  const mission = data?.mission?.title === undefined ? undefined : data.mission;
  const { page: comments, list } = usePages(answer, (known) => known.mission?.comments, { furtherLimit: 30 });
  const artistId = mission?.artist?.id;

  const { state, actions } = useAnswerMission({ missionId, artistId });
  const discussion = useMissionComments({ missionId, artistId, refetch });
  return {
    state: {
      mission,
      /** Whether the mission is fully loaded: what a list has cached isn't enough to answer it. */
      isWhole: mission?.content !== undefined,
      failure: getLoadFailure(answer, mission),
      /** The rest couldn't be loaded: only what the list has cached can be shown. */
      failed: !!error && mission?.content === undefined,
      user: data?.user,
      area: useArea(mission?.gpsData),
      comments,
      list,
      replyToDisplayName: discussion.replyToDisplayName,
      ...state,
    },
    actions: { ...actions, ...discussion.actions },
  };
}

export type MissionDetailState = ReturnType<typeof useMissionDetail>['state'];
