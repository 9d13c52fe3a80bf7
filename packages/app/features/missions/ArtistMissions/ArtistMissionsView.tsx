/*
 * Renders one artist's missions page inside that artist's theme, with the bottom navigation, a
 * page frame and the side menu around it. `useArtistMissions` supplies the state and the claim
 * action, and `createContainer` ties that hook to the view. The view itself holds just two pieces
 * of state: the selected tab and whether the side menu is open. A signed-in fan may get two tabs,
 * while a guest gets the plain mission list.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { SideMenu } from '~/core/frame/SideMenu';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { FullWidthTabs } from '~/core/widgets/FullWidthTabs';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistMissionList } from './ArtistMissionList';
import { ArtistStepMissionList } from './ArtistStepMissionList';
import { useArtistMissions } from './useArtistMissions';

const { applicationType, environment } = EnvironmentConfig;

/**
 * In production the tenant switch alone decides; in other environments the step tab is on whatever
 * the switch says. Evaluated once, when the module loads.
 */
const hasSteps = tenantSwitches.stepMissions || environment !== 'production';

/** An artist's missions, and for signed-in fans a tab with their step missions. */
export function ArtistMissionsView({ state, onGetStepMissionReward }: ViewProps<typeof useArtistMissions>) {
  const { t } = useTranslator('artistMissions');
  // Index into the tabs: 0 is the event list and 1 the step missions, so the order of the labels
  // and of the children must stay the same.
  const [tab, setTab] = useState(0);
  const [menuOpen, setMenuOpen] = useState(false);
  const { currentUser, missions, steps } = state;
  // Kept in a constant because it has two possible places: the first tab, or the whole page when
  // there are no tabs.
  const missionList = <ArtistMissionList {...missions} />;

  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <ArtistBottomNavigation isLive={!!state.liveStreamId}>
        <PageFrame
          page="ArtistMissions"
          title={[state.artistName]}
          header={{
            back: false,
            title: t('title'),
            left: currentUser && applicationType === 'organization' && (
              <IconButton.AvatarNoImage onClick={() => setMenuOpen(!menuOpen)} />
            ),
          }}
        >
          {currentUser && hasSteps ? (
            <FullWidthTabs labels={[t('event'), t('accomplishment')]} value={tab} onChange={setTab} disableAnimateTransitions>
              {missionList}
              <ArtistStepMissionList {...steps} onGetStepMissionReward={onGetStepMissionReward} />
            </FullWidthTabs>
          ) : (
            missionList
          )}
        </PageFrame>
      </ArtistBottomNavigation>
      <SideMenu {...state} open={menuOpen} onClose={() => setMenuOpen(false)} />
    </ArtistThemeProvider>
  );
}

export const ArtistMissionsTab = createContainer(useArtistMissions, ArtistMissionsView);
