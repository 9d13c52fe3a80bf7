/*
 * Lays out an artist's membership page from the state that `useArtistMembership` returns. A
 * failure goes to the layout, loading shows the skeleton, and an artist brings the real content.
 * That content has two forms: normally the plans with their notes and legal links, but with a
 * fallback host a notice in their place. A click on a plan passes the login guard before it
 * reaches the hook, and the dialogs that may follow are driven by the same state.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { TextLink, wholeWords } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import { useTranslator } from '~/locales/useTranslator';
import { StoreFallbackNotice } from '../shared/StoreFallbackNotice';
import { ArtistMembershipSkeleton } from './ArtistMembershipSkeleton';
import { MembershipArtistHeader } from './MembershipArtistHeader';
import { MembershipDialogs } from './MembershipDialogs';
import { MembershipPlanCard } from './MembershipPlanCard';
import { useArtistMembership } from './useArtistMembership';

/**
 * Read once when the module loads, not at each render.
 */
const { termsOfService, privacyPolicy } = EnvironmentConfig.legalDocumentUrls;

/**
 * `ViewProps` takes the props from the hook's type, so hook and template have to change together.
 * Besides `state` come the hook's actions: `onClickPlan` is used here, and all of them are handed
 * on to the dialogs.
 */
export function ArtistMembershipTemplate({ state, ...actions }: ViewProps<typeof useArtistMembership>) {
  const { t } = useTranslator('artistMembership');
  const { routerNames } = useRouter();
  // Wraps the click handler of each plan, so `onClickPlan` isn't passed to a card directly.
  const { handleLoginModal } = useLoginGuard();
  const { artist, plans, patron, fallbackHost, failure } = state;

  // The layout gets a header of its own only on failure, since skeleton and content both bring the
  // artist header with its close button. Loading and artist are checked separately: were both set,
  // both would show. On the cards, `loading` marks just the plan whose id equals `pricedPlanId`,
  // while `areButtonsDisabled` applies to all of them.
  return (
    <ArtistThemeProvider>
      <SafeAreaContainer isFullScreenPage>
        <BaseLayout isFullScreen failure={failure} header={failure && { back: true, type: 'modal' }}>
          <PageMeta title={[routerNames.ArtistMembership, artist?.displayName]} />
          {state.loading && <ArtistMembershipSkeleton />}
          {artist && (
            <>
              <MembershipArtistHeader picture={artist.avatar?.mediumUri} />
              <Stack spacing={5} sx={{ px: 5, pb: 7 }}>
                <Stack spacing={2}>
                  <Typography variant="h4" component="h1">
                    {artist.displayName}
                  </Typography>
                  <Typography variant="body2" sx={wholeWords}>
                    {t('memberDesc', { displayName: artist.displayName })}
                  </Typography>
                </Stack>
                {fallbackHost ? (
                  <>
                    <StoreFallbackNotice title={t('cannotOpen')} hint={t('searchBrowser')} host={fallbackHost} />
                    <MembershipJoinedLink artistId={artist.id} />
                  </>
                ) : (
                  <>
                    <MembershipJoinedLink artistId={artist.id} />
                    {plans?.map((plan) => (
                      <MembershipPlanCard
                        key={plan.planId}
                        plan={plan}
                        patron={patron}
                        loading={state.acts.upgrade.pricedPlanId === plan.planId}
                        disabled={state.areButtonsDisabled}
                        onClickButton={handleLoginModal(() => actions.onClickPlan(plan))}
                      />
                    ))}
                    <Typography variant="caption" sx={{ color: 'text.secondary' }}>
                      {t(`membershipTextDesc.${getPlatform()}`)}
                    </Typography>
                    <MembershipLegalLinks />
                  </>
                )}
              </Stack>
              <MembershipDialogs state={state} {...actions} />
            </>
          )}
        </BaseLayout>
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

/**
 * Stands in both forms of the page, above the plans or below the fallback notice, so that members
 * find the way to the artist's page even where no plans are shown.
 */
function MembershipJoinedLink({ artistId }: { artistId: string }) {
  const { t } = useTranslator('artistMembership');
  const { routerPages, generatePath } = useRouter();
  return (
    <Typography variant="body2">
      {t('joinedText')}
      <TextLink underline="always" href={generatePath(routerPages.ArtistTop, { artistId })}>
        {t('here')}
      </TextLink>
    </Typography>
  );
}

function MembershipLegalLinks() {
  const { t } = useTranslator('artistMembership');
  // `as const` keeps the literal types. As plain strings the values wouldn't fit props that accept
  // certain words only.
  const linkProps = { variant: 'caption', underline: 'always' } as const;
  return (
    <Stack direction="row" spacing={5} sx={{ justifyContent: 'center' }}>
      <TextLink {...linkProps} component="a" href={termsOfService}>
        {t('termsOfService')}
      </TextLink>
      <ExternalLink {...linkProps} href={privacyPolicy}>
        {t('privacyPolicy')}
      </ExternalLink>
    </Stack>
  );
}

/**
 * Ties the hook to the template: what the hook returns arrives there as props.
 */
export const ArtistMembershipContainer = createContainer(useArtistMembership, ArtistMembershipTemplate);
