import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { ItemDetailSelectDocument } from './SerialNumberSelect.generated';

/** The item that the fan thinks of offering, with their copies, and everybody who holds one. */
export function useOwnItem(id: string | undefined) {
  const variables = { id: id ?? '' };
  const answer = useQuery(ItemDetailSelectDocument, { variables, skip: !id, notifyOnNetworkStatusChange: true });
  const { page, list } = usePages(answer, ({ portfolio }) => portfolio?.item?.serials, { variables });
  const portfolio = answer.data?.portfolio;
  return {
    portfolio,
    failure: id ? getLoadFailure(answer, portfolio) : undefined,
    owners: { page, list },
  };
}
