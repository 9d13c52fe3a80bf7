import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDocument } from '../shared/ownedItem/portfolio.generated';

export function useOwnedItemNftItems() {
  const { itemId = '' } = useRouter().router.query;
  const answer = useQuery(PortfolioDocument, { variables: { id: itemId } });
  const { item, serials } = answer.data?.portfolio ?? {};
  const failure = whyMissing(answer, item);
  return { state: { loading: !item && !failure, item, serials, failure }, actions: {} };
}
