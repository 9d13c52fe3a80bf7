/*
 * Lays out a row of icon buttons whose content depends on the kind of build. An `organization`
 * build starts with a button for the side menu, whose open state lives here. A `standalone` build
 * has no menu, and adds buttons for events and notices for a signed-in fan. The caller's own
 * buttons come in between, as `children`.
 */
import Stack from '@mui/material/Stack';
import { alpha, type Theme } from '@mui/material/styles';
import { IconButton } from 'morvel-ui';
import { type ReactNode, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import type { useArtistTop } from './useArtistTop';

/**
 * Read once when the module loads, as the kind of build doesn't change between renders.
 */
const { applicationType, modules } = EnvironmentConfig;

/**
 * The dynamic import keeps the menu out of this module's static imports.
 */
const SideMenu = createLazyComponent(() => import('~/core/frame/SideMenu'), 'SideMenu');

/**
 * All these fields are passed on to the side menu. `currentUser` also decides whether the
 * standalone buttons appear.
 */
type ArtistTopBarProps = Pick<
  ReturnType<typeof useArtistTop>['state'],
  'currentUser' | 'isArtist' | 'followArtists' | 'memberArtists'
> & { children?: ReactNode };

/** The buttons over the artist's image; in builds with several artists they begin with the menu. */
export function ArtistTopBar({ children, ...menuData }: ArtistTopBarProps) {
  const { routerPages, generatePath } = useRouter();
  const [menuOpen, setMenuOpen] = useState(false);
  // `overImage` is applied through a selector on the row, so it also reaches icon buttons passed
  // in as `children`.
  return (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', minHeight: 48, '& .MuiIconButton-root': overImage }}>
      {applicationType === 'organization' && (
        <>
          <IconButton.AvatarNoImage size="small" onClick={() => setMenuOpen((open) => !open)} />
          <SideMenu {...menuData} open={menuOpen} onClose={() => setMenuOpen(false)} />
        </>
      )}
      <Stack direction="row" spacing={2} sx={{ flex: 1, alignItems: 'center', justifyContent: 'flex-end' }}>
        {children}
        {menuData.currentUser && applicationType === 'standalone' && (
          <>
            {modules.event && <IconButton.Event size="small" href={generatePath(routerPages.GlobalEvents)} />}
            <IconButton.Notice size="small" href={routerPages.Notifications} />
          </>
        )}
      </Stack>
    </Stack>
  );
}

/** Keeps the buttons visible on any image. */
const overImage = { bgcolor: ({ palette }: Theme) => alpha(palette.background.default, 0.7), svg: { color: 'text.primary' } };
