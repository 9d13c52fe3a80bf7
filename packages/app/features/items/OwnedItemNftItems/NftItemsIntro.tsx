import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';

export function NftItemsIntroHeader() {
  const { t } = useTranslator('nftItems');
  return (
    <Stack direction="row" sx={{ alignItems: 'flex-end', py: 4 }}>
      <Typography variant="h5" component="h2" sx={{ whiteSpace: 'pre-line' }}>
        {t('issuableNft')}
      </Typography>
      <Typography variant="subtitle1" component="p">
        {t('free')}
      </Typography>
    </Stack>
  );
}

export function NftSerialPrompt() {
  const { t } = useTranslator('nftItems');
  return <Typography sx={{ pt: 6, pb: 2 }}>{t('selectSerialNumber')}</Typography>;
}
