/*
 * Supplies two pieces of translated text without state: the heading that opens the list of copies
 * and the prompt shown before the rows.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';

/**
 * The title is inline so that the `free` note continues on its last line.
 */
export function NftItemsIntroHeader() {
  const { t } = useTranslator('nftItems');
  return (
    <Box sx={{ py: 4, typography: 'h5' }}>
      <Typography variant="h5" component="h2" sx={{ display: 'inline', whiteSpace: 'pre-line' }}>
        {t('issuableNft')}
      </Typography>
      <Typography variant="subtitle1" component="span">
        {t('free')}
      </Typography>
    </Box>
  );
}

export function NftSerialPrompt() {
  const { t } = useTranslator('nftItems');
  return <Typography sx={{ pt: 6, pb: 2, wordBreak: 'auto-phrase' }}>{t('selectSerialNumber')}</Typography>;
}
