/*
 * Checks what a tap on a draw button opens, one table row per case. Each row spreads a base
 * request and overrides only what its case is about, so that rows next to each other show where
 * one outcome turns into another.
 */
import { expect, test } from 'vitest';
import { decideDraw } from './decideDraw';

/**
 * Ten draws at 300 cost 3000, so a balance of 3000 can pay and 2999 is one short.
 */
const points = { rollType: 'prepaid_point', price: 300, held: 0, sellsPoints: true, sellsTickets: true } as const;
const tickets = { rollType: 'gacha_ticket', price: 0, balance: 50_000, sellsPoints: true, sellsTickets: true } as const;
/**
 * Takes both currencies: held tickets are tried first, then the price in points.
 */
const either = { ...tickets, price: 300 } as const;
/**
 * With nothing on sale, a draw can only be paid from the balance: 299 fails against a price of
 * 300.
 */
const unsold = { ...either, held: 0, sellsPoints: false, sellsTickets: false } as const;

test.each([
  ['exactly enough points', { ...points, count: 10, balance: 3000 }, 'confirmByPoint'],
  ['one point short', { ...points, count: 10, balance: 2999 }, 'pointShortage'],
  ['exactly enough tickets', { ...tickets, count: 10, held: 10 }, 'confirmByTicket'],
  ['nine tickets for ten draws', { ...tickets, count: 10, held: 9 }, 'ticketDrawer'],
  [
    'no ticket where none can be bought',
    { ...tickets, count: 1, held: 0, sellsPoints: false, sellsTickets: false },
    'tellShortage',
  ],
  ['no ticket where they are only given away', { ...tickets, count: 1, held: 0, sellsTickets: false }, 'tellShortage'],
  [
    'ten draws for points where tickets are only given away',
    { ...either, count: 10, held: 9, balance: 0, sellsTickets: false },
    'payByPoints',
  ],
  ['no ticket where points will do', { ...either, count: 1, held: 0 }, 'payByPoints'],
  ['ten draws where points will do', { ...either, count: 10, held: 9 }, 'ticketDrawer'],
  ['ten draws where points will do, and no tickets are on sale', { ...unsold, count: 10, balance: 3000 }, 'payByPoints'],
  ['one point short where none are on sale', { ...unsold, count: 1, balance: 299 }, 'tellShortage'],
  ['tickets before points', { ...either, count: 1, held: 1 }, 'confirmByTicket'],
] as const)('%s', (_, draw, opens) => {
  expect(decideDraw(draw)).toBe(opens);
});
