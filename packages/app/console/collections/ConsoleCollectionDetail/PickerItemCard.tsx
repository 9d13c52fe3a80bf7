import Typography from '@mui/material/Typography';
import { memo } from 'react';
import { EmphasizedNumber, Icons } from 'morvel-ui';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ItemChoiceCard } from '../../items/shared/ItemChoiceCard';

interface PickerItemCardProps {
  item: ItemSelectBoxFragment;
  checked: boolean;
  onSelect: (id: string) => void;
}

export const PickerItemCard = memo(function PickerItemCard({ item, ...choice }: PickerItemCardProps) {
  const { t } = useTranslator('consoleCollectionCreate');
  return (
    <ItemChoiceCard item={item} {...choice} end={item.isPremium && <Icons.MembersOnly sx={{ color: 'info.main' }} />}>
      <Typography variant="subtitle1" component="p" sx={{ color: 'text.secondary' }}>
        {t('issuedNumber', { number: item.issuedNumber ?? '∞' })}
      </Typography>
      <EmphasizedNumber variant="h5" component="p" sx={{ color: 'secondary.main' }}>
        {t('price', { number: item.price ?? 0 })}
      </EmphasizedNumber>
    </ItemChoiceCard>
  );
});
