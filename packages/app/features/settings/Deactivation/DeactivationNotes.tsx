import Typography from '@mui/material/Typography';
import { Icons, wholeWords } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationInfoCard } from './DeactivationInfoCard';

const { modules } = EnvironmentConfig;

/** Warnings: all data is deleted and can't be restored, and a membership can be ended without deleting the account. */
export function DeactivationNotes() {
  const { t } = useTranslator('deactivation');
  const { routerPages } = useRouter();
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
      {modules.membership && (
        <DeactivationInfoCard
          type="error"
          Icon={Icons.Error}
          title={t('membershipErrorTitle')}
          description={t('membershipErrorDescription')}
          actions={[{ children: t('checkMemberships'), href: routerPages.MembershipManagement }]}
        />
      )}
    </>
  );
}
