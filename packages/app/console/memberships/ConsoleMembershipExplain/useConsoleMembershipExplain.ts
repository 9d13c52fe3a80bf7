/*
 * Loads the artist's membership subscription and gives the screen one value, `app`, which
 * getStoreFallbackHost works out even while the data is undefined.
 */
import { useQuery } from '~/data/client/useQuery';
import { getStoreFallbackHost } from '~/features/memberships/shared/getStoreFallbackHost';
import { ConsoleMembershipExplainDocument } from './ConsoleMembershipExplain.generated';

export function useConsoleMembershipExplain() {
  const { data } = useQuery(ConsoleMembershipExplainDocument);
  return { state: { app: getStoreFallbackHost(data?.artist?.subscription) }, actions: {} };
}
