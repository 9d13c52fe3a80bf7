/*
 * Loads the membership of the user named in the route.
 */
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleMembershipUserDocument } from './ConsoleMembershipUser.generated';

export function useConsoleMembershipUser() {
  const { userId } = useRouter().router.query;
  const { data, loading, error } = useQuery(ConsoleMembershipUserDocument, { variables: { userId } });
  const membership = data?.artist?.patron;
  // Becomes the failure only once loading has ended without a membership; while one is there, an
  // error beside it is ignored.
  const missing = error ? ('failed' as const) : ('notFound' as const);
  return { state: { membership, loading, failure: membership || loading ? undefined : missing }, actions: {} };
}
