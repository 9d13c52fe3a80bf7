/*
 * Lays out the events page: a tab for campaigns and one for missions, with the campaigns split
 * again into two tabs. The open tabs come from useGlobalEvents as indexes and go back to it
 * through the change callbacks; only the side menu's open state is kept here.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { HomeNavigation } from '~/core/frame/HomeNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { SideMenu } from '~/core/frame/SideMenu';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { FullWidthTabs } from '~/core/widgets/FullWidthTabs';
import { SwipeableTabs } from '~/core/widgets/SwipeableTabs';
import { useTranslator } from '~/locales/useTranslator';
import { EventMissionList } from './EventMissionList';
import { OnHoldCampaignList, ParticipatingCampaignList } from './eventCampaignLists';
import { useGlobalEvents } from './useGlobalEvents';

const { applicationType, modules } = EnvironmentConfig;
/**
 * Decides on both the avatar button and the side menu that it opens, so neither appears without
 * the other.
 */
const isOrganization = applicationType === 'organization';

/** Campaigns and missions of all artists. */
export function GlobalEventsView({ state, onChangeTab, onChangeCampaignTab }: ViewProps<typeof useGlobalEvents>) {
  const { t } = useTranslator('globalEvents');
  // Kept at this level because the button in the header toggles it, while the menu outside the
  // frame closes it.
  const [openSideMenu, setOpenSideMenu] = useState(false);
  const { campaigns, campaignsParticipating } = state;
  // Used in one of two places: as the second tab when the campaign module is on, or as the whole
  // content when it is off.
  const missions = <EventMissionList {...state.missions} />;

  // Labels and children must keep the order of `tabs` and `campaignTabs` in useGlobalEvents, since
  // the values are indexes: 'mission' has index 1 there, and the missions are the second child
  // here.
  return (
    <>
      <HomeNavigation>
        <PageFrame
          page="GlobalEvents"
          header={{
            back: false,
            title: t('title'),
            left: isOrganization && <IconButton.AvatarNoImage onClick={() => setOpenSideMenu((open) => !open)} />,
          }}
        >
          {modules.campaign ? (
            <FullWidthTabs
              labels={[t('campaigns'), t('missions')]}
              value={state.tab}
              onChange={onChangeTab}
              disableAnimateTransitions
            >
              <SwipeableTabs
                labels={[t('campaignsSession'), t('campaignsParticipating')]}
                value={state.campaignTab}
                onChange={onChangeCampaignTab}
                disableAnimateTransitions
              >
                <OnHoldCampaignList {...campaigns} />
                <ParticipatingCampaignList list={campaigns.list} campaigns={campaignsParticipating} />
              </SwipeableTabs>
              {missions}
            </FullWidthTabs>
          ) : (
            missions
          )}
        </PageFrame>
      </HomeNavigation>
      {isOrganization && <SideMenu {...state} open={openSideMenu} onClose={() => setOpenSideMenu(false)} />}
    </>
  );
}

/**
 * The hook's `state` reaches the view as one prop, and its actions as props of their own.
 */
export const GlobalEventsContainer = createContainer(useGlobalEvents, GlobalEventsView);
