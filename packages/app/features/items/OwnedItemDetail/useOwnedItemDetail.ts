/*
 * Loads the portfolio entry for the item in the route and pairs it with the actions that
 * `useOwnedItemActions` builds from it.
 */
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDocument } from '../shared/ownedItem/portfolio.generated';
import { useOwnedItemActions } from '../shared/ownedItem/useOwnedItemActions';

export function useOwnedItemDetail() {
  const { itemId = '' } = useRouter().router.query;
  const answer = useQuery(PortfolioDocument, { variables: { id: itemId } });
  const portfolio = answer.data?.portfolio;
  const failure = getLoadFailure(answer, portfolio?.item);
  const actions = useOwnedItemActions(portfolio);

  // Loading ends with either an item or a failure, so `loading` and `failure` aren't set together.
  return {
    state: { loading: !portfolio?.item && !failure, portfolio, failure },
    actions,
  };
}
