/*
 * Shows an item's state as a row of a status chip, a members-only icon and a copy protection chip.
 * The status is both the translation key and the key into `chipStyles`, so a new status needs an
 * entry in both.
 */
import Chip from '@mui/material/Chip';
import Stack from '@mui/material/Stack';
import { Icons } from 'morvel-ui';
import type { ItemStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface ItemStatusChipsProps {
  status?: ItemStatus | null;
  isDrm?: boolean | null;
  isPremium?: boolean | null;
}

const chipStyles = {
  private: { color: 'text.disabled', bgcolor: 'grey.100' },
  sale: { color: 'white', bgcolor: 'secondary.main' },
  pause: { color: 'secondary.main', bgcolor: 'grey.100' },
  expired: { color: 'secondary.main', bgcolor: 'grey.100' },
} as const;

/** Whether an item is on sale, protected against copying, or for members only. */
export function ItemStatusChips({ status, isDrm, isPremium }: ItemStatusChipsProps) {
  const { t } = useTranslator('consoleItems');
  // A null or undefined status is shown as paused. The two other marks simply stay away when their
  // value is missing.
  const shown = status ?? 'pause';
  return (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
      <Chip size="small" label={t(shown)} sx={{ ...chipStyles[shown], typography: 'subtitle2' }} />
      {isPremium && <Icons.MembersOnly fontSize="small" sx={{ color: 'info.main' }} />}
      {isDrm && <Chip size="small" label={t('drm')} sx={{ color: 'white', bgcolor: 'primary.dark', typography: 'subtitle2' }} />}
    </Stack>
  );
}
