import Typography from '@mui/material/Typography';
import { Icons, wholeWords } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationInfoCard } from './DeactivationInfoCard';

/** Warnings: all data is deleted, and can't be restored. */
export function DeactivationNotes() {
  const { t } = useTranslator('deactivation');
  return (
    <>
      <Typography variant="body2" sx={{ py: 5, ...wholeWords }}>
        {t('note')}
      </Typography>
      <DeactivationInfoCard type="error" Icon={Icons.Error} title={t('dataErrorTitle')} description={t('dataErrorDescription')} />
      <DeactivationInfoCard
        type="error"
        Icon={Icons.Error}
        title={t('revertDataErrorTitle')}
        description={t('revertDataErrorDescription')}
      />
    </>
  );
}
