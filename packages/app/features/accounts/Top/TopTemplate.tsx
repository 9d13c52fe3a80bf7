/*
 * Draws the entry page: the tenant's image with its logo, the sign-up and login buttons, and the
 * legal note. A redirect target in the query is passed on to both buttons' links, so that it is
 * not lost on the way through this page. Hero and Agreement take no props and read the
 * configuration themselves.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Button, balancedText, TextLink } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { MainContainer } from '~/core/frame/MainContainer';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { safeRedirectTarget, withRedirect } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Both are joined to a path without a separator, so they have to bring their own trailing slash: a
 * base ending in "/legal/" gives "/legal/terms", but "/legal" would give "/legalterms".
 */
const { appStorageUrl, legalLinkBaseUrl } = EnvironmentConfig;

export function TopTemplate() {
  const { t } = useTranslator('top');
  const { router, routerNames, routerPages } = useRouter();
  // The raw query value goes through safeRedirectTarget before it gets into a link; use this
  // result, not the query, for further links.
  const redirectUri = safeRedirectTarget(router.query.redirectUri);

  // The column is at most 812px high. The buttons and the note take their natural height, and
  // Hero, with flex 1, gets the rest.
  return (
    <SafeAreaContainer isFullScreenPage>
      <MainContainer sx={{ height: '100%', pt: safeAreaStyles.safeAreaTop, boxSizing: 'border-box' }}>
        <BaseLayout isFullScreen>
          <PageMeta title={routerNames.Top} />
          <Stack sx={{ height: '100%', maxHeight: 812 }}>
            <Hero />
            <Stack sx={{ gap: 4, px: 7, pb: 6 }}>
              <Button size="large" fullWidth href={withRedirect(routerPages.SignUp, redirectUri)}>
                {t('signUp')}
              </Button>
              <Button size="large" fullWidth variant="outlined" href={withRedirect(routerPages.Login, redirectUri)}>
                {t('login')}
              </Button>
              <Agreement />
            </Stack>
          </Stack>
        </BaseLayout>
      </MainContainer>
    </SafeAreaContainer>
  );
}

/**
 * Shared by both strips over the image. It runs from transparent at the top to the page colour at
 * the bottom, which suits the lower edge; the upper strip flips it with scaleY(-1) to put the page
 * colour at the top.
 */
const gradient = {
  position: 'absolute',
  insetInline: 0,
  // A function, so the colour comes from the theme in use at render and matches the page behind
  // it.
  background: ({ palette }: Theme) => `linear-gradient(transparent, ${palette.background.default})`,
} as const;

/**
 * Used twice: as the height of the lower strip and as the amount taken off the logo's height
 * limit. In a hero 400px high the logo may be at most 400 - 88 = 312px high.
 */
const gradientHeight = 88;

/** The tenant's image, fading into the page at the top and the bottom. */
function Hero() {
  // The h1 gets its text from the logo's alt, the app name. `minHeight: 0` and the `minmax(0,
  // 1fr)` row let the box and its grid row shrink below the logo's natural height; without them a
  // low window would overflow. JSON.stringify quotes the image URL, so a space or bracket in it
  // does not break the CSS url().
  return (
    <Box
      component="h1"
      sx={{
        position: 'relative',
        flex: 1,
        m: 0,
        minHeight: 0,
        display: 'grid',
        gridTemplateRows: 'minmax(0, 1fr)',
        placeItems: 'center',
        background: `url(${JSON.stringify(`${appStorageUrl}images/login/login_background.jpg`)}) center / cover no-repeat`,
      }}
    >
      <Box sx={[gradient, { top: 0, height: 36, transform: 'scaleY(-1)' }]} />
      {/* In a low window the logo gets smaller, and stays clear of the gradient. */}
      <StorageImage
        src="images/login/login_foreground.png"
        alt={EnvironmentConfig.appName}
        style={{ width: '80%', maxWidth: 320, maxHeight: `calc(100% - ${gradientHeight}px)`, objectFit: 'contain' }}
      />
      <Box sx={[gradient, { bottom: 0, height: gradientHeight }]} />
    </Box>
  );
}

function Agreement() {
  const { t } = useTranslator('top');
  // The sentence is made of five translated pieces around two links, so a translation can change
  // the words between them, but the terms come before the privacy policy in any language.
  return (
    <Typography variant="caption" component="p" sx={{ color: 'text.hint', textAlign: 'center', ...balancedText }}>
      {t('agreement.before')}
      <TextLink component="a" underline="always" color="inherit" href={`${legalLinkBaseUrl}terms`}>
        {t('agreement.term')}
      </TextLink>
      {t('agreement.between')}
      <TextLink component="a" underline="always" color="inherit" href={`${legalLinkBaseUrl}privacy_policy`}>
        {t('agreement.privacy')}
      </TextLink>
      {t('agreement.after')}
    </Typography>
  );
}

export const TopContainer = () => <TopTemplate />;
