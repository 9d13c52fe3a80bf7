/*
 * Draws one item mission: a row for each required item, the claim button and the expiry date, if
 * there is one. Pressing the button calls `onSubmitAnswerItem`, whose result decides what follows.
 * A number of missing items opens `MissingItemsModal`, nothing leaves the card as it is, and a
 * rejection goes to `showError`.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { cardStyle } from '~/core/widgets/cardStyle';
import { useTranslator } from '~/locales/useTranslator';
import { MissingItemsModal } from '../shared/MissingItemsModal';
import { MissionLabelBadge, onCardEdge } from '../shared/MissionLabelBadge';
import { RequiredItemRow } from '../shared/RequiredItemRow';
import type { RelatedMissionDetailFragment } from './ItemMissions.generated';

interface ItemMissionCardProps {
  mission: RelatedMissionDetailFragment;
  /** Resolves with the number of missing items, or with nothing once the fan has the reward. */
  onSubmitAnswerItem: (missionId: string) => Promise<number | undefined>;
}

/** An item mission: the items that it requires, its reward, and a button that claims it. */
export function ItemMissionCard({ mission, onSubmitAnswerItem }: ItemMissionCardProps) {
  const { t } = useTranslator('itemMissions');
  const { showError } = useMessage();
  // Kept apart from `open`, so closing the modal doesn't change the number that it shows on its
  // way out.
  const [missing, setMissing] = useState(0);
  const [open, setOpen] = useState(false);
  const { id, label, formattedExpiredAt, content, reward } = mission;
  // Only `ItemCollectContent` has items to list. Other content, or a null list, gives an empty
  // array, and the card then has no item rows but keeps its button.
  const items = (content?.__typename === 'ItemCollectContent' && content.items) || [];

  const [getReward, busy] = useAsyncAction(async () => {
    const number = await onSubmitAnswerItem(id);
    // Undefined means that the fan has the reward, and 0 is treated the same way. A result of 2
    // goes on to open the modal with the number 2.
    if (!number) return;
    setMissing(number);
    setOpen(true);
  });

  // The button is closed by the labels `clear` and `expired` alone; with another label, or none,
  // it can be pressed even if items are missing, since that is found out by the claim. The
  // reward's text is repeated in each item's row, with 0 tickets when the reward has none.
  return (
    <Card elevation={0} sx={{ ...cardStyle(true), px: 4, py: 5 }}>
      <MissionLabelBadge label={label} sx={onCardEdge} />
      <Stack spacing={5}>
        {items.map(({ item, requiredCount }) => (
          <RequiredItemRow key={item?.id} item={item} requiredCount={requiredCount} unit={t('sheet')}>
            <Typography variant="caption" component="p">
              {`${t('reward')} ${t('gachaTicket', { number: reward?.gachaTicket?.count ?? 0 })}`}
            </Typography>
          </RequiredItemRow>
        ))}
        <Stack spacing={3} sx={{ alignItems: 'center' }}>
          <Button
            size="large"
            disabled={label === 'clear' || label === 'expired'}
            loading={busy}
            onClick={() => getReward().catch(showError)}
            sx={{ width: 244 }}
          >
            {t('toEarn')}
          </Button>
          {formattedExpiredAt && (
            <Typography variant="caption" component="p" sx={{ color: 'text.secondary' }}>
              {`${t('expirationDate')} ${t('expiration', { date: formattedExpiredAt })}`}
            </Typography>
          )}
        </Stack>
      </Stack>
      <MissingItemsModal open={open} onClose={() => setOpen(false)} number={missing} t={t} />
    </Card>
  );
}
