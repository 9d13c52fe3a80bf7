/*
 * Collects the state of a store search screen: artist and keyword from the route, whether a user
 * is signed in, and the formatted point balance.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { StoreRequestProvidableItemSearchDocument } from './StoreRequestProvidableItemSearch.generated';

export function useStoreRequestProvidableItemSearch() {
  const { artistId = EnvironmentConfig.artistId, keyword = '' } = useRouter().router.query;
  const { user } = useCurrentUser();
  // Fails for guests, who have no balance.
  const { data } = useQuery(StoreRequestProvidableItemSearchDocument);
  // Stays an empty string while there is no data or no balance, so `point` is never undefined.
  const point = data?.prepaidPointBalance?.formattedPrepaidPointBarance ?? '';
  return { state: { artistId, isLoggedIn: !!user, keyword, point }, actions: {} };
}
