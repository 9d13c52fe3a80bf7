/*
 * Finds the bonus that can still be obtained today, and adds a bonus of points to the balance once
 * it is obtained.
 */
import type { StoreObject } from '@apollo/client';
import { BonusType } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import type { Change } from '../Change';
import type { CacheRecord } from '../localFields';
import { deductPoints } from './money';

export const loginBonus: CacheRules = {
  fields: {
    LoginBonus: {
      todayBonus: ({ get }) => {
        const keyOf = (bonus: CacheRecord) => get<string>('bonusKey', bonus);
        // With no obtained bonuses stored, the list is empty and today's bonus counts as open.
        const obtained = (get<CacheRecord[]>('obtainedBonuses', get<CacheRecord>('loginBonusUser')) ?? []).map(keyOf);
        const today = String(get('todayTargetDate'));
        return get<CacheRecord[]>('bonuses')?.find((bonus) => keyOf(bonus) === today && !obtained.includes(today)) ?? null;
      },
    },
  },
  merges: {
    obtainLoginBonus: (change: Change) => {
      // Only the last entry is credited, so the list has to end with the bonus just obtained.
      const bonus = change.read<StoreObject[]>('obtainedBonuses', change.read<CacheRecord>('loginBonusUser'))?.at(-1);
      if (change.read('type', bonus) === BonusType.Point)
        deductPoints(change, -(change.read<number>('point', change.read<CacheRecord>('metadata', bonus)) ?? 0));
    },
  },
};
