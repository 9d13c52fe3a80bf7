/*
 * Loads what the events page shows with one query and splits the answer into missions, running
 * campaigns, participating campaigns and data for the side menu. Missions and campaigns are paged
 * independently, each through its own page variable. The open tabs are held in query parameters
 * and given to the view as indexes.
 */
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useMessage } from '~/core/messages/useMessage';
import { useQueryParam } from '~/core/router/useQueryParam';
import { useRouter } from '~/core/router/useRouter';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { fanMissionTypes } from '~/features/missions/shared/fanMissionTypes';
import { GlobalEventsDocument } from './GlobalEvents.generated';

/**
 * Kept outside the hook, so that each render passes the same object.
 */
const variables = {
  typeFilter: fanMissionTypes,
  organizationFolloweesPageInput: { limit: 30 },
};

const tabs = ['campaign', 'mission'] as const;
const campaignTabs = ['open', 'participating'] as const;

export function useGlobalEvents() {
  const { router } = useRouter();
  const { showError } = useMessage();
  // An address with `tab=mission` gives 'mission' as the third argument, any other 'campaign'.
  const [tab, chooseTab] = useQueryParam('events', tabs, router.query.tab === 'mission' ? 'mission' : 'campaign');
  const [campaignTab, chooseCampaignTab] = useQueryParam('campaigns', campaignTabs);
  // With notifyOnNetworkStatusChange the hook also renders when a refetch or a further page
  // starts, not only when it ends.
  const query = useQuery(GlobalEventsDocument, { variables, notifyOnNetworkStatusChange: true, onError: showError });
  const { data } = query;

  return {
    state: {
      ...useSideMenuData(data?.user),
      tab: tabs.indexOf(tab),
      campaignTab: campaignTabs.indexOf(campaignTab),
      missions: usePages(query, ({ organization }) => organization?.missions, { pageVariable: 'missionsPageInput' }),
      campaigns: usePages(query, ({ organization }) => organization?.campaigns, { pageVariable: 'campaignsPageInput' }),
      campaignsParticipating: data?.organization?.entryCampaignRankings,
    },
    actions: {
      // An index outside the list falls back to the first tab.
      onChangeTab: (index: number) => chooseTab(tabs[index] ?? 'campaign'),
      onChangeCampaignTab: (index: number) => chooseCampaignTab(campaignTabs[index] ?? 'open'),
    },
  };
}
