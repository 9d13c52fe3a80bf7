/*
 * Loads the fan's memberships and pairs them with the act that stops a renewal. The act gets the
 * query's own `refetch`, so the list is brought up to date after a confirmation or a failure.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import { useStopRenewal } from '../shared/useStopRenewal';
import { MembershipsDocument } from './memberships.generated';

export function useMembershipManagement() {
  const { t } = useTranslator('membership');
  const { showError } = useMessage();
  const { data, loading, error, refetch } = useQuery(MembershipsDocument, {
    // Cached data would show a renewed membership as unpaid. After the first answer the usual policy applies.
    fetchPolicy: 'network-only',
    nextFetchPolicy: 'cache-and-network',
    onError: showError,
  });
  const stop = useStopRenewal({
    tag: 'MembershipTemplate',
    completed: t('complete'),
    failed: t('error'),
    refetch,
  });

  // Both flags require that there is no data, so a list already on screen survives a reload or a
  // failed refetch.
  return {
    state: {
      loading: loading && !data,
      failed: !!error && !data,
      memberships: data?.user?.organizationPatrons ?? [],
      stop,
    },
    actions: {},
  };
}
