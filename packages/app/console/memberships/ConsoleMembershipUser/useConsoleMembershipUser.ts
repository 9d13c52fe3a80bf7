/*
 * Queries the member whose id is in the route. getLoadFailure gets the member as well as the
 * answer, because a query can succeed without finding one.
 */
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleMembershipUserDocument } from './ConsoleMembershipUser.generated';

export function useConsoleMembershipUser() {
  const { userId } = useRouter().router.query;
  const answer = useQuery(ConsoleMembershipUserDocument, { variables: { userId } });
  const membership = answer.data?.artist?.patron;
  return { state: { membership, failure: getLoadFailure(answer, membership) }, actions: {} };
}
