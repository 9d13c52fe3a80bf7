import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/** Says that something couldn't be loaded, and offers another try. */
export function LoadAgain({ onLoad }: { onLoad: () => unknown }) {
  const { t } = useTranslator();
  return (
    <Stack role="alert" spacing={3} sx={{ alignItems: 'center', width: '100%', my: 6 }}>
      <Typography sx={{ color: 'text.secondary' }}>{t('loadFailed')}</Typography>
      <Button variant="outlined" onClick={() => void onLoad()}>
        {t('loadAgain')}
      </Button>
    </Stack>
  );
}
