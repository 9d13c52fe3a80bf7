/*
 * Checks the two pure helpers behind using tickets: `summarizeTickets`, which condenses a list of
 * serials into what is shown, and `pickUsableTicketSerialIds`, which chooses the serials to spend.
 * Both are fed by small builders that place tickets in hours relative to one fixed moment, so an
 * expected text such as `until 1` can be read straight off the input. Each table row names its
 * rule first and then gives input and result.
 */
import { expect, test } from 'vitest';
import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';
import { pickUsableTicketSerialIds } from './pickUsableTicketSerialIds';
import { summarizeTickets } from './summarizeTickets';

/**
 * A fixed time in milliseconds rather than the real clock, so every offset divides back to whole
 * hours.
 */
const now = 1_800_000_000_000;
const hour = 3_600_000;

/**
 * Takes absolute times. A missing expiry counts as Infinity, so such a ticket stays usable, and a
 * time of null leaves its formatted text null too. With an expiry of `now - 3 * hour`,
 * `canUseTicket` is false and the text is `until -3`.
 */
const ticket = (usedAt: number | null, expiredAt: number | null) => ({
  usedAt,
  expiredAt,
  isUsed: usedAt !== null,
  canUseTicket: usedAt === null && (expiredAt ?? Infinity) > now,
  formattedUsedAt: usedAt && `used ${(usedAt - now) / hour}`,
  formattedExpiredAt: expiredAt && `until ${(expiredAt - now) / hour}`,
});
const usable = ticket(null, now + hour);
const used = (at: number) => ticket(now + at * hour, null);
const expired = (at: number) => ticket(null, now + at * hour);

/** Their ids are A, B, C … */
const createSerials = (...tickets: object[]) =>
  tickets.map((ticketStatus, index) => {
    // 65 is the code of `A`, so the third ticket, at index 2, becomes `C`.
    const id = String.fromCharCode(65 + index);
    return { id, serial: { id, ticketStatus } } as UserItemSerialDetailFragment;
  });

/**
 * Spread beneath each expectation, so a row lists just the fields that differ, while `toEqual`
 * still compares the rest.
 */
const nothing = { disabled: false, unusedCount: 0, formattedUsedAt: null, formattedExpiredAt: null, succeed: false };

// `unusedCount` stays 0 for a single serial and is counted for several: in the mixed row five
// tickets give 3, as the used and the expired one drop out.
test.each([
  ['one to use', createSerials(usable), { formattedExpiredAt: 'until 1' }],
  ['one used', createSerials(used(-3)), { disabled: true, succeed: true, formattedUsedAt: 'used -3' }],
  ['one expired', createSerials(expired(-3)), { disabled: true, formattedExpiredAt: 'until -3' }],
  [
    'some used, some not: the next to expire counts',
    createSerials(used(-3), ticket(null, null), ticket(null, now + 9 * hour), usable, expired(-1)),
    { unusedCount: 3, formattedExpiredAt: 'until 1' },
  ],
  ['the last of several', createSerials(used(-3), usable), { unusedCount: 1, formattedExpiredAt: 'until 1' }],
  [
    'all used: the latest counts',
    createSerials(used(-7), used(-2), used(-5)),
    { disabled: true, succeed: true, formattedUsedAt: 'used -2' },
  ],
  [
    'one used, one expired',
    createSerials(expired(-1), used(-2)),
    { disabled: true, succeed: true, formattedUsedAt: 'used -2', formattedExpiredAt: 'until -1' },
  ],
  ['all expired, none used', createSerials(expired(-9), expired(-4)), { disabled: true, formattedExpiredAt: 'until -4' }],
])('summary: %s', (_, serials, expected) => {
  expect(summarizeTickets(serials)).toEqual({ ...nothing, ...expected });
});

// Asking for 5 where two are usable gives two ids instead of failing; `useTickets` reports the
// missing three as still to be used.
test.each([
  ['skips what is used or expired', createSerials(used(-1), usable, expired(-1), usable), 2, ['B', 'D']],
  ['gives what there is', createSerials(used(-1), usable, expired(-1), usable), 5, ['B', 'D']],
  ['takes the first in the list, not the first to expire', createSerials(ticket(null, now + 9 * hour), usable), 1, ['A']],
  ['nothing left', createSerials(used(-1)), 1, []],
])('choice: %s', (_, serials, count, expected) => {
  expect(pickUsableTicketSerialIds(serials, count)).toEqual(expected);
});
