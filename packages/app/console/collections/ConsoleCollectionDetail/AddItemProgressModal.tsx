import CircularProgress from '@mui/material/CircularProgress';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/** Covers the picker until the server has answered. */
export function AddItemProgressModal({ open }: { open: boolean }) {
  const { t } = useTranslator('consoleItemCreate');
  return (
    <InformationModal
      open={open}
      title={t('itemOrdering')}
      content={
        <Stack direction="row" spacing={4} sx={{ alignItems: 'center', justifyContent: 'center' }}>
          <CircularProgress size={30} />
          <Typography variant="subtitle1" component="p">
            {t('step1Description')}
          </Typography>
        </Stack>
      }
    />
  );
}
