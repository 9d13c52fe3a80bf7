/*
 * Lists the items that a mission requires, with how many the fan owns, and ends with the button
 * that claims the reward. It keeps no state: the parent says whether a claim is running or done,
 * and handles the press.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { MultipleItemsMissionFragment } from '../shared/MultipleItemsMission.generated';
import { RequiredItemRow } from '../shared/RequiredItemRow';

interface ItemCollectSectionProps {
  /**
   * A null list draws no rows, but the button remains.
   */
  items: readonly { item: MultipleItemsMissionFragment | null; requiredCount: number | null; ownedCount: number | null }[] | null;
  loading: boolean;
  isAnswered: boolean;
  /**
   * The button doesn't compare owned with required counts, so this is also called when the fan has
   * too few items.
   */
  onSubmitAnswerItem: () => void;
}

/** The items that the fan must own, and the button that claims the reward. */
export function ItemCollectSection({ items, loading, isAnswered, onSubmitAnswerItem }: ItemCollectSectionProps) {
  const { t } = useTranslator('missionDetail');
  // The second number is how many of the item were issued, not how many are required. With 2 owned
  // of 100 issued the row reads `2/100`, and without an issue limit `2/∞`.
  return (
    <>
      {items?.map(({ item, requiredCount, ownedCount }) => (
        <RequiredItemRow key={item?.id} item={item} requiredCount={requiredCount} unit={t('sheet')}>
          <Typography variant="caption" component="p" sx={{ color: 'text.secondary' }}>
            {`${t('numberOfOwned')} ${ownedCount ?? 0}/${item?.issuedNumber ?? '∞'}`}
          </Typography>
        </RequiredItemRow>
      ))}
      <Box sx={{ display: 'flex', justifyContent: 'center' }}>
        <Button size="large" loading={loading} disabled={isAnswered || loading} onClick={onSubmitAnswerItem} sx={{ width: 244 }}>
          {t('toEarn')}
        </Button>
      </Box>
    </>
  );
}
