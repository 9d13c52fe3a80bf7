/*
 * Draws the menu of account settings as a list of links. accountEntries decides which rows there
 * are and in what order; the template only translates each title and looks up the path of its
 * page.
 */
import List from '@mui/material/List';
import { MenuListItem } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { accountEntries } from './accountEntries';

export function AccountSettingTemplate() {
  const { t } = useTranslator('accountSettings');
  // `to` is a key of `routerPages`, not a path, so an entry must name an existing page.
  const { routerPages } = useRouter();
  return (
    <PageFrame page="AccountSetting" header={{ title: t('title') }}>
      <List disablePadding sx={{ bgcolor: 'grey.50' }}>
        {accountEntries.map(({ title, to }) => (
          <MenuListItem
            key={title}
            title={t(title)}
            href={routerPages[to]}
            divider
            primaryTypographyProps={{ variant: 'body1' }}
            sx={{ height: { xs: 52, md: 56 } }}
          />
        ))}
      </List>
    </PageFrame>
  );
}

export const AccountSettingContainer = () => <AccountSettingTemplate />;
