/*
 * Draws the row of buttons that act on one item: two links, two on/off toggles, full screen and
 * delete. It changes nothing itself but calls the handlers it is given, so the detail screen and
 * the ticket dialog can share it. Selling goes through useSelling, whose confirmation dialog is
 * rendered here too.
 */
import Stack from '@mui/material/Stack';
import { Icons } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { ItemActionButton } from '~/features/items/shared/ItemActionButton';
import { useTranslator } from '~/locales/useTranslator';
import type { ItemOperations } from '../shared/useItemOperations';
import { useSelling } from '../shared/useSelling';
import type { ConsoleItem } from './useConsoleItemDetail';

/**
 * The toggles keep the signatures of useItemOperations, while the other two take no arguments
 * because the screen already knows its item.
 */
export interface ConsoleItemActions extends Pick<ItemOperations, 'onToggleActive' | 'onToggleSelling'> {
  onFullScreen: () => void;
  onRemove: () => void;
}

interface ConsoleItemActionBarProps extends ConsoleItemActions {
  item?: ConsoleItem;
  loading: boolean;
}

export function ConsoleItemActionBar(props: ConsoleItemActionBarProps) {
  const { item, loading: disabled, onFullScreen, onToggleSelling, onToggleActive, onRemove } = props;
  const { t } = useTranslator('consoleItemDetail');
  const { routerPages, generatePath } = useRouter();
  const itemId = item?.id ?? '';
  const isPublished = item?.isPublished ?? false;
  const { isSelling, toggleSelling, confirmDialog } = useSelling(item, onToggleSelling);
  // The href is added only when there is an id and nothing is loading. For item 'a1' that gives {
  // disabled: false, href }, and while loading it gives { disabled: true } alone, so a disabled
  // button has no link to follow.
  const link = (path: string) => ({ disabled, ...(itemId && !disabled && { href: generatePath(path, { itemId }) }) });

  // The two toggles are left out while disabled, not greyed out, because their icons would state
  // something unknown: without an item, isPublished falls back to false and would show as hidden.
  return (
    <Stack direction="row" sx={{ justifyContent: 'space-between', alignItems: 'center', minHeight: 64, px: 4, py: 2 }}>
      <Stack direction="row" spacing={1}>
        <ItemActionButton icon={Icons.ItemInfo} label={t('itemInfo')} {...link(routerPages.OwnedItemInformation)} />
        <ItemActionButton icon={Icons.Zoom} label={t('fullScreen')} disabled={disabled} onClick={onFullScreen} />
      </Stack>
      <Stack direction="row" spacing={1}>
        {!disabled && (
          <>
            <ItemActionButton
              icon={isSelling ? Icons.CheckCircle : Icons.Unpublished}
              label={t('sale')}
              aria-pressed={isSelling}
              onClick={toggleSelling}
            />
            <ItemActionButton
              icon={isPublished ? Icons.Display : Icons.Hide}
              label={t('release')}
              aria-pressed={isPublished}
              onClick={() => onToggleActive(itemId, isPublished)}
            />
          </>
        )}
        <ItemActionButton icon={Icons.Pencil} label={t('edit')} {...link(routerPages.ConsoleItemEdit)} />
        <ItemActionButton icon={Icons.Trash} label={t('delete')} disabled={disabled} onClick={onRemove} />
      </Stack>
      {confirmDialog}
    </Stack>
  );
}
