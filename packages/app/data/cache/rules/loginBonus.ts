import type { StoreObject } from '@apollo/client';
import { BonusType } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import type { Change } from '../Change';
import type { Target } from '../localFields';
import { deductPoints } from './money';

export const loginBonus: CacheRules = {
  fields: {
    LoginBonus: {
      todayBonus: ({ get }) => {
        const keyOf = (bonus: Target) => get<string>('bonusKey', bonus);
        const obtained = (get<Target[]>('obtainedBonuses', get<Target>('loginBonusUser')) ?? []).map(keyOf);
        const today = String(get('todayTargetDate'));
        return get<Target[]>('bonuses')?.find((bonus) => keyOf(bonus) === today && !obtained.includes(today)) ?? null;
      },
    },
  },
  merges: {
    obtainLoginBonus: (change: Change) => {
      const bonus = change.read<StoreObject[]>('obtainedBonuses', change.read<Target>('loginBonusUser'))?.at(-1);
      if (change.read('type', bonus) === BonusType.Point)
        deductPoints(change, -(change.read<number>('point', change.read<Target>('metadata', bonus)) ?? 0));
    },
  },
};
