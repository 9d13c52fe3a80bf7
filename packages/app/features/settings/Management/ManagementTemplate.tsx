/*
 * Lists links to the delivery, membership and purchase pages, leaving out those whose module is
 * switched off in the configuration. The membership link is the exception: a query can bring it
 * back for a user who still has memberships.
 */
import List from '@mui/material/List';
import { Icons, MenuListItem } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import { ManagementDocument } from './Management.generated';

const { modules } = EnvironmentConfig;

/**
 * Built once when the module loads, as the configuration doesn't depend on the user. `to` is a key
 * of routerPages and `title` a text key; `as const` keeps both as literal types for those lookups.
 */
const entries = [
  { title: 'deliveryManagement', to: 'DeliveryManagement', Icon: Icons.Delivery, shown: true, divider: true },
  { title: 'membershipManagement', to: 'MembershipManagement', Icon: Icons.MemberShip, shown: modules.membership, divider: true },
  { title: 'purchaseHistory', to: 'ItemOrders', Icon: Icons.PurchaseHistory, shown: modules.item, divider: false },
] as const;

export function ManagementTemplate() {
  const { t } = useTranslator('management');
  const { routerPages } = useRouter();
  // Posts lead to an artist's plans also without the module, and members need this entry to end theirs.
  const { data } = useQuery(ManagementDocument, { skip: modules.membership });
  // False for an empty list, a missing user, a pending query or a skipped one. When the query is
  // skipped the module is on, so `shown` already displays the entry. Otherwise the entry appears
  // once the answer holds at least one membership.
  const isMember = !!data?.user?.organizationPatrons?.length;

  return (
    <PageFrame page="Management" header={{ title: t('title') }}>
      <List disablePadding>
        {entries.map(
          ({ title, to, Icon, shown, divider }) =>
            (shown || (isMember && to === 'MembershipManagement')) && (
              <MenuListItem
                key={title}
                title={t(title)}
                icon={<Icon />}
                href={routerPages[to]}
                divider={divider}
                primaryTypographyProps={{ variant: 'body1' }}
              />
            ),
        )}
      </List>
    </PageFrame>
  );
}

export const ManagementContainer = () => <ManagementTemplate />;
