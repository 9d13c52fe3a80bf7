/*
 * Draws a drawer from the left with an account row, shortcut tiles and up to two lists of artists.
 * SideMenu first reduces the nested, partly null query results to plain lists, then hands each
 * artist to a row. The drawer keeps no open state of its own: the caller owns `open`, and
 * `onClose` is passed down to the rows and tiles so that following a link also closes the menu.
 * The build's module flags decide which parts appear.
 */
import Avatar from '@mui/material/Avatar';
import Badge from '@mui/material/Badge';
import Box from '@mui/material/Box';
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { IconButton, Icons, MenuDrawer, MenuListItem } from 'morvel-ui';
import { type ReactNode, useId } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import type { AuthUser } from '../auth/types';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useRouter } from '../router/useRouter';
import { RemoteThemeProvider } from '../theme/RemoteThemeProvider';
import { styleMixins } from '../theme/styleMixins';
import { MenuTiles } from './MenuTiles';

/**
 * Read once when the module loads, so the flags are the same for every render.
 */
const { modules } = EnvironmentConfig;

interface MenuArtist {
  id: string;
  displayName?: string | null;
  avatar?: { smallUri?: string | null } | null;
  totalUnreadMentionCount?: number | null;
}

interface SideMenuProps {
  open?: boolean;
  onClose: () => void;
  /**
   * A node may be an object of another kind, without an `artist` field, and edges or nodes may be
   * null.
   */
  followArtists?: { edges?: readonly ({ node?: { artist?: MenuArtist | null } | object | null } | null)[] | null } | null;
  memberArtists?: readonly ({ artist?: MenuArtist | null } | null)[] | null;
  currentUser?: AuthUser | null;
  isArtist?: boolean;
}

/**
 * The type predicate lets `filter` narrow the list to MenuArtist, so the rows need no null checks.
 */
const isPresent = (artist: MenuArtist | null | undefined): artist is MenuArtist => Boolean(artist);

/** The menu of builds with several artists: who is signed in, where to go, and the fan's artists. */
export function SideMenu({
  open = false,
  onClose,
  followArtists,
  memberArtists,
  currentUser = null,
  isArtist = false,
}: SideMenuProps) {
  const { t } = useTranslator('sideMenu');
  const { router, routerPages, generatePath } = useRouter();
  // With the membership module off, this stays empty whatever the caller passes. Otherwise gaps
  // are dropped: `[{ artist: a }, null, { artist: null }]` becomes `[a]`.
  const members = modules.membership ? (memberArtists ?? []).map((patron) => patron?.artist).filter(isPresent) : [];
  // The `in` check comes before the access because a node without the field is allowed; such a
  // node gives null or undefined and is filtered out.
  const followed = (followArtists?.edges ?? [])
    .map((edge) => (edge?.node && 'artist' in edge.node ? edge.node.artist : null))
    .filter(isPresent);

  // The thread button stops its click from reaching the row, so the row's own `onClose` doesn't
  // run and the menu has to be closed here.
  function openThreads({ id }: MenuArtist) {
    onClose();
    router.push(generatePath(routerPages.ArtistThreads, { artistId: id }));
  }

  // Guests see no shortcuts, and an empty list loses its heading too. An artist in both lists gets
  // a row in each; the keys need to be unique only within one list.
  return (
    <RemoteThemeProvider>
      <MenuDrawer anchor="left" open={open} onClose={onClose}>
        <Box component="nav" sx={{ width: 280, py: 4 }}>
          <AccountRow currentUser={currentUser} onClose={onClose} />
          {currentUser && <Shortcuts isArtist={isArtist} onClose={onClose} />}
          {members.length > 0 && (
            <Artists title={t('artistMember')}>
              {members.map((artist) => (
                <ArtistRow key={artist.id} artist={artist} onClose={onClose} />
              ))}
            </Artists>
          )}
          {followed.length > 0 && (
            <Artists title={t('artistFollowing')}>
              {followed.map((artist) => (
                <ArtistRow
                  key={artist.id}
                  artist={artist}
                  onClose={onClose}
                  secondaryAction={modules.thread && <ThreadButton artist={artist} onClick={() => openThreads(artist)} />}
                />
              ))}
            </Artists>
          )}
        </Box>
      </MenuDrawer>
    </RemoteThemeProvider>
  );
}

