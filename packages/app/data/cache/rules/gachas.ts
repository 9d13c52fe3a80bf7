/*
 * Derives a gacha's end time, limited flag and sold-out state from stored fields, and reads an
 * item's weight as a percentage, so 0.123456 gives 12.3%.
 */
import { GachaRollAlgorithm } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import { dateAndTime } from '../localFields';

export const gachas: CacheRules = {
  fields: {
    Gacha: {
      formattedEndAt: dateAndTime('endAt'),
      isLimited: ({ get }) => get('rollAlgorithm') === GachaRollAlgorithm.Limited,
      // A missing count is treated like 0, so the limitless kind has to be ruled out first.
      isSoldOut: ({ get }) => get('rollAlgorithm') !== GachaRollAlgorithm.Limitless && !get('remainingLimitedItemCount'),
    },
  },
  policies: {
    GachaItem: { fields: { weight: { read: (stored?: number | null) => `${(100 * (stored ?? 0)).toPrecision(3)}%` } } },
  },
};
