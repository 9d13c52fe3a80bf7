/*
 * Reads the mission named in the address and tells a failed query from a mission that doesn't
 * exist.
 */
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { MissionAccomplishedDocument } from './MissionAccomplished.generated';

export function useMissionAccomplished() {
  const { missionId = '' } = useRouter().router.query;
  const { data, loading, error } = useQuery(MissionAccomplishedDocument, { variables: { missionId } });
  const mission = data?.mission;
  return {
    state: {
      mission,
      failure: mission || loading ? undefined : error ? ('failed' as const) : ('notFound' as const),
    },
    actions: {},
  };
}

/**
 * The mission once it is loaded, for code that runs after the null check.
 */
export type AccomplishedMission = NonNullable<ReturnType<typeof useMissionAccomplished>['state']['mission']>;
