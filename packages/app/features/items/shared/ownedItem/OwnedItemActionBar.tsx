/*
 * Draws the row of actions for an owned item: the menu button and shortcuts at one end, the link
 * to the comments at the other. The row itself keeps only whether the menu is open; everything
 * else comes from the props or leads to another page.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { IconButton, Icons } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import type { ItemDescriptionFragment } from '~/data/documents/fragments/ItemDescription.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ItemActionButton } from '../ItemActionButton';
import { ItemCommentLink } from '../ItemCommentLink';
import { OwnedItemMenu } from './OwnedItemMenu';

interface OwnedItemActionBarProps {
  itemId: string;
  commentCount?: number | null;
  relatedMissions: ItemDescriptionFragment['relatedMissions'];
  /**
   * May be empty. The mission button then gets no link, as its path needs the artist, and is
   * disabled.
   */
  artistId: string;
  hiddenItemInfo?: boolean;
  isUserProtected: boolean;
  issuableNft: boolean;
  /** Each of these three shows its control only when it is given. */
  onClickMerch?: () => void;
  onClickExpansion?: () => void;
  onClickProtectUserItem?: () => Promise<unknown>;
}

export function OwnedItemActionBar(props: OwnedItemActionBarProps) {
  // What remains in `menu` goes straight to `OwnedItemMenu`: `isUserProtected`, `issuableNft` and
  // `onClickProtectUserItem`. A prop added later ends up there too unless it is taken out here.
  const { itemId, commentCount, relatedMissions, artistId, hiddenItemInfo, onClickMerch, onClickExpansion, ...menu } = props;
  const { t } = useTranslator('ownedItemDetail');
  const { routerPages, generatePath } = useRouter();
  const [menuOpen, setMenuOpen] = useState(false);

  // The mission button is always drawn, but disabled without at least one related mission. A
  // single mission labelled "new" is enough for the mark on it.
  return (
    <Stack direction="row" sx={{ justifyContent: 'space-between', alignItems: 'center', minHeight: 64, px: 4, py: 2 }}>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
        <IconButton.Menu edge="start" onClick={() => setMenuOpen(true)} />
        {!hiddenItemInfo && (
          <ItemActionButton
            icon={Icons.ItemInfo}
            label={t('itemInfo')}
            href={generatePath(routerPages.OwnedItemInformation, { itemId })}
          />
        )}
        {onClickExpansion && <ItemActionButton icon={Icons.Zoom} label={t('expansion')} onClick={onClickExpansion} />}
        {onClickMerch && <ItemActionButton icon={Icons.Delivery} label={t('merch')} onClick={onClickMerch} />}
        <ItemActionButton
          icon={Icons.Mission}
          label={t('mission')}
          href={artistId ? generatePath(routerPages.ItemMissions, { artistId, itemId }) : undefined}
          disabled={!artistId || !relatedMissions?.length}
          badge={relatedMissions?.some(({ label }) => label === 'new') && <Box sx={newMark} />}
        />
      </Stack>
      <ItemCommentLink itemId={itemId} artistId={artistId} commentCount={commentCount} />
      <OwnedItemMenu itemId={itemId} open={menuOpen} onClose={() => setMenuOpen(false)} {...menu} />
    </Stack>
  );
}

/**
 * Starts 4px right of the middle and 4px above the top of the box it is positioned in. The radius
 * is a string because `sx` multiplies a plain number by the theme's radius. `as const` keeps
 * "absolute" and "border-box" as literal types, which `sx` expects.
 */
const newMark = {
  position: 'absolute',
  top: -4,
  left: 'calc(50% + 4px)',
  minWidth: 15,
  minHeight: 15,
  boxSizing: 'border-box',
  borderRadius: '8px',
  bgcolor: 'grey.200',
} as const;
