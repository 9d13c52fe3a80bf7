/*
 * Checks gacha end times, weights as percentages with three significant digits, and the sold-out
 * state; a missing or zero end gives null, and a null weight counts as 0.
 */
import { now, testFields } from './testing';

testFields([
  ['Gacha', 'formattedEndAt', { endAt: now }, '2024/05/01 12:30'],
  ['Gacha', 'formattedEndAt', { endAt: 0 }, null],
  ['Gacha', 'formattedEndAt', {}, null],
  ['GachaItem', 'weight', { weight: 0.05 }, '5.00%'],
  ['GachaItem', 'weight', { weight: 0.123456 }, '12.3%'],
  ['GachaItem', 'weight', { weight: 1 }, '100%'],
  ['GachaItem', 'weight', { weight: null }, '0.00%'],
  ['Gacha', 'isSoldOut', { rollAlgorithm: 'limited', remainingLimitedItemCount: 0 }, true],
  ['Gacha', 'isSoldOut', { rollAlgorithm: 'limitless' }, false],
]);
