/*
 * Puts the two dialogs in sequence: the stamp card opens only while the data holds no
 * `todayBonus`.
 */
import { ConsecutiveBonusModal } from './ConsecutiveBonusModal';
import { DailyBonusModal } from './DailyBonusModal';
import type { useLoginBonus } from './useLoginBonus';

/** The day's bonus and then the stamp card, each once a day. */
export function LoginBonusDialogs({
  todayBonus,
  continuousLoginBonus,
  onObtain,
  onObtainLoginBonus,
}: ReturnType<typeof useLoginBonus>) {
  // The keys remount a dialog when its day changes, so that one closed yesterday can open again.
  return (
    <>
      <DailyBonusModal key={`day ${todayBonus?.bonusKey}`} loginBonus={todayBonus} onObtain={onObtain} />
      <ConsecutiveBonusModal
        key={`stamp ${continuousLoginBonus?.todayTargetDate}`}
        open={!todayBonus}
        loginBonus={continuousLoginBonus}
        onObtainLoginBonus={onObtainLoginBonus}
      />
    </>
  );
}
