/*
 * Gives the two campaign lists of the events page, built on InfiniteList with the same rows and
 * skeletons. The running campaigns are paged, while those in which the fan takes part are a plain
 * array that borrows its loading state and retry from the other list. The `tab` on a row tells
 * analytics which list was tapped.
 */
import Box from '@mui/material/Box';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { ListRowSkeleton } from '~/core/widgets/ListRowSkeleton';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { EventCampaignRow } from './EventCampaignRow';
import type { useGlobalEvents } from './useGlobalEvents';

type State = ReturnType<typeof useGlobalEvents>['state'];

/**
 * One element serves both lists. It depends on no props or translations, so it can be built when
 * the module loads.
 */
const skeletons = (
  <Box sx={{ p: 5 }}>
    {Array.from({ length: 4 }, (_, index) => (
      <ListRowSkeleton key={index} />
    ))}
  </Box>
);

/** Campaigns that run now. */
export function OnHoldCampaignList({ page, list }: State['campaigns']) {
  const { t } = useTranslator('globalEvents');
  return (
    <InfiniteList
      {...list}
      componentProps={{ spacing: 0 }}
      nodes={page?.edges.map(({ node }) => <EventCampaignRow key={node.id} campaign={node} tab="onhold" />)}
      emptyMessage={t('sessionCampaignNotExist')}
      loadingComponent={skeletons}
    />
  );
}

interface ParticipatingCampaignListProps {
  /** The list of all campaigns: both come with the same answer, and so load and fail together. */
  list: PagedList;
  /**
   * Undefined until the answer has arrived.
   */
  campaigns: State['campaignsParticipating'];
}

/** Campaigns in which the fan takes part. The list isn't paginated. */
export function ParticipatingCampaignList({ list, campaigns }: ParticipatingCampaignListProps) {
  const { t } = useTranslator('globalEvents');
  // Passes on just these two fields, because spreading the whole `list` would tie this list to the
  // paging of the running campaigns.
  return (
    <InfiniteList
      loading={list.loading}
      onRetry={list.onRetry}
      componentProps={{ spacing: 0 }}
      nodes={campaigns?.map((campaign) => <EventCampaignRow key={campaign.id} campaign={campaign} tab="participating" />)}
      emptyMessage={t('participatingCampaignNotExist')}
      loadingComponent={skeletons}
    />
  );
}
