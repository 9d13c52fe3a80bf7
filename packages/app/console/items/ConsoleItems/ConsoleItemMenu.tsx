/*
 * Offers the actions on one item: publish or make private, start or stop selling, and delete.
 * Publishing calls the given operation directly, selling goes through useSelling with its confirm
 * dialog, and deleting first opens DeleteItemModal.
 */
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { DeleteItemModal } from '../shared/DeleteItemModal';
import { useSelling } from '../shared/useSelling';
import type { ConsoleItemCardProps } from './ConsoleItemCard';

export function ConsoleItemMenu({ item, onToggleActive, onToggleSelling, onRemove }: ConsoleItemCardProps) {
  const { t } = useTranslator('consoleItems');
  // The pressed button both places the menu and marks it as open; null means closed.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [deleting, setDeleting] = useState(false);
  const { id, title } = item;
  // A missing value counts as private. onToggleActive is given this present state, not the wanted
  // one.
  const isPublished = item.isPublished ?? false;
  const { isSelling, toggleSelling, confirmDialog } = useSelling(item, onToggleSelling);

  // Closes the menu before acting, so that it isn't left open behind a dialog. The dialogs are
  // rendered outside Menu, which drops its content once it has closed.
  const entry = (label: string, act: () => void) => (
    <MenuItem
      onClick={() => {
        setAnchor(null);
        act();
      }}
    >
      {label}
    </MenuItem>
  );

  return (
    <>
      <IconButton.Setting
        size="small"
        aria-haspopup="menu"
        aria-expanded={!!anchor}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      />
      <Menu open={!!anchor} anchorEl={anchor} onClose={() => setAnchor(null)} slotProps={{ list: { 'aria-label': title } }}>
        {entry(t(isPublished ? 'keepPrivateLabel' : 'publishLabel'), () => onToggleActive(id, isPublished))}
        {entry(t(isSelling ? 'stopSellingLabel' : 'startSellingLabel'), toggleSelling)}
        {entry(t('deleteLabel'), () => setDeleting(true))}
      </Menu>
      {confirmDialog}
      <DeleteItemModal
        open={deleting}
        onClose={() => setDeleting(false)}
        title={t('deleteItemModalTitle')}
        onRemove={() => onRemove(id)}
      />
    </>
  );
}
