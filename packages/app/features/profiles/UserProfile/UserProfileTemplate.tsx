/*
 * Lays out a fan's public profile: the hero, the identity block and the monthly ranks, then the
 * campaign and item sections that the configuration switches on. `useUserProfile` supplies the
 * whole state, and each section receives only its own part of it. `loading` lasts as long as there
 * is no user, so the sections leave their placeholders together. `createContainer` joins the hook
 * and this view into the component at the end.
 */
import Stack from '@mui/material/Stack';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { MonthlyRankingStrip } from '../shared/MonthlyRankingStrip';
import { ProfileIdentity } from '../shared/ProfileIdentity';
import { JoinedCampaignList } from './JoinedCampaignList';
import { UserCollectionsSection } from './UserCollectionsSection';
import { UserOwnedItemsSection } from './UserOwnedItemsSection';
import { UserProfileHero } from './UserProfileHero';
import { useUserProfile } from './useUserProfile';

/**
 * Read once when the module loads. The switches only decide which sections are rendered; the query
 * in `useUserProfile` doesn't look at them.
 */
const { modules } = EnvironmentConfig;

/** A fan as others see them. */
export function UserProfileTemplate({ state }: ViewProps<typeof useUserProfile>) {
  const { routerNames } = useRouter();
  // `userId` comes from the route, so it is there before the user has loaded. The owned items take
  // `user?.id ?? ''` instead, which holds back their list link until the user is known.
  const { loading, user, userId, failure } = state;
  // A header is passed only on failure. Otherwise `header` is just the falsy `failure`, since
  // `UserProfileHero` brings its own back button and a second one would appear above it.
  return (
    <SafeAreaContainer isFullScreenPage>
      <BaseLayout isFullScreen failure={failure} header={failure && { back: true, sx: { mt: safeAreaStyles.safeAreaTop } }}>
        <PageMeta title={[user?.displayName ?? routerNames.UserProfile]}>
          <meta name="robots" content="noindex, nofollow" />
        </PageMeta>
        <UserProfileHero isCustom={state.isCustom} user={user} />
        <Stack spacing={7} sx={{ pt: 5, pb: 9 }}>
          <ProfileIdentity
            loading={loading}
            avatarUrl={user?.avatar?.smallUri}
            displayName={user?.displayName}
            accountId={user?.formattedAccountId}
            introduction={user?.introduction}
          />
          <MonthlyRankingStrip loading={loading} standings={state.organizationArtistRankings} />
          {modules.campaign && <JoinedCampaignList loading={loading} rankings={state.rankings} />}
          {modules.item && (
            <>
              <UserCollectionsSection loading={loading} userId={userId} collections={state.collections} />
              <UserOwnedItemsSection loading={loading} userId={user?.id ?? ''} items={state.items} />
            </>
          )}
        </Stack>
      </BaseLayout>
    </SafeAreaContainer>
  );
}

export const UserProfileContainer = createContainer(useUserProfile, UserProfileTemplate);
