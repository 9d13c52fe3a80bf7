import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { FeedType, RankingPeriodType } from '~/data/types/schema.generated';
import { fanMissionTypes } from '~/features/missions/shared/fanMissionTypes';
import { useReturnOnNewDay } from '../shared/useReturnOnNewDay';
import { GlobalHomeDocument, GlobalHomeForGuestDocument, type GlobalHomeQuery } from './GlobalHome.generated';

const variables = {
  pageInput: { limit: 20 },
  type: FeedType.Post,
  missionsTypeFilter: fanMissionTypes,
  organizationFolloweesPageInput: { limit: 30 },
  periodType: RankingPeriodType.Monthly,
};

/** Fields that other screens have cached, each of them complete; the others are undefined until they are loaded. */
type Known<Record> = { [Field in keyof Record]?: Record[Field] };

interface KnownHome extends Known<Omit<GlobalHomeQuery, 'user' | 'organization'>> {
  user?: Known<NonNullable<GlobalHomeQuery['user']>> | null;
  organization?: Known<NonNullable<GlobalHomeQuery['organization']>> | null;
}

/** All that the page shows: for fans with what is their own, for guests without. A field that is still to come is undefined. */
export function useGlobalHomeData() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const options = { returnPartialData: true, notifyOnNetworkStatusChange: true } as const;
  const asFan = useQuery(GlobalHomeDocument, { ...options, variables, skip: !user, onError: tell });
  const asGuest = useQuery(GlobalHomeForGuestDocument, { ...options, variables: {}, skip: !!user, onError: tell });
  const { data, error, networkStatus, refetch } = user ? asFan : asGuest;
  useReturnOnNewDay(() => refetch());

  const home = (data ?? {}) as KnownHome;
  // Only this query loads the banners: without them, it has never been answered.
  const hasNothing = home.organization?.banners === undefined;
  const isAnswered = networkStatus === NetworkStatus.ready;

  /** An empty page shows the failure itself, and needs no message. */
  function tell(reason: unknown) {
    if (!hasNothing) showError(reason);
  }
  return {
    home,
    isAnswered,
    isComing: (part: unknown) => part === undefined && !isAnswered && !error,
    failed: !!error && hasNothing,
  };
}
