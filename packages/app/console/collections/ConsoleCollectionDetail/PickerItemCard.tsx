/*
 * Draws one selectable item for a picker: its issued number and price inside ItemChoiceCard, with
 * a members-only icon if it is premium. An item without an issued number shows ∞, one without a
 * price shows 0. Because of memo, a parent that keeps item, checked and onSelect identical spares
 * the card a render.
 */
import Typography from '@mui/material/Typography';
import { EmphasizedNumber, Icons } from 'morvel-ui';
import { memo } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { ItemChoiceCard } from '../../items/shared/ItemChoiceCard';
import type { ItemChoice } from '../../items/shared/ItemPickerDialog';

export const PickerItemCard = memo(function PickerItemCard({ item, checked, onSelect }: ItemChoice) {
  const { t } = useTranslator('consoleCollectionCreate');
  return (
    <ItemChoiceCard
      item={item}
      checked={checked}
      onSelect={() => onSelect(item)}
      end={item.isPremium && <Icons.MembersOnly sx={{ color: 'info.main' }} />}
    >
      <Typography variant="subtitle1" component="p" sx={{ color: 'text.secondary' }}>
        {t('issuedNumber', { number: item.issuedNumber ?? '∞' })}
      </Typography>
      <EmphasizedNumber variant="h5" component="p" sx={{ color: 'secondary.main' }}>
        {t('price', { number: item.price ?? 0 })}
      </EmphasizedNumber>
    </ItemChoiceCard>
  );
});
