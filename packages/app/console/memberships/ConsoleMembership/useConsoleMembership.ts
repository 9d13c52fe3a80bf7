import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleMembershipDocument } from '../shared/ConsoleMembership.generated';
import { planListVariables } from '../shared/planListVariables';

export function useConsoleMembership() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { data, error } = useQuery(ConsoleMembershipDocument, {
    variables: planListVariables(user?.uid),
    skip: !user,
    onError: showError,
  });

  return {
    state: {
      /** Undefined until the first answer. */
      plans: data && (data.artist?.subscription?.plans ?? []),
      paymentType: data?.artist?.paymentType,
      failed: !!error && !data,
    },
    actions: {},
  };
}
