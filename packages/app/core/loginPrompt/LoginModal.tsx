/*
 * Shows a drawer with the ways to log in and to sign up, and with links to the legal documents.
 * Both buttons run `leaveFor`, which closes the drawer, stores the current address and then
 * changes the page. Whether the drawer is open is the parent's state, so closing it works only if
 * `onClose` sets `open` to false.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, balancedText, MenuDrawer } from 'morvel-ui';
import { useId } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useRouter } from '../router/useRouter';
import { setRedirectAfterLogin } from '../storage/deviceStorage';
import { ExternalLink } from '../widgets/ExternalLink';

export interface LoginModalProps {
  open: boolean;
  onClose: () => void;
}

const { appName, legalDocumentUrls } = EnvironmentConfig;

/** The login prompt for guests, which brings them back to this page afterwards. */
export function LoginModal({ open, onClose }: LoginModalProps) {
  const { t, i18n } = useTranslator('loginModal');
  const { router, routerPages, location } = useRouter();
  // Names the dialog by its heading; a generated id stays unique if the prompt is rendered more
  // than once.
  const titleId = useId();
  // Japanese puts nothing between the parts of a sentence.
  const between = i18n.language === 'ja' ? '' : ' ';

  async function leaveFor(path: string) {
    // Closing doesn't wait for the storage, so the drawer reacts to the tap at once.
    onClose();
    // A failure here, such as a device without free storage, must not keep anybody from logging in.
    await setRedirectAfterLogin(location.pathname + location.search).catch(() => {});
    // Pushed after the write has settled, so the next page can already read the address.
    // `location` is still that of the render with the tap, query included, but without a hash.
    router.push(path);
  }

  // The last part of the sentence follows its link without `between`, so a text that needs a space
  // there must bring it.
  return (
    <MenuDrawer
      anchor="bottom"
      open={open}
      onClose={onClose}
      slotProps={{ paper: { role: 'dialog', 'aria-modal': true, 'aria-labelledby': titleId } }}
    >
      <Stack spacing={5} sx={{ alignItems: 'center', px: 6, py: 7 }}>
        <Typography id={titleId} variant="h4" component="h2" sx={{ textAlign: 'center', ...balancedText }}>
          {t('loginToApp', { appName })}
        </Typography>
        <Button size="large" fullWidth onClick={() => leaveFor(routerPages.Login)}>
          {t('login')}
        </Button>
        <Button size="large" fullWidth variant="outlined" onClick={() => leaveFor(routerPages.SignUp)}>
          {t('signUp')}
        </Button>
        <Typography variant="caption" component="p" sx={{ textAlign: 'center', color: 'text.secondary' }}>
          {t('agreement.before')}
          {between}
          <ExternalLink underline="always" color="inherit" href={legalDocumentUrls.termsOfService}>
            {t('agreement.term')}
          </ExternalLink>
          {between}
          {t('agreement.between')}
          {between}
          <ExternalLink underline="always" color="inherit" href={legalDocumentUrls.privacyPolicy}>
            {t('agreement.privacy')}
          </ExternalLink>
          {t('agreement.after')}
        </Typography>
      </Stack>
    </MenuDrawer>
  );
}
