/*
 * Shows a notice whose button opens the live setting page in an external browser. The parent owns
 * `open`: the notice asks to be closed through `onClose`, either when it is dismissed or once the
 * browser has opened. A failed opening is swallowed, so it raises no unhandled rejection.
 */
import Typography from '@mui/material/Typography';
import { Button, InformationModal } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { openExternalLink } from '~/core/links/useExternalLink';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/** Sends an artist from the phone's application to a browser, the only place to broadcast from. */
export function LiveStreamNotice({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('artistSideMenu');
  const { routerPages } = useRouter();
  // The route is only a path, so the scheme and domain are added for a browser outside the
  // application.
  const address = `https://${EnvironmentConfig.domain}${routerPages.ConsoleLiveSetting}`;

  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={
        <Typography variant="h5" component="h2" sx={{ pb: 3, whiteSpace: 'pre-line' }}>
          {t('inNativeLiveStreamModalTitle')}
        </Typography>
      }
      content={t('inNativeLiveStreamModalContent')}
      buttons={
        // If no browser opens, the notice stays.
        <Button size="large" fullWidth onClick={() => openExternalLink(address).then(onClose, () => undefined)}>
          {t('openBrowser')}
        </Button>
      }
      cancelText={t('close')}
    />
  );
}
