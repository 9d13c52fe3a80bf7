/*
 * Offers ways to stay: fewer notifications, the community and trading, each on a card with links.
 * The notification card is always there, while the other two depend on the tenant's modules. Paths
 * are worked out here and passed to DeactivationInfoCard, which only draws them.
 */
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationInfoCard } from './DeactivationInfoCard';

/**
 * Read once, when the module loads, as these settings belong to the tenant and not to the fan.
 */
const { artistId, modules } = EnvironmentConfig;

/** What fans can do instead of deleting their account. */
export function DeactivationAlternatives() {
  const { t } = useTranslator('deactivation');
  const { routerPages, generatePath } = useRouter();
  // Artist pages need an id in their path. A tenant without a configured artist gets the global
  // home page instead, whichever page was asked for.
  const getArtistPath = (page: string) => (artistId ? generatePath(page, { artistId }) : routerPages.GlobalHome);
  // Offered outside the web only; in a browser the card has just the link for email.
  const push = { children: t('changePushNotification'), href: routerPages.PushNotificationSettings };
  const email = { children: t('changeEmailNotification'), href: routerPages.EmailNotificationSettings };

  return (
    <>
      <Typography variant="h5" component="h2" sx={{ pt: 5, pb: 4 }}>
        {t('beforeWithdrawing')}
      </Typography>
      <DeactivationInfoCard
        Icon={Icons.Notice}
        title={t('notificationTitle')}
        description={t('notificationDescription')}
        actions={getPlatform() === 'web' ? [email] : [push, email]}
      />
      {modules.thread && (
        <DeactivationInfoCard
          Icon={Icons.Thread}
          title={t('threadTitle')}
          description={t('threadDescription')}
          actions={[{ children: t('useCommunity'), href: getArtistPath(routerPages.ArtistThreads) }]}
        />
      )}
      {modules.trade && (
        <DeactivationInfoCard
          Icon={Icons.Market}
          title={t('tradeTitle')}
          description={t('tradeDescription')}
          actions={[{ children: t('takeAdvantageTrading'), href: getArtistPath(routerPages.ArtistTrade) }]}
        />
      )}
    </>
  );
}
