/*
 * Derives the display fields of gachas, and shows an item's weight as a percentage with three
 * significant digits: 0.05 becomes `5.00%`.
 */
import { GachaRollAlgorithm } from '../../types/schema.generated';
import { dateAndTime } from '../localFields';
import type { Subject } from '../Subject';

export const gachas: Subject = {
  fields: {
    Gacha: {
      formattedEndAt: dateAndTime('endAt'),
      isLimited: ({ get }) => get('rollAlgorithm') === GachaRollAlgorithm.Limited,
      // A missing remaining count reads as sold out, just like 0.
      isSoldOut: ({ get }) => get('rollAlgorithm') !== GachaRollAlgorithm.Limitless && !get('remainingLimitedItemCount'),
    },
  },
  policies: {
    GachaItem: { fields: { weight: { read: (stored?: number | null) => `${(100 * (stored ?? 0)).toPrecision(3)}%` } } },
  },
};
