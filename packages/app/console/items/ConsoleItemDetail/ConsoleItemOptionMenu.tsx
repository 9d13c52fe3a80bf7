import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { useState } from 'react';
import { IconButton, Icons } from 'morvel-ui';
import { openExternalLink } from '~/core/device/useExternalLink';
import { useRouter } from '~/core/router/useRouter';
import { absoluteUrl } from '~/core/widgets/absoluteUrl';
import { useTranslator } from '~/locales/useTranslator';

export function ConsoleItemOptionMenu({ itemId, artistId }: { itemId?: string; artistId: string }) {
  const { t } = useTranslator('consoleItemDetail');
  const { routerPages } = useRouter();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);

  function openStore() {
    setAnchor(null);
    if (itemId) void openExternalLink(absoluteUrl(routerPages.ArtistStoreItemDetail, { itemId, artistId }));
  }

  return (
    <>
      <IconButton.More
        edge="end"
        color="white"
        aria-haspopup="menu"
        aria-expanded={!!anchor}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      />
      <Menu
        open={!!anchor}
        anchorEl={anchor}
        onClose={() => setAnchor(null)}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
        transformOrigin={{ vertical: 'top', horizontal: 'right' }}
      >
        <MenuItem disabled={!itemId || !artistId} onClick={openStore}>
          {t('openStore')}
          <Icons.Window fontSize="small" sx={{ ml: 2 }} />
        </MenuItem>
      </Menu>
    </>
  );
}
