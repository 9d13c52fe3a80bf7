/*
 * Shows a full-screen dialog with the item's header above a table of its owners. It loads nothing
 * itself: the portfolio and the paged owners come from the useOwnItem result of the step that
 * opens it, and that step also holds the open state.
 */
import Stack from '@mui/material/Stack';
import { IconButton } from 'morvel-ui';
import { FullScreenDialog } from '~/core/frame/FullScreenDialog';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import { ItemInformationHeader } from '~/features/items/shared/ItemInformationHeader';
import { SerialOwnerTable } from '~/features/items/shared/SerialOwnerTable';
import { useTranslator } from '~/locales/useTranslator';
import type { useOwnItem } from './useOwnItem';

interface SerialOwnersDialogProps extends Pick<ReturnType<typeof useOwnItem>, 'portfolio' | 'owners'> {
  open: boolean;
  onClose: () => void;
}

/** Who else holds the item, and which copies. */
export function SerialOwnersDialog({ open, onClose, portfolio, owners }: SerialOwnersDialogProps) {
  const { t } = useTranslator('itemInformation');
  const help = useExternalLink(helpPageUrl('serialNumber'));
  // Without a portfolio all four are undefined. The header is then left out, and the table is
  // rendered with the owners alone, so the dialog can be mounted before the item has loaded.
  const { item, number, user, serials } = portfolio ?? {};
  return (
    <FullScreenDialog open={open} onClose={onClose} title={t('title')} right={<IconButton.Help color="primary.main" {...help} />}>
      <Stack spacing={7} sx={{ px: 5, py: 4 }}>
        {item && <ItemInformationHeader item={item} number={number} user={user} />}
        <SerialOwnerTable {...owners.list} user={user} serials={serials} itemSerials={owners.page} />
      </Stack>
    </FullScreenDialog>
  );
}
