/*
 * Shows an item with the number issued, either as an option in the picker or as the reward already
 * chosen. The props that are given decide which: `checked` adds a radio button, `onClose` a button
 * to remove the item.
 */
import Radio from '@mui/material/Radio';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { type ChoiceItem, ItemChoiceCard } from '../../items/shared/ItemChoiceCard';

/**
 * A null `issuedNumber` is shown as "∞".
 */
export type RewardItem = ChoiceItem & { issuedNumber: number | null };

interface RewardItemRowProps {
  item: RewardItem;
  /** Left out where there is nothing to choose from. */
  checked?: boolean;
  onSelect?: () => void;
  onClose?: () => void;
}

export function RewardItemRow({ item, checked, onSelect, onClose }: RewardItemRowProps) {
  const { t } = useTranslator('consoleMissionCreate');
  // The test is for undefined and not for truth, because an option that is not selected still
  // needs its empty radio button.
  return (
    <ItemChoiceCard
      item={item}
      checked={checked}
      onSelect={onSelect}
      // The card itself is the button.
      start={checked !== undefined && <Radio checked={checked} tabIndex={-1} aria-hidden sx={{ alignSelf: 'center', p: 0 }} />}
      end={onClose && <IconButton.Close named="Trash" size="small" onClick={onClose} sx={{ alignSelf: 'flex-start' }} />}
    >
      <Typography variant="subtitle1" component="p" sx={{ color: 'text.secondary' }}>
        {t('issuedNumber', { number: item.issuedNumber ?? '∞' })}
      </Typography>
    </ItemChoiceCard>
  );
}
