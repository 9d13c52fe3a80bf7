/*
 * Loads the signed-in artist's plans and payment type for the plan list; the query waits until
 * there is a user.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleMembershipDocument } from '../shared/ConsoleMembership.generated';

export function useConsoleMembership() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { data, error } = useQuery(ConsoleMembershipDocument, {
    // As many members of each plan as its card shows.
    variables: { artistId: user?.uid ?? '', pageInput: { limit: 3 } },
    skip: !user,
    onError: showError,
  });

  // failed needs an error and no data, so an error that comes beside loaded plans doesn't bring up
  // the retry prompt.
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
