/*
 * Loads the fan's memberships and supplies the action that stops a renewal. After a stop the list
 * is read again over a separate query, once on success and through refetchUntilAnswered on
 * failure.
 */
import { useRefetchUntilAnswered } from '~/core/forms/useRefetchUntilAnswered';
import { useMessage } from '~/core/messages/useMessage';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import { useStopRenewal } from '../shared/useStopRenewal';
import { MembershipsDocument } from './memberships.generated';

export function useMembershipManagement() {
  const { t } = useTranslator('membership');
  const { showError } = useMessage();
  const { data, loading, error, refetch } = useQuery(MembershipsDocument, { onError: showError });
  // Apart from what the screen shows: when it fails after an act, the fan has already been told what matters.
  const [readAnew] = useLazyQuery(MembershipsDocument, { fetchPolicy: 'network-only' });
  const [refetchUntilAnswered] = useRefetchUntilAnswered(readAnew);
  const stop = useStopRenewal({
    tag: 'MembershipTemplate',
    completed: t('complete'),
    failed: t('error'),
    refetch: readAnew,
    onFailure: refetchUntilAnswered,
  });

  // Loading and failed both require that there is no data, so a list already shown stays up during
  // a reload or after a failed one. Without data the list is empty, and failed is what tells an
  // error from a fan without memberships.
  return {
    state: {
      loading: loading && !data,
      failed: !!error && !data,
      memberships: data?.user?.organizationPatrons ?? [],
      stop,
    },
    actions: { onLoadAgain: () => refetch().catch(() => undefined) },
  };
}
