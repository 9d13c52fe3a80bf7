/*
 * Lays out the wallet screen: the points, the crypto wallet and a menu of past orders.
 * createContainer feeds it from useWallet, and the build's modules decide which parts appear.
 * refetch is handed on to the crypto block, so that it can load the account again.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { MenuListItem } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { WalletCardSkeleton } from '../shared/crypto/WalletCardSkeleton';
import { useWallet } from './useWallet';
import { WalletPointCard } from './WalletPointCard';

const { modules } = EnvironmentConfig;

/**
 * The dynamic import keeps the block's code apart from this screen. Its placeholder is the
 * skeleton that the block itself shows until the account is there, so both waits look alike.
 */
const WalletCryptoBlock = createLazyComponent(() => import('./WalletCryptoBlock'), 'WalletCryptoBlock', WalletCardSkeleton);

export function WalletTemplate({ state, refetch }: ViewProps<typeof useWallet>) {
  const { t } = useTranslator('wallet');
  const { routerPages } = useRouter();
  // After a failed load the retry prompt takes the crypto block's place, even in builds without
  // NFTs, since the balance comes from the same query.
  return (
    <PageFrame page="Wallet" header={{ title: t('title') }}>
      {modules.prepaidPoint && <WalletPointCard pointBalance={state.pointBalance} />}
      {state.failed ? <RetryPrompt /> : modules.nft && <WalletCryptoBlock account={state.account} refetch={refetch} />}
      <Typography variant="h5" component="h2" sx={{ px: { xs: 6, md: 7 }, pt: 6, pb: 2 }}>
        {t('menu')}
      </Typography>
      <List disablePadding>
        {modules.prepaidPoint && <MenuListItem divider title={t('pointOrders')} href={routerPages.PointOrders} />}
        {modules.gacha && <MenuListItem divider title={t('ticketOrders')} href={routerPages.TicketOrders} />}
      </List>
    </PageFrame>
  );
}

export const WalletContainer = createContainer(useWallet, WalletTemplate);
