/*
 * Turns a stamp card into a dialog with two faces: the grid with a button that obtains today's
 * bonus, then the reward once that request has succeeded. `readToday` tells what today holds and
 * `bonusRewardDisplay` how it looks, while three local flags lead from one face to the other and
 * finally close the dialog.
 */
import Typography from '@mui/material/Typography';
import { EvenLines } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import type { ObtainLoginBonusInput } from '~/data/types/schema.generated';
import { BonusCard, BonusReward } from '~/features/missions/shared/BonusCard';
import { useTranslator } from '~/locales/useTranslator';
import { BonusStampGrid } from './BonusStampGrid';
import { bonusRewardDisplay } from './bonusRewardDisplay';
import { readToday, type StampCard } from './stampCard';

interface ConsecutiveBonusModalProps {
  open: boolean;
  loginBonus: StampCard | null;
  /**
   * Must reject on failure, as a resolved promise counts as a stamp.
   */
  onObtainLoginBonus: (inputs: ObtainLoginBonusInput) => Promise<unknown>;
}

/** The stamp card for logging in on consecutive days. After today's stamp it stays open and shows the reward. */
export function ConsecutiveBonusModal({ open, loginBonus, onObtainLoginBonus }: ConsecutiveBonusModalProps) {
  const { t } = useTranslator('consecutiveLoginBonus');
  const { showError } = useMessage();
  const [shown, setShown] = useState(true);
  // Set before the request, because `loginBonus` may list today's bonus as obtained once it
  // succeeds. Without this flag the card would then vanish instead of showing the reward.
  const [started, setStarted] = useState(false);
  const [hasStamp, setHasStamp] = useState(false);

  const [obtain, obtaining] = useAsyncAction(async ({ id, todayTargetDate }: StampCard) => {
    setStarted(true);
    await onObtainLoginBonus({ loginBonusId: id, bonusKey: String(todayTargetDate) });
    // Reached only on success, so after an error the stamp button is still there to try again.
    setHasStamp(true);
  });

  if (!open || !loginBonus) return null;
  const { today, isEmpty, next, daysToNext, isObtained } = readToday(loginBonus);
  if (isObtained && !started) return null;

  // On an empty day the next gift stands in: with nothing on day 2 and a ticket on day 4, this is
  // the ticket, and `daysToNext` is 2.
  const gift = bonusRewardDisplay(isEmpty ? next : today);
  const close = () => setShown(false);
  const stamp = () => void obtain(loginBonus).catch(showError);
  // Without a day to stamp, or after the stamp, the button closes the card. An empty day can be
  // stamped too, but only if there is a later gift to announce.
  const button =
    !loginBonus.todayTargetDate || hasStamp
      ? { children: t('close'), onClick: close }
      : { children: isEmpty ? t('next') : t('getBonus'), loading: obtaining, disabled: isEmpty && !next, onClick: stamp };
  const typeName = gift.typeName && t(gift.typeName);

  return (
    <BonusCard open={shown} onClose={close} width={264} title={hasStamp && isEmpty ? t('nextTitle') : t('title')} button={button}>
      {hasStamp ? (
        <>
          <BonusReward icon={gift.icon} count={`×${gift.count}`} />
          <Typography color="inherit">
            <EvenLines text={isEmpty ? t('gotNextDay', { day: daysToNext, typeName }) : t('gotBonus', { typeName })} />
          </Typography>
        </>
      ) : (
        <>
          <Typography variant="caption" component="p" color="inherit" sx={{ whiteSpace: 'pre-line' }}>
            {t('description')}
          </Typography>
          <BonusStampGrid {...loginBonus} />
        </>
      )}
    </BonusCard>
  );
}
