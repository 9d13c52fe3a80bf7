/*
 * Loads an artist's missions for the missions page, with one query for signed-in fans and another
 * for guests. The results become paged lists, of which the view gets the one that fits the
 * visitor, along with the side menu's data. The returned action claims a step mission's reward.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { usePages } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { balanceQuery } from '~/features/gachas/shared/balanceQuery';
import { fanMissionTypes } from '../shared/fanMissionTypes';
import { ArtistMissionsDocument, ArtistMissionsForGuestDocument, GetStepMissionRewardDocument } from './ArtistMissions.generated';

export function useArtistMissions() {
  // The route's artist comes first; the configured one steps in when the route names none.
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const variables = { missionsArtistId: artistId, missionsTypeFilter: fanMissionTypes };
  const options = { notifyOnNetworkStatusChange: true, onError: showError };
  // The two `skip` conditions are opposites, so one query runs at a time: this one with a user,
  // the guest one without.
  const asFan = useQuery(ArtistMissionsDocument, {
    ...options,
    variables: { ...variables, organizationFolloweesPageInput: { limit: 30 } },
    skip: !user,
  });
  const asGuest = useQuery(ArtistMissionsForGuestDocument, { ...options, variables, skip: !!user });

  // Both lists are built on every render, since hooks can't be called conditionally; the choice
  // between them is made in the returned state.
  const fanMissions = usePages(asFan, (data) => data.missionsWithFilteres, { pageVariable: 'missionsPageInput' });
  const guestMissions = usePages(asGuest, (data) => data.missionsWithFilteres, { pageVariable: 'missionsPageInput' });
  // Pages through the same query as `fanMissions`, but under its own page variable, so that the
  // two lists keep separate positions.
  const steps = usePages(asFan, (data) => data.artistStepMissions, { pageVariable: 'stepMissionsPageInput' });
  const [getStepReward] = useMutation(GetStepMissionRewardDocument);
  // The empty object lets the destructuring work before data arrives; the name is then blank and
  // there is no live stream.
  const { artist } = (user ? asFan.data : asGuest.data) ?? {};

  // The side menu's data is spread first, so the keys named after it win if a name occurs twice.
  return {
    state: {
      ...useSideMenuData(asFan.data?.user),
      artistId,
      artistName: artist?.displayName ?? '',
      liveStreamId: artist?.currentLive?.id,
      missions: user ? fanMissions : guestMissions,
      steps,
    },
    actions: {
      // Names the balance query as affected, since a reward can be points that change the balance.
      onGetStepMissionReward: (stepMissionId: string) =>
        getStepReward({ variables: { stepMissionId }, affectedQuery: balanceQuery }),
    },
  };
}
