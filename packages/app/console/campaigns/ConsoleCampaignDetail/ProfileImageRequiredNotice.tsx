/*
 * Tells the artist that a profile image is missing and links to the page where it can be added. It
 * takes the place of the campaign's generated image; the entry cards and the entry button are
 * absent in that case too.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

export function ProfileImageRequiredNotice() {
  const { t } = useTranslator('consoleCampaignDetail');
  const { routerPages } = useRouter();
  return (
    <Stack spacing={4} sx={{ alignItems: 'center', p: 5, borderRadius: 2, bgcolor: 'grey.50' }}>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', color: 'error.main' }}>
        <Icons.Error fontSize="small" color="inherit" />
        <Typography variant="body2">{t('noProfileImageDescription')}</Typography>
      </Stack>
      <Button size="large" href={routerPages.ConsoleMyProfileEdit}>
        {t('profileImageRegister')}
      </Button>
    </Stack>
  );
}
