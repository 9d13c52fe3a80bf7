/*
 * Loads the portfolio for the route's `itemId` and reduces it to the state of the page.
 */
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDocument } from '../shared/ownedItem/portfolio.generated';

export function useOwnedItemNftItems() {
  const { itemId = '' } = useRouter().router.query;
  const answer = useQuery(PortfolioDocument, { variables: { id: itemId } });
  const { item, serials } = answer.data?.portfolio ?? {};
  const failure = getLoadFailure(answer, item);
  // Loading ends with an item or a failure, so an item already at hand keeps the page visible.
  return { state: { loading: !item && !failure, item, serials, failure }, actions: {} };
}
