/*
 * Centres an icon, a translated sentence and a button inside the safe area. The button's address
 * is `/top` appended to the configured dynamic link URL, so it doesn't come from the router's
 * table of pages.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { StorageImage } from '../widgets/StorageImage';
import { SafeAreaContainer } from './SafeAreaContainer';

/** Shown in a browser for pages that this build offers only in the phone application. */
export function NotFoundWebPage() {
  // These texts have a namespace of their own, apart from the `notFound` one that NotFoundView
  // reads.
  const { t } = useTranslator('notFoundWeb');
  return (
    <SafeAreaContainer>
      <Stack
        component="main"
        spacing={6}
        sx={{ alignItems: 'center', justifyContent: 'center', minHeight: '100%', p: 6, boxSizing: 'border-box' }}
      >
        <StorageImage src="images/icon.png" width={120} height={120} style={{ objectFit: 'contain' }} />
        <Typography component="h1" sx={{ color: 'text.secondary', textAlign: 'center' }}>
          {t('description')}
        </Typography>
        <Button size="large" href={`${EnvironmentConfig.dynamicLinkUrl}/top`} sx={{ width: 244 }}>
          {t('openApp')}
        </Button>
      </Stack>
    </SafeAreaContainer>
  );
}
