/*
 * Shows the wallet: the point balance on top, and below it a menu that leads to the order
 * histories. The configured modules decide what appears, and the balance from the hook is the one
 * piece of state.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { MenuListItem } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { WalletPointCard } from './WalletPointCard';
import type { useWallet } from './useWallet';

/**
 * `prepaidPoint` governs both the balance card and the link to the point orders, so the two appear
 * or vanish together; `gacha` governs the ticket orders alone. With both off, the menu heading
 * stands over an empty list.
 */
const { modules } = EnvironmentConfig;

export function WalletTemplate({ state }: ViewProps<typeof useWallet>) {
  const { t } = useTranslator('wallet');
  const { routerNames, routerPages } = useRouter();
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.Wallet} />
        {modules.prepaidPoint && <WalletPointCard pointBalance={state.pointBalance} />}
        <Typography variant="h5" component="h2" sx={{ px: { xs: 6, md: 7 }, pt: 6, pb: 2 }}>
          {t('menu')}
        </Typography>
        <List disablePadding>
          {modules.prepaidPoint && <MenuListItem divider title={t('pointOrders')} href={routerPages.PointOrders} />}
          {modules.gacha && <MenuListItem divider title={t('ticketOrders')} href={routerPages.TicketOrders} />}
        </List>
      </BaseLayout>
    </SafeAreaContainer>
  );
}
