import type { BonusElementFragment, ConsecutiveLoginBonusModalFragment } from './LoginBonus.generated';

export type StampCard = Pick<ConsecutiveLoginBonusModalFragment, 'id' | 'bonuses' | 'todayTargetDate' | 'loginBonusUser'>;

const hasGift = ({ type }: BonusElementFragment) => type !== 'noBonus';

/** Today's bonus on a stamp card. On a day without a gift, also the next gift and in how many days it comes. */
export function readToday({ bonuses, todayTargetDate, loginBonusUser }: StampCard) {
  const isToday = ({ bonusKey }: BonusElementFragment) => Number(bonusKey) === todayTargetDate;
  const days = bonuses ?? [];
  const todayIndex = days.findIndex(isToday);
  const today = days[todayIndex];
  const isEmpty = today?.type === 'noBonus';
  const nextIndex = isEmpty ? days.findIndex((bonus, index) => index > todayIndex && hasGift(bonus)) : -1;
  return {
    today,
    isEmpty,
    next: days[nextIndex],
    daysToNext: nextIndex - todayIndex,
    isObtained: loginBonusUser?.obtainedBonuses?.some(isToday) ?? false,
  };
}
