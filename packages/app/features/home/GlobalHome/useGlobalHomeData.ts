import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { FeedType, RankingPeriodType } from '~/data/types/schema.generated';
import { fanMissionTypes } from '~/features/missions/shared/fanMissionTypes';
import { useOnNewDay } from '../shared/useOnNewDay';
import { GlobalHomeDocument, GlobalHomeForGuestDocument, type GlobalHomeQuery } from './GlobalHome.generated';

const variables = {
  pageInput: { limit: 20 },
  type: FeedType.Post,
  missionsTypeFilter: fanMissionTypes,
  organizationFolloweesPageInput: { limit: 30 },
  periodType: RankingPeriodType.Monthly,
};

/** Partial data from the cache: a field that other screens have loaded is complete, the others are undefined until they are loaded. */
interface PartialHome extends Partial<Omit<GlobalHomeQuery, 'user' | 'organization'>> {
  user?: Partial<NonNullable<GlobalHomeQuery['user']>> | null;
  organization?: Partial<NonNullable<GlobalHomeQuery['organization']>> | null;
}

/** The home's data; signed-in fans also get their own. A field that hasn't been loaded yet is undefined. */
export function useGlobalHomeData() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const options = { returnPartialData: true, notifyOnNetworkStatusChange: true } as const;
  const asFan = useQuery(GlobalHomeDocument, { ...options, variables, skip: !user, onError: handleError });
  const asGuest = useQuery(GlobalHomeForGuestDocument, { ...options, variables: {}, skip: !!user, onError: handleError });
  const { data, error, networkStatus, refetch } = user ? asFan : asGuest;
  useOnNewDay(() => refetch());

  const home = (data ?? {}) as PartialHome;
  // Only this query loads the banners: without them, it has never been answered.
  const isEmpty = home.organization?.banners === undefined;
  const isAnswered = networkStatus === NetworkStatus.ready;

  /** An empty page shows the failure itself, and needs no message. */
  function handleError(reason: unknown) {
    if (!isEmpty) showError(reason);
  }
  return {
    home,
    isAnswered,
    isComing: (part: unknown) => part === undefined && !isAnswered && !error,
    failed: !!error && isEmpty,
  };
}
