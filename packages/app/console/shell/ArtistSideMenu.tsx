/*
 * Renders the console's side drawer: a row with the artist's avatar and name, tiles for the areas,
 * and a section on earnings. The configured modules decide whether some entries appear, and the
 * payment type decides about revenue. Whether the drawer is open is up to the parent, so entries
 * that lead to a page also call onClose. The notice about live streams has its own state and
 * stands outside the drawer.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton, Icons, MenuDrawer, MenuListItem } from 'morvel-ui';
import { useId, useState } from 'react';
import type { AuthUser } from '~/core/auth/types';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { MenuTiles } from '~/core/frame/MenuTiles';
import { useRouter } from '~/core/router/useRouter';
import { RemoteThemeProvider } from '~/core/theme/RemoteThemeProvider';
import { styleMixins } from '~/core/theme/styleMixins';
import { ArtistPaymentType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { LiveStreamNotice } from './LiveStreamNotice';

interface ArtistSideMenuProps {
  open?: boolean;
  onClose: () => void;
  currentUser?: AuthUser | null;
  /**
   * Only Connect brings up the revenue entry; null and undefined leave it out like any other type.
   */
  paymentType?: ArtistPaymentType | null;
}

/**
 * Taken once when the module loads, and shared by the tiles and the earnings section.
 */
const { modules } = EnvironmentConfig;

/** The menu that leads to all areas of the console. */
export function ArtistSideMenu({ open = false, onClose, currentUser = null, paymentType }: ArtistSideMenuProps) {
  const { t } = useTranslator('artistSideMenu');
  const { router, routerPages } = useRouter();
  const [noticeOpen, setNoticeOpen] = useState(false);

  // On the web the drawer closes and the page changes. On other platforms neither happens: the
  // notice opens while the drawer stays as it is.
  function openLiveStream() {
    // Artists can only broadcast from a browser.
    if (getPlatform() !== 'web') return setNoticeOpen(true);
    onClose();
    router.push(routerPages.ConsoleLiveSetting);
  }

  // Gives a tile its target and closes the drawer on a click. The live stream tile does without
  // it, because the platform decides what its click does.
  const link = (href: string) => ({ href, onClick: onClose });
  // Tiles of modules that are switched off are marked as hidden, not removed, so there are always
  // seven entries.
  const tiles = [
    { label: t('home'), Icon: Icons.Home, ...link(routerPages.ConsoleDashboard) },
    { label: t('posts'), Icon: Icons.Post, ...link(routerPages.ConsolePost) },
    { label: t('items'), Icon: Icons.OwnedItems, ...link(routerPages.ConsoleItems), hidden: !modules.item },
    { label: t('collections'), Icon: Icons.Collection, ...link(routerPages.ConsoleCollections) },
    { label: t('missions'), Icon: Icons.Mission, ...link(routerPages.ConsoleMissions) },
    { label: t('liveStream'), Icon: Icons.Live, onClick: openLiveStream, hidden: !modules.liveStream },
    { label: t('setting'), Icon: Icons.Setting, ...link(routerPages.ConsoleAccountSetting) },
  ];

  return (
    <RemoteThemeProvider>
      <MenuDrawer anchor="left" open={open} onClose={onClose}>
        <Box component="nav" sx={{ width: 304, py: 4 }}>
          <ProfileRow currentUser={currentUser} onClose={onClose} />
          <MenuTiles tiles={tiles} />
          <Earnings hasRevenue={paymentType === ArtistPaymentType.Connect} onClose={onClose} />
        </Box>
      </MenuDrawer>
      <LiveStreamNotice open={noticeOpen} onClose={() => setNoticeOpen(false)} />
    </RemoteThemeProvider>
  );
}

function ProfileRow({ currentUser, onClose }: { currentUser: AuthUser | null; onClose: () => void }) {
  const { t } = useTranslator('artistSideMenu');
  const { router, routerPages } = useRouter();
  // The clicked button, which does two jobs: the menu is placed at it, and is open as long as it
  // is set.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);

  // Closes both layers, the small menu and the drawer, before it goes to the edit page.
  function editProfile() {
    setAnchor(null);
    onClose();
    router.push(routerPages.ConsoleMyProfileEdit);
  }

  return (
    <Stack direction="row" spacing={4} sx={{ alignItems: 'center', px: 6, py: 2 }}>
      <Avatar src={currentUser?.avatarUrl ?? undefined} alt="" />
      <Typography variant="body2" sx={{ flex: 1, minWidth: 0, ...styleMixins.lineCamp(2) }}>
        {currentUser?.displayName}
      </Typography>
      <IconButton.Pencil size="small" aria-haspopup="menu" onClick={({ currentTarget }) => setAnchor(currentTarget)} />
      <Menu
        open={!!anchor}
        anchorEl={anchor}
        onClose={() => setAnchor(null)}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
        transformOrigin={{ vertical: 'top', horizontal: 'right' }}
      >
        <MenuItem onClick={editProfile}>{t('consoleMyProfileEdit')}</MenuItem>
      </Menu>
    </Stack>
  );
}

/**
 * If neither entry applies, the whole section is left out, so that no heading stands above an
 * empty list. With the membership module on and a payment type other than Connect, the list has
 * the membership entry alone.
 */
function Earnings({ hasRevenue, onClose }: { hasRevenue: boolean; onClose: () => void }) {
  const { t } = useTranslator('artistSideMenu');
  const { routerPages } = useRouter();
  // Names the list after its heading. The call must stay above the early return, since React needs
  // the same hooks in the same order at each render.
  const id = useId();
  if (!hasRevenue && !modules.membership) return null;
  return (
    <>
      <Typography id={id} variant="subtitle1" component="h2" sx={{ px: 6, pt: 5, pb: 2, color: 'text.secondary' }}>
        {t('earnings')}
      </Typography>
      <Box component="ul" aria-labelledby={id} sx={{ m: 0, p: 0, listStyle: 'none' }}>
        {hasRevenue && (
          <MenuListItem icon={<Icons.Money />} title={t('revenue')} href={routerPages.ConsoleRevenue} onClick={onClose} />
        )}
        {modules.membership && (
          <MenuListItem icon={<Icons.Group />} title={t('membership')} href={routerPages.ConsoleMembership} onClick={onClose} />
        )}
      </Box>
    </>
  );
}
