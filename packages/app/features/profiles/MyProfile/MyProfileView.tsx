/*
 * Lays out the fan's page from the state of useMyProfile. The isCustom flag decides two things
 * together: whether the hero stands on top, and whether the header below draws its own bar. The
 * strips and the header get the loading flag, so the page's frame stands before the answer is
 * there. The followed artists appear just in the organization application.
 */
import Stack from '@mui/material/Stack';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { HomeNavigation } from '~/core/frame/HomeNavigation';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { MonthlyRankingStrip } from '../shared/MonthlyRankingStrip';
import { CustomProfileHero } from './CustomProfileHero';
import { FollowedArtistsStrip } from './FollowedArtistsStrip';
import { MyProfileHeader } from './MyProfileHeader';
import { MyProfileMenu } from './MyProfileMenu';
import { MyProfileShortcuts } from './MyProfileShortcuts';
import { useMyProfile } from './useMyProfile';

/** The fan's own page. */
export function MyProfileView({ state }: ViewProps<typeof useMyProfile>) {
  const { routerNames } = useRouter();
  const { loading, user, isCustom } = state;
  // A failed load adds the retry prompt but takes nothing away: the shortcuts and the menu need no
  // answer from the query.
  return (
    <SafeAreaContainer isFullScreenPage>
      <HomeNavigation>
        <BaseLayout isFullScreen>
          <PageMeta title={[routerNames.MyProfile]} />
          {isCustom && <CustomProfileHero customProfile={user?.customProfile} />}
          <MyProfileHeader {...state} />
          {state.failed && <RetryPrompt />}
          <MyProfileShortcuts />
          <Stack spacing={6} sx={{ py: 6 }}>
            <MonthlyRankingStrip loading={loading} standings={state.artistRankings} />
            {EnvironmentConfig.applicationType === 'organization' && (
              <FollowedArtistsStrip loading={loading} organizationFollowees={user?.organizationFollowees} />
            )}
            <MyProfileMenu isArtist={state.isArtist} />
          </Stack>
        </BaseLayout>
      </HomeNavigation>
    </SafeAreaContainer>
  );
}

/**
 * Joins the hook to the view, whose props are derived from that same hook.
 */
export const MyProfileContainer = createContainer(useMyProfile, MyProfileView);
