/*
 * Lists links to other pages, leaving out those that don't suit the fan or the application.
 */
import Box from '@mui/material/Box';
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { Icons, MenuListItem } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Read when the module loads, so EnvironmentConfig has to be filled by then.
 */
const { applicationType, modules } = EnvironmentConfig;

export function MyProfileMenu({ isArtist }: { isArtist: boolean }) {
  const { t } = useTranslator('myProfile');
  const { routerPages } = useRouter();
  // The shown flag decides whether an entry is drawn. An artist in a standalone application with
  // prepaidPoint on gets all four entries; a fan with it off gets just config and manager. The
  // href doubles as the React key, so no two entries may share one.
  const entries = [
    {
      title: t('console'),
      Icon: Icons.Artist,
      href: routerPages.ConsoleDashboard,
      shown: isArtist && applicationType === 'standalone',
    },
    { title: t('wallet'), Icon: Icons.Wallet, href: routerPages.Wallet, shown: modules.prepaidPoint },
    { title: t('config'), Icon: Icons.Setting, href: routerPages.Setting, shown: true },
    { title: t('manager'), Icon: Icons.Management, href: routerPages.Management, shown: true },
  ];

  return (
    <Box component="section">
      <Typography variant="h6" component="h2" sx={{ px: 5, mb: 2 }}>
        {t('menu')}
      </Typography>
      <List disablePadding>
        {entries
          .filter(({ shown }) => shown)
          .map(({ title, Icon, href }) => (
            <MenuListItem
              key={href}
              divider
              title={title}
              icon={<Icon />}
              href={href}
              primaryTypographyProps={{ variant: 'body1' }}
              sx={{ minHeight: { xs: 52, md: 56 } }}
            />
          ))}
      </List>
    </Box>
  );
}
