import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import { type MyTradeStatusGroup, myTradeSegments, myTradeStatusGroups } from '../shared/tradeStatus';

const groups = Object.keys(myTradeStatusGroups.candidate) as MyTradeStatusGroup[];

/** What is chosen stands in the address: whoever comes back from a trade finds the same list. */
export function useMyTrade() {
  const { router } = useRouter();
  const { user: currentUser } = useCurrentUser();
  const { segment, status } = router.query;
  const chosen = {
    segment: myTradeSegments.find((name) => name === segment) ?? 'candidate',
    group: groups.find((name) => name === status) ?? 'all',
  };

  const show = (search: Record<string, string>) =>
    router.replace({ pathname: router.pathname, search: String(new URLSearchParams(search)) });

  return {
    state: { ...chosen, groups, myUserId: currentUser?.uid ?? '' },
    actions: {
      /** The other list starts with all its trades. */
      onChangeSegment: (index: number) => show({ segment: myTradeSegments[index] ?? 'candidate' }),
      onChangeStatus: (index: number) => show({ segment: chosen.segment, status: groups[index] ?? 'all' }),
    },
  };
}
