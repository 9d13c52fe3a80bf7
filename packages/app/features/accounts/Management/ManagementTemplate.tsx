/*
 * Lists links to the management pages, with rows that depend on the modules switched on in the
 * configuration. The delivery row is always there, while the membership and purchase rows each
 * need their module. The screen holds no state and loads no data.
 */
import List from '@mui/material/List';
import { Divider, Icons, MenuListItem } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Read once when the module loads, so a later change to EnvironmentConfig.modules by reassignment
 * doesn't reach this screen.
 */
const { modules } = EnvironmentConfig;

export function ManagementTemplate() {
  const { t } = useTranslator('management');
  const { routerNames, routerPages } = useRouter();
  // Spread into each row to give the titles one text style; as const keeps 'body1' a literal type
  // instead of a plain string.
  const row = { primaryTypographyProps: { variant: 'body1' } } as const;

  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen header={{ title: t('title'), back: true }}>
        <PageMeta title={routerNames.Management} />
        <List disablePadding>
          <MenuListItem
            {...row}
            title={t('deliveryManagement')}
            icon={<Icons.Delivery />}
            href={routerPages.DeliveryManagement}
          />
          <Divider component="li" />
          {modules.membership && (
            <>
              <MenuListItem
                {...row}
                title={t('membershipManagement')}
                icon={<Icons.MemberShip />}
                href={routerPages.MembershipManagement}
              />
              <Divider component="li" />
            </>
          )}
          {modules.item && (
            <MenuListItem {...row} title={t('purchaseHistory')} icon={<Icons.PurchaseHistory />} href={routerPages.ItemOrders} />
          )}
        </List>
      </BaseLayout>
    </SafeAreaContainer>
  );
}
