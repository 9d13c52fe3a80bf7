/*
 * Wraps CampaignRow for the lists of the events page and reports a tap with the campaign's id and
 * the list it was in. It is memoized, so when a list renders again, rows with the same campaign
 * object and tab are skipped.
 */
import { type ComponentProps, memo } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { CampaignRow } from '../shared/CampaignRow';

const { applicationKey } = EnvironmentConfig;

interface EventCampaignRowProps extends Pick<ComponentProps<typeof CampaignRow>, 'campaign'> {
  /** The list that it is in, for analytics. */
  tab: 'onhold' | 'participating';
}

export const EventCampaignRow = memo(function EventCampaignRow({ campaign, tab }: EventCampaignRowProps) {
  const { analytics } = useAnalytics();
  return (
    <CampaignRow
      campaign={campaign}
      onClick={() => analytics?.track('click_select', { applicationKey, campaignId: campaign.id, name: 'eventCampaign', tab })}
    />
  );
});
