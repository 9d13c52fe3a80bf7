/*
 * Draws the top row of the home for a signed-in fan and owns the open state of the side menu. The
 * button toggles that state, and the menu resets it through `onClose`. What the row doesn't use
 * itself is handed on to the menu.
 */
import Box from '@mui/material/Box';
import PlainIconButton from '@mui/material/IconButton';
import Stack from '@mui/material/Stack';
import { IconButton, Icons, PointDisplay } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import { useTranslator } from '~/locales/useTranslator';
import type { useGlobalHome } from './useGlobalHome';

const SideMenu = createLazyComponent(() => import('~/core/frame/SideMenu'), 'SideMenu');

/**
 * The view spreads its whole state into this component, so at run time `menuData` holds more than
 * the fields named here.
 */
type GlobalHomeHeaderProps = Pick<
  ReturnType<typeof useGlobalHome>['state'],
  'isComing' | 'currentUser' | 'isArtist' | 'followArtists' | 'memberArtists' | 'prepaidPointBalance'
>;

/** The side menu's button, the fan's points, and links to events and notifications. */
export function GlobalHomeHeader({ isComing, prepaidPointBalance, ...menuData }: GlobalHomeHeaderProps) {
  const { t } = useTranslator('iconButton');
  const { routerPages, generatePath } = useRouter();
  const [menuOpen, setMenuOpen] = useState(false);
  // Only an undefined balance with neither an answer nor an error counts as coming. A balance of
  // null goes on and shows 0 points; one still undefined after an error gives the row without
  // points. The hooks stand above this return because they must run on each render.
  if (isComing(prepaidPointBalance)) return <Box sx={{ minHeight }} />;
  return (
    <>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', minHeight, px: 5 }}>
        <PlainIconButton edge="start" aria-label={t('AvatarNoImage')} onClick={() => setMenuOpen((open) => !open)}>
          <Icons.MyPage />
        </PlainIconButton>
        <Box sx={{ flex: 1 }}>
          {prepaidPointBalance !== undefined && <PointDisplay point={(prepaidPointBalance?.balance ?? 0).toLocaleString('en')} />}
        </Box>
        {EnvironmentConfig.modules.event && <IconButton.Event href={generatePath(routerPages.GlobalEvents)} />}
        <IconButton.Notice edge="end" href={routerPages.Notifications} />
      </Stack>
      {/* Outside the row, which has no room for the retry prompt if the menu's bundle can't be loaded. */}
      <SideMenu {...menuData} open={menuOpen} onClose={() => setMenuOpen(false)} />
    </>
  );
}

/**
 * Shared by the empty box and the row, so that the content below doesn't move when the balance
 * arrives.
 */
const minHeight = 56;
