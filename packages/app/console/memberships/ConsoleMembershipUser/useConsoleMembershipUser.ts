import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleMembershipUserDocument } from './ConsoleMembershipUser.generated';

export function useConsoleMembershipUser() {
  const { userId } = useRouter().router.query;
  const answer = useQuery(ConsoleMembershipUserDocument, { variables: { userId } });
  const membership = answer.data?.artist?.patron;
  return { state: { membership, failure: whyMissing(answer, membership) }, actions: {} };
}
