import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import { type MyTradeStatusGroup, myTradeSegments, myTradeStatusGroups } from '../shared/tradeStatus';

const groups = Object.keys(myTradeStatusGroups.candidate) as MyTradeStatusGroup[];

/** The chosen list and filter are kept in the URL, so that Back from a trade restores them. */
export function useMyTrade() {
  const { router } = useRouter();
  const { user: currentUser } = useCurrentUser();
  const { segment, status } = router.query;
  const chosen = {
    segment: myTradeSegments.find((name) => name === segment) ?? 'candidate',
    group: groups.find((name) => name === status) ?? 'all',
  };

  const replaceSearch = (search: Record<string, string>) =>
    router.replace({ pathname: router.pathname, search: String(new URLSearchParams(search)) });

  return {
    state: { ...chosen, groups, myUserId: currentUser?.uid ?? '' },
    actions: {
      /** The other list starts without a filter. */
      onChangeSegment: (index: number) => replaceSearch({ segment: myTradeSegments[index] ?? 'candidate' }),
      onChangeStatus: (index: number) => replaceSearch({ segment: chosen.segment, status: groups[index] ?? 'all' }),
    },
  };
}
