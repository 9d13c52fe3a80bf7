/*
 * Lays out a campaign's page: picture, facts, and the rankings of artists and users in two tabs.
 * `createContainer` joins the template to `useCampaignDetail`, which supplies the state and the
 * handlers. The chosen tab reaches beyond the tabs themselves, because the facts above show the
 * counting time of the ranking in view.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { Fade, Image } from 'morvel-ui';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { SwipeableTabs } from '~/core/widgets/SwipeableTabs';
import { useTranslator } from '~/locales/useTranslator';
import { CampaignInfoAccordion } from './CampaignInfoAccordion';
import { CampaignRankingList } from './CampaignRankingList';
import { useCampaignDetail } from './useCampaignDetail';

const { applicationType, modules } = EnvironmentConfig;
/**
 * Worked out once when the module loads, from the build's configuration; it can't change while the
 * app runs.
 */
const hasEvents = applicationType === 'organization' || modules.event;

export function CampaignDetailTemplate({ state, onClickTab, onRetry }: ViewProps<typeof useCampaignDetail>) {
  const { t } = useTranslator('campaignDetail');
  const { routerPages, generatePath } = useRouter();
  // Tab 0 is the artists' ranking and any other value the users'. The order of the labels and of
  // the two lists below has to match this, or the accordion would show the time of the wrong
  // ranking.
  const { campaign, loading, campaignArtistRanking, campaignUserRanking } = state;
  const { user } = useCurrentUser();
  // Guests can't see the page of events; they get home.
  const defaultBackPage = hasEvents && user ? generatePath(routerPages.GlobalEvents, { tab: 'campaign' }) : undefined;

  return (
    <PageFrame page="CampaignDetail" failure={state.failure} header={{ title: campaign?.title, defaultBackPage }}>
      <CampaignImage loading={loading} uri={campaign?.thumbnail?.mediumUri} />
      <Stack spacing={5} sx={{ p: 5 }}>
        <CampaignInfoAccordion
          campaign={campaign}
          campaignRanking={state.tab === 0 ? campaignArtistRanking : campaignUserRanking}
          loading={loading}
        />
        {state.hasRanking && (
          <Box>
            <SwipeableTabs
              labels={[t('artist'), t('user')]}
              value={state.tab}
              onChange={onClickTab}
              hiddenLabel={state.hasOneRanking}
            >
              <CampaignRankingList campaignRanking={campaignArtistRanking} failed={state.artistRankingFailed} onRetry={onRetry} />
              <CampaignRankingList campaignRanking={campaignUserRanking} failed={state.userRankingFailed} onRetry={onRetry} />
            </SwipeableTabs>
          </Box>
        )}
      </Stack>
    </PageFrame>
  );
}

/**
 * Shared by the placeholder and the picture, so that the content below doesn't jump when loading
 * ends.
 */
const imageHeight = 212;

/**
 * Loading is asked first: a missing `uri` means "no picture" only after the campaign has arrived.
 * Then nothing is drawn, and the space is given up.
 */
function CampaignImage({ loading, uri }: { loading: boolean; uri?: string | null }) {
  if (loading) return <Skeleton variant="rectangular" height={imageHeight} />;
  if (!uri) return null;
  return (
    <Fade in>
      <Image src={uri} style={{ display: 'block', width: '100%', height: imageHeight, objectFit: 'cover' }} />
    </Fade>
  );
}

export const CampaignDetailContainer = createContainer(useCampaignDetail, CampaignDetailTemplate);
