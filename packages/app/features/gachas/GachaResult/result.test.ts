/*
 * Checks two rules without rendering: which dialog another draw opens for a given purse, and which
 * cards of a draw are marked as first-time super-rare. Both are tables of cases that end with the
 * expected result.
 */
import { expect, test } from 'vitest';
import { listResultCards, markFirstTimeRare } from '../shared/resultCards';
import { chooseDrawAgain } from './chooseDrawAgain';

const byPoints = { gachaRollType: 'prepaid_point', price: 300 };
/**
 * At price 0 points can't pay, however many there are.
 */
const byTickets = { gachaRollType: 'gacha_ticket', price: 0 };
const byEither = { gachaRollType: 'gacha_ticket', price: 300 };
/**
 * Five are left: a draw of ten is refused despite enough points, a single one is allowed.
 */
const few = { ...byPoints, isLimited: true, remainingLimitedItemCount: 5 };

test.each([
  ['exactly enough points', byPoints, 10, { points: 3000 }, 'confirmByPoint'],
  ['one point short', byPoints, 10, { points: 2999 }, null],
  ['tickets are no points', byPoints, 1, { tickets: 50 }, null],
  ['the last ticket', byTickets, 1, { tickets: 1 }, 'confirmByTicket'],
  ['nine tickets for ten draws', byTickets, 10, { tickets: 9, points: 50_000 }, null],
  ['tickets suffice without a point', byEither, 10, { tickets: 10 }, 'confirmByTicket'],
  ['points suffice without a ticket', byEither, 10, { tickets: 9, points: 3000 }, 'payByPoints'],
  ['neither suffices', byEither, 10, { tickets: 9, points: 2999 }, null],
  ['fewer left than wanted', few, 10, { points: 50_000 }, null],
  ['one of the last', few, 1, { points: 300 }, 'confirmByPoint'],
])('drawing again: %s', (_, gacha, count, purse, dialog) => {
  // The purse comes last and replaces the zeros, so each case names only what the fan holds.
  expect(chooseDrawAgain({ gacha, count, tickets: 0, points: 0, ...purse })).toBe(dialog);
});

/**
 * `count` is what this draw gave and `number` what the fan owns now; equal values mean none was
 * owned before.
 */
const reward = (itemId: string, rarityId: string, count: number, number: number) =>
  ({ itemId, count, userItem: { id: itemId, number, item: { id: itemId, rarity: { id: rarityId } } } }) as never;

test.each([
  ['every copy is from this draw: the first one', [reward('vega', 'superrare', 3, 3)], [0]],
  ['one was owned before', [reward('vega', 'superrare', 1, 2)], []],
  ['rare only', [reward('dawn', 'rare', 1, 1)], []],
  [
    'two different ones',
    [reward('moon', 'common', 2, 2), reward('vega', 'superrare', 2, 2), reward('deneb', 'superrare', 1, 1)],
    [2, 4],
  ],
])('first-time super-rare: %s', (_, rewards, marked) => {
  const cards = markFirstTimeRare(listResultCards(rewards), 'superrare');
  // Collects the positions of the marked cards. Two moons take 0 and 1, two vegas 2 and 3, and
  // deneb 4, so [2, 4] marks the first copy of each.
  expect(cards.flatMap(({ fistTimeObtainedRareItem }, index) => (fistTimeObtainedRareItem ? index : []))).toEqual(marked);
});
