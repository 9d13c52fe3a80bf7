import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { ItemDetailSelectDocument } from './SerialNumberSelect.generated';

/** The item that the fan thinks of offering, with their copies, and everybody who holds one. */
export function useOwnItem(id: string | undefined) {
  const query = useQuery(ItemDetailSelectDocument, {
    variables: { id: id ?? '' },
    skip: !id,
    notifyOnNetworkStatusChange: true,
  });
  const { page, list } = usePages(query, ({ portfolio }) => portfolio?.item?.serials);
  const { data, error, loading } = query;
  const portfolio = data?.portfolio;
  return {
    portfolio,
    failure: loading || portfolio || !id ? undefined : error && !data ? ('failed' as const) : ('notFound' as const),
    owners: { page, list },
  };
}
