/*
 * Loads the mission named by the route and reports a load failure as state, so that the page
 * itself can show it.
 */
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { MissionAccomplishedDocument } from './MissionAccomplished.generated';

export function useMissionAccomplished() {
  const { missionId = '' } = useRouter().router.query;
  const answer = useQuery(MissionAccomplishedDocument, { variables: { missionId } });
  const mission = answer.data?.mission;
  return {
    state: { mission, failure: getLoadFailure(answer, mission) },
    actions: {},
  };
}

/**
 * Derived from the hook's result, so the components follow the query's fields; `NonNullable`
 * removes the case without a mission.
 */
export type AccomplishedMission = NonNullable<ReturnType<typeof useMissionAccomplished>['state']['mission']>;
