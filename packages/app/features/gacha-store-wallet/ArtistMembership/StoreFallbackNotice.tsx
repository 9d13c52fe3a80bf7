/*
 * Tells the fan that plans can't be opened here and shows what to search for in a browser. The
 * button is only a picture of a search field: it is disabled, and the style for that state
 * restores the normal text colour so that `host` stays readable.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/** Sends a fan whose phone's store sells no plan to the browser, where `host` does. */
export function StoreFallbackNotice({ host }: { host: string }) {
  const { t } = useTranslator('artistMembership');
  return (
    <Stack spacing={4} sx={{ alignItems: 'center', py: 6, textAlign: 'center' }}>
      <Typography variant="h5" component="h2">
        {t('cannotOpen')}
      </Typography>
      <Typography variant="body2">{t('searchBrowser')}</Typography>
      <Button
        disabled
        fullWidth
        variant="outlined"
        size="large"
        endIcon={<Icons.Search />}
        sx={{ justifyContent: 'space-between', textTransform: 'none', '&.Mui-disabled': { color: 'text.primary' } }}
      >
        {host}
      </Button>
    </Stack>
  );
}
