import { expect, test } from 'vitest';
import { OperationError, transportError } from '~/data/client/OperationError';
import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';
import { judgeFailedUses } from './judgeFailedUses';
import { pickUsableTicketSerialIds } from './pickUsableTicketSerialIds';
import { summarizeTickets } from './summarizeTickets';

const now = 1_800_000_000_000;
const hour = 3_600_000;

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

/** Called A, B, C … */
const hold = (...tickets: object[]) =>
  tickets.map((ticketStatus, place) => {
    const id = String.fromCharCode(65 + place);
    return { id, serial: { id, ticketStatus } } as UserItemSerialDetailFragment;
  });

const nothing = { disabled: false, unusedCount: 0, formattedUsedAt: null, formattedExpiredAt: null, succeed: false };

test.each([
  ['one to use', hold(usable), {}],
  ['one used', hold(used(-3)), { disabled: true, succeed: true, formattedUsedAt: 'used -3' }],
  ['one expired', hold(expired(-3)), { disabled: true }],
  ['some used, some not', hold(used(-3), usable, expired(-1), usable), { unusedCount: 2 }],
  ['the last of several', hold(used(-3), usable), { unusedCount: 1 }],
  [
    'all used: the latest counts',
    hold(used(-7), used(-2), used(-5)),
    { disabled: true, succeed: true, formattedUsedAt: 'used -2' },
  ],
  ['one used, one expired', hold(expired(-1), used(-2)), { disabled: true, succeed: true, formattedUsedAt: 'used -2' }],
  ['all expired, none used', hold(expired(-9), expired(-4)), { disabled: true, formattedExpiredAt: 'until -4' }],
])('summary: %s', (_, serials, expected) => {
  expect(summarizeTickets(serials)).toEqual({ ...nothing, ...expected });
});

test.each([
  ['skips what is used or expired', hold(used(-1), usable, expired(-1), usable), 2, ['B', 'D']],
  ['gives what there is', hold(used(-1), usable, expired(-1), usable), 5, ['B', 'D']],
  ['takes the first in the list, not the first to expire', hold(ticket(null, now + 9 * hour), usable), 1, ['A']],
  ['nothing left', hold(used(-1)), 1, []],
])('choice: %s', (_, serials, count, expected) => {
  expect(pickUsableTicketSerialIds(serials, count)).toEqual(expected);
});

const lost = transportError(undefined);
const refusal = new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });
const broken = new OperationError('', { graphQLErrors: [{ message: 'Internal server error' }] });

// Of five tickets, three were sent: A, B and C.
test.each([
  ['C was refused', { C: refusal }, hold(used(0), used(0), usable, usable, usable), ['C'], refusal],
  ['C was used, only the answer got lost', { C: lost }, hold(used(0), used(0), used(0), usable, usable), [], undefined],
  ['C was used, and then the server broke', { C: broken }, hold(used(0), used(0), used(0), usable, usable), [], undefined],
  ['C never arrived', { C: lost }, hold(used(0), used(0), usable, usable, usable), ['C'], lost],
  ['somebody was faster with C', { A: lost, C: refusal }, hold(used(0), used(0), used(0), usable, usable), [], refusal],
  ['the holding could not be read again', { B: lost, C: lost }, [], ['B', 'C'], lost],
])('after a half failure: %s', (_, errors, serials, left, told) => {
  const failed = Object.entries(errors).map(([serialId, error]) => ({ serialId, error }));
  const { unused, error } = judgeFailedUses(failed, serials);
  expect(unused.map(({ serialId }) => serialId)).toEqual(left);
  expect(error).toBe(told);
});
