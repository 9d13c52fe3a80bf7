/*
 * Shows which account is about to go and what is lost with it. The two warnings about data appear
 * for everyone. The one about memberships depends on the tenant's module, and the one about the
 * wallet on a query for the fan's wallet type. The last two cards also link to the page where the
 * fan can check what they have.
 */
import Typography from '@mui/material/Typography';
import { Icons, wholeWords } from 'morvel-ui';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { CurrentValue } from '~/core/forms/CurrentValue';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { CryptoWalletType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationDocument } from './Deactivation.generated';
import { DeactivationInfoCard } from './DeactivationInfoCard';

/**
 * Tenant settings, fixed for as long as the app runs.
 */
const { modules } = EnvironmentConfig;

/** Warnings: all data is deleted and can't be restored, and a membership can be ended without deleting the account. */
export function DeactivationNotes() {
  const { t } = useTranslator('deactivation');
  // The account is shown by its email, or by the display name if the email is missing; `||` lets
  // an empty email fall through too.
  const { user } = useCurrentUser();
  const { routerPages } = useRouter();
  // Only the wallet card needs this answer, so a tenant without the module sends no query. `data`
  // is then undefined and the card stays out, as it does for any wallet type other than Web3auth.
  const { data } = useQuery(DeactivationDocument, { skip: !modules.nft });
  return (
    <>
      <Typography variant="body2" sx={{ py: 5, ...wholeWords }}>
        {t('note')}
      </Typography>
      <CurrentValue title={t('account')}>{user?.email || user?.displayName}</CurrentValue>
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
      {data?.user?.cryptoWallet?.walletType === CryptoWalletType.Web3auth && (
        <DeactivationInfoCard
          type="error"
          Icon={Icons.Error}
          title={t('walletErrorTitle')}
          description={t('walletErrorDescription')}
          actions={[{ children: t('checkWallet'), href: routerPages.Wallet }]}
        />
      )}
    </>
  );
}
