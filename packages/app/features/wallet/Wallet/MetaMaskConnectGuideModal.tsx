/*
 * Shows a full-screen guide in two steps: a link to MetaMask's page in the app store, then a
 * button that opens MetaMask. Each step is a MetaMaskStepCard with its own content. The dialog
 * keeps no state, so the parent decides when it is open.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, TextLink } from 'morvel-ui';
import { openAppStorePage } from '~/core/device/storePages';
import { FullScreenDialog } from '~/core/frame/FullScreenDialog';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { openInMetaMask } from '../shared/crypto/metaMask';
import { MetaMaskStepCard } from './MetaMaskStepCard';

/**
 * An identifier for each of the two stores; openAppStorePage gets both.
 */
const metaMaskApp = { iosAppId: '1438144202', androidAppId: 'io.metamask' };

/** How to link MetaMask on a phone, where it is an application of its own. */
export function MetaMaskConnectGuideModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('metamaskWalletConnectInfoModal');
  // Opening the store page is asynchronous and may fail. The link's handler doesn't wait for it,
  // so the catch is what brings a failure to the fan instead of leaving an unhandled rejection.
  const { showError } = useMessage();
  // Neither step checks the other: a fan who has the application already can go straight to the
  // second button.
  return (
    <FullScreenDialog open={open} onClose={onClose} title={t('title')}>
      <Stack spacing={5} sx={{ p: 5 }}>
        <Typography variant="body2">{t('howTo')}</Typography>
        <MetaMaskStepCard
          stepNumber={1}
          title={t('step1.title')}
          content={
            <>
              <Typography variant="body2">{t('step1.content1')}</Typography>
              <TextLink component="button" onClick={() => void openAppStorePage(metaMaskApp).catch(showError)}>
                {t('step1.content2')}
              </TextLink>
            </>
          }
        />
        <MetaMaskStepCard
          stepNumber={2}
          title={t('step2.title')}
          content={
            <>
              <Typography variant="body2">{t('step2.content1')}</Typography>
              <Typography variant="body2" sx={{ color: 'error.main' }}>
                {t('step2.content2')}
              </Typography>
              <Button size="large" onClick={openInMetaMask}>
                {t('step2.content3')}
              </Button>
            </>
          }
        />
      </Stack>
    </FullScreenDialog>
  );
}