/**
 * Without a user, the row becomes an invitation to register or log in and leads to `Top` instead
 * of the profile.
 */
function AccountRow({ currentUser, onClose }: { currentUser: AuthUser | null; onClose: () => void }) {
  const { t } = useTranslator('sideMenu');
  const { routerPages } = useRouter();
  return (
    <MenuListItem
      icon={currentUser ? <Avatar src={currentUser.avatarUrl ?? undefined} alt="" /> : <Icons.MemberShip />}
      title={currentUser ? currentUser.displayName : t('newRegisterOrLogin')}
      secondaryAction={<Icons.Next sx={{ display: 'block' }} />}
      href={currentUser ? routerPages.MyProfile : routerPages.Top}
      onClick={onClose}
    />
  );
}

function Shortcuts({ isArtist, onClose }: { isArtist: boolean; onClose: () => void }) {
  const { t } = useTranslator('sideMenu');
  const { routerPages } = useRouter();
  // One of these three modules is enough for the wallet tile to be offered.
  const hasWallet = modules.prepaidPoint || modules.gacha || modules.nft;
  // Entries without `hidden` are offered in every build. The others stay in the array with a flag,
  // so their order here doesn't depend on the modules.
  const shortcuts = [
    { label: t('home'), Icon: Icons.Home, href: routerPages.GlobalHome },
    { label: t('wallet'), Icon: Icons.Wallet, href: routerPages.Wallet, hidden: !hasWallet },
    { label: t('ownedItems'), Icon: Icons.OwnedItems, href: routerPages.MyOwnedItems, hidden: !modules.item },
    { label: t('tradeRequest'), Icon: Icons.Market, href: routerPages.MyTrade, hidden: !modules.trade },
    { label: t('manager'), Icon: Icons.Management, href: routerPages.Management },
    { label: t('setting'), Icon: Icons.Setting, href: routerPages.Setting },
    { label: t('notification'), Icon: Icons.Notice, href: routerPages.Notifications },
    { label: t('console'), Icon: Icons.Artist, href: routerPages.ConsoleDashboard, hidden: !isArtist },
  ];
  // Adds the same `onClick` to each entry, so a new shortcut closes the menu without further work.
  return <MenuTiles tiles={shortcuts.map((shortcut) => ({ ...shortcut, onClick: onClose }))} />;
}

function Artists({ title, children }: { title: string; children: ReactNode }) {
  // Both lists can be on the page at once, so each needs its own id to tie the list to its heading
  // for screen readers.
  const id = useId();
  return (
    <>
      <Typography id={id} variant="subtitle1" component="h2" sx={{ px: 6, pt: 5, pb: 2, color: 'text.secondary' }}>
        {title}
      </Typography>
      <List aria-labelledby={id}>{children}</List>
    </>
  );
}

function ArtistRow({
  artist,
  onClose,
  secondaryAction,
}: {
  artist: MenuArtist;
  onClose: () => void;
  secondaryAction?: ReactNode;
}) {
  const { routerPages, generatePath } = useRouter();
  return (
    <MenuListItem
      icon={<Avatar src={artist.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />}
      title={artist.displayName}
      primaryTypographyProps={{ sx: styleMixins.lineCamp(1) }}
      href={generatePath(routerPages.ArtistTop, { artistId: artist.id })}
      onClick={onClose}
      secondaryAction={secondaryAction}
    />
  );
}

function ThreadButton({ artist, onClick }: { artist: MenuArtist; onClick: () => void }) {
  const { t } = useTranslator();
  // A missing count is treated as 0, for which the badge stays invisible. The label leaves out a
  // zero as well: 3 unread gives name, community and "3", while 0 gives an empty last part whose
  // space `trim` removes.
  const unread = artist.totalUnreadMentionCount ?? 0;
  return (
    <Badge badgeContent={unread} sx={{ '& .MuiBadge-badge': { bgcolor: 'like.tap', color: 'white' } }}>
      <IconButton.Thread
        size="small"
        aria-label={[artist.displayName, t('community'), unread || ''].join(' ').trim()}
        onClick={(event) => {
          // The button lies on a row that links to the artist; the tap must not follow that link.
          event.preventDefault();
          // Keeps the row's click handler from running as well; `onClick` below does the closing
          // and the navigation.
          event.stopPropagation();
          onClick();
        }}
      />
    </Badge>
  );
}
