/*
 * Loads the campaigns in pages, expired ones included, and takes the artist's payment type for the
 * layout from the same answer.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsoleCampaignsDocument } from './ConsoleCampaigns.generated';

export function useConsoleCampaigns() {
  const { data, page, list } = usePagedList(ConsoleCampaignsDocument, ({ campaigns }) => campaigns, {
    variables: { excludeExpired: false },
    pageVariable: 'campaignsPageInput',
  });
  return { state: { campaigns: page, list, paymentType: data?.artist?.paymentType }, actions: {} };
}
