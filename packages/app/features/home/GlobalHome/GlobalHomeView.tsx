/*
 * Puts the home together from the state and actions of `useGlobalHome`. The view decides between
 * the retry prompt and the sections, while the header, the navigation and the login bonus dialogs
 * stay in place either way. Each section gets its own slice of the state and, where it has a
 * skeleton, its own loading flag, so cached parts can show while others are still on their way.
 */
import Stack from '@mui/material/Stack';
import { GlobalBottomNavigation } from '~/core/frame/GlobalBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { ScreenReaderHeading } from '~/core/frame/ScreenReaderHeading';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { LoginBonusDialogs } from '../shared/loginBonus/LoginBonusDialogs';
import { BannerPlaceholder } from './bannerFormat';
import { EntryCampaigns } from './EntryCampaigns';
import { FeedSection } from './FeedSection';
import { GlobalHomeHeader } from './GlobalHomeHeader';
import { MonthlyRankings } from './MonthlyRankings';
import { NewFromFollowed } from './NewFromFollowed';
import { OfficialNotices } from './OfficialNotices';
import { TopArtistsPlaceholder } from './TopArtistStrip';
import { useGlobalHome } from './useGlobalHome';

// The first screen doesn't wait for the carousel and the search client.
const BannerCarousel = createLazyComponent(() => import('./BannerCarousel'), 'BannerCarousel', BannerPlaceholder);
/**
 * The placeholders live in modules of their own. Importing them statically from the lazy modules
 * would pull those into the first bundle and undo the split.
 */
const TopDisplayArtists = createLazyComponent(() => import('./TopDisplayArtists'), 'TopDisplayArtists', TopArtistsPlaceholder);

/** The home of builds with several artists. Guests see only its banners and artists. */
export function GlobalHomeView({ state, ...actions }: ViewProps<typeof useGlobalHome>) {
  // `failed` is set only when there is an error and the banners have never been loaded. A failed
  // refresh therefore leaves the sections on screen.
  const { currentUser, failed, todayBonus, continuousLoginBonus } = state;
  const { onObtain, onObtainLoginBonus } = actions;
  const { t } = useTranslator();
  return (
    <>
      <GlobalBottomNavigation>
        <PageFrame page="GlobalHome">
          <ScreenReaderHeading>{t('home')}</ScreenReaderHeading>
          {currentUser && <GlobalHomeHeader {...state} />}
          {failed ? <RetryPrompt alone /> : <Sections state={state} {...actions} />}
        </PageFrame>
      </GlobalBottomNavigation>
      <LoginBonusDialogs
        todayBonus={todayBonus}
        continuousLoginBonus={continuousLoginBonus}
        onObtain={onObtain}
        onObtainLoginBonus={onObtainLoginBonus}
      />
    </>
  );
}

/**
 * `isComing` is asked about each field separately: with cached banners and no rankings yet, the
 * banners show at once and the rankings as skeletons. A field that is null counts as arrived, so
 * its section doesn't stay in the loading state.
 */
function Sections({ state, onLikePost, onLikeComment }: ViewProps<typeof useGlobalHome>) {
  const { currentUser, isComing } = state;
  // The fragment around the fan's sections adds no element, so the stack's spacing applies between
  // them as well, and a section that renders null leaves no gap. `NewFromFollowed` takes no
  // loading flag: it has no skeleton and appears once there is something to show.
  return (
    <Stack spacing={7} sx={{ pt: 4, pb: 9 }}>
      <BannerCarousel loading={isComing(state.banners)} banners={state.banners ?? []} uid={currentUser?.uid ?? ''} />
      {currentUser && <OfficialNotices loading={isComing(state.notifications)} notices={state.notifications} />}
      <TopDisplayArtists
        loading={isComing(state.topDisplayArtistIds)}
        topDisplayArtistIds={state.topDisplayArtistIds}
        blockedUsers={state.blockedUsers}
      />
      {currentUser && (
        <>
          <MonthlyRankings loading={isComing(state.organizationArtistRankings)} rankings={state.organizationArtistRankings} />
          <EntryCampaigns loading={isComing(state.entryCampaignRankings)} campaigns={state.entryCampaignRankings} />
          <NewFromFollowed missions={state.followArtistMissions} gachas={state.followArtistGachas} />
          <FeedSection
            loading={isComing(state.feeds)}
            feeds={state.feeds}
            onLikePost={onLikePost}
            onLikeComment={onLikeComment}
          />
        </>
      )}
    </Stack>
  );
}

/**
 * Joins the hook to the view, which takes `state` as one prop and each action as a prop of its
 * own.
 */
export const GlobalHomeContainer = createContainer(useGlobalHome, GlobalHomeView);
