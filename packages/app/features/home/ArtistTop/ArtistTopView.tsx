import Stack from '@mui/material/Stack';
import { useEffect, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import { LoginBonusDialogs } from '../shared/loginBonus/LoginBonusDialogs';
import { ArtistBannerSection } from './ArtistBannerSection';
import { ArtistMembershipSection } from './ArtistMembershipSection';
import { ArtistProfileSection } from './ArtistProfileSection';
import { ArtistGachaSection, ArtistMissionSection, ArtistPostSection, ArtistThreadSection } from './ArtistStrips';
import { ArtistTopHeader } from './ArtistTopHeader';
import { BlockedArtistPage } from './BlockedArtistPage';
import { NewStoreSkeleton } from './NewStoreSkeleton';
import { useArtistTop } from './useArtistTop';

const { modules } = EnvironmentConfig;

// A bundle of its own, since it needs the search client.
const ArtistNewStoreSection = createLazyComponent(
  () => import('./ArtistNewStoreSection'),
  'ArtistNewStoreSection',
  NewStoreSkeleton,
);

/** An artist's home; in builds for one artist, the home of the application. */
export function ArtistTopView({ state, ...actions }: ViewProps<typeof useArtistTop>) {
  const { routerNames } = useRouter();
  const { artist, artistId, isBlocked, failure } = state;
  const { todayBonus, continuousLoginBonus } = state;
  const { onObtain, onObtainLoginBonus } = actions;

  return (
    <ArtistThemeProvider artistId={artistId}>
      <SafeAreaContainer isFullScreenPage>
        <ArtistBottomNavigation isLive={!!state.liveStream} hide={isBlocked}>
          <PageMeta title={[routerNames.ArtistTop, artist?.displayName]} />
          {isBlocked ? (
            <BlockedArtistPage state={state} />
          ) : (
            <BaseLayout isFullScreen failure={failure}>
              <ArtistTopHeader state={state} onFollow={actions.onFollow} onUnfollow={actions.onUnfollow} />
              <Sections state={state} {...actions} />
            </BaseLayout>
          )}
        </ArtistBottomNavigation>
      </SafeAreaContainer>
      <LoginBonusDialogs
        todayBonus={todayBonus}
        continuousLoginBonus={continuousLoginBonus}
        onObtain={onObtain}
        onObtainLoginBonus={onObtainLoginBonus}
      />
    </ArtistThemeProvider>
  );
}

/** True until an artist's home has been rendered. Later ones render all sections at once, so that Back can restore the position. */
let isFirstHome = true;

function Sections({ state, onLikePost, onClickShare }: ViewProps<typeof useArtistTop>) {
  const { loading, artist, artistId, profile, currentUser } = state;
  const isMember = !!artist?.patron;
  const [showsAll, setShowsAll] = useState(!isFirstHome);
  useEffect(() => {
    isFirstHome = false;
    // Not as a transition: React postpones transitions for any other update, and these images would wait as well.
    setTimeout(setShowsAll, 0, true);
  }, []);
  return (
    <Stack spacing={7} sx={{ position: 'relative', pt: 5, pb: 9 }}>
      <ArtistProfileSection
        loading={loading}
        artist={artist}
        profile={profile}
        currentUser={currentUser}
        onClickShare={onClickShare}
      />
      <ArtistBannerSection loading={loading} banners={state.banners} currentUser={currentUser} />
      {modules.membership && (
        <ArtistMembershipSection loading={loading} membership={state.membership} artistId={artistId} isMember={isMember} />
      )}
      {/* Sections below the fold are rendered later, so that they don't delay the first ones. */}
      {showsAll && (
        <>
          <ArtistPostSection newPosts={state.newPosts} artistId={artistId} onLikePost={onLikePost} />
          {modules.thread && (
            <ArtistThreadSection loading={loading} newThreads={state.newThreads} artistId={artistId} isMember={isMember} />
          )}
          {/* Its search and images start only after the artist has loaded, so that they don't hold up the sections above. */}
          {modules.store && modules.item && (loading ? <NewStoreSkeleton /> : <ArtistNewStoreSection artistId={artistId} />)}
          <ArtistMissionSection newMissions={state.newMissions} artistId={artistId} />
          {modules.gacha && <ArtistGachaSection loading={loading} newGachas={state.newGachas} artistId={artistId} />}
        </>
      )}
    </Stack>
  );
}

export const ArtistTopTab = createContainer(useArtistTop, ArtistTopView);
