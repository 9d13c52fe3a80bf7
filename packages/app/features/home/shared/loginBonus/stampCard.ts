import type { BonusElementFragment, ConsecutiveLoginBonusModalFragment } from './LoginBonus.generated';

export type StampCard = Pick<ConsecutiveLoginBonusModalFragment, 'id' | 'bonuses' | 'todayTargetDate' | 'loginBonusUser'>;

const hasGift = ({ type }: BonusElementFragment) => type !== 'noBonus';

/** What a stamp card holds for today. On a day without a gift it tells the next one, and in how many days that comes. */
export function readToday({ bonuses, todayTargetDate, loginBonusUser }: StampCard) {
  const isToday = ({ bonusKey }: BonusElementFragment) => Number(bonusKey) === todayTargetDate;
  const days = bonuses ?? [];
  const place = days.findIndex(isToday);
  const today = days[place];
  const isEmpty = today?.type === 'noBonus';
  const nextPlace = isEmpty ? days.findIndex((bonus, index) => index > place && hasGift(bonus)) : -1;
  return {
    today,
    isEmpty,
    next: days[nextPlace],
    daysToNext: nextPlace - place,
    isObtained: loginBonusUser?.obtainedBonuses?.some(isToday) ?? false,
  };
}
