/*
 * Pins down what each trade status leads to: its chip, its titles, whether the trade is open and
 * which filter lists it. A table drives the lookups of `tradeStatus`, and two further tests cover
 * the filter groups and `isParty`. A new status in the schema needs a row here.
 */
import { expect, test } from 'vitest';
import { TradeCandidateNegotiationStatus, TradeNegotiationStatus } from '~/data/types/schema.generated';
import { isParty } from './tradeSides';
import { chipOf, isOpen, myTradeStatusGroups, partyTitleOf, titleOf } from './tradeStatus';

const { InProgress, BrokenOff, Dropped, Agreed, Completed, Error } = TradeNegotiationStatus;

// The columns are the status, its chip as "text colour", the title for the requester, the one for
// the candidate, the title for everybody and whether the trade is open. Only `InProgress` has
// different titles for the two parties.
test.each([
  [undefined, undefined, 'title', 'title', undefined, false],
  ['newer_than_this_version' as never, undefined, 'title', 'title', undefined, false],
  [InProgress, 'inProgress primary', 'inProgressSendTitle', 'inProgressReceiveTitle', 'in_progress', true],
  [BrokenOff, 'brokenOff grey', 'broken_offTitle', 'broken_offTitle', 'broken_off', false],
  [Dropped, 'dropped grey', 'droppedTitle', 'droppedTitle', 'dropped', false],
  [Agreed, 'agreed secondary', 'agreedTitle', 'agreedTitle', 'agreed', false],
  [Completed, undefined, 'completedTitle', 'completedTitle', 'agreed', false],
  [Error, undefined, 'error', 'error', 'error', false],
])('%s', (status, chip, requestersTitle, candidatesTitle, title, canBeSettled) => {
  const { text, color } = chipOf(status) ?? {};
  // Without a chip `text` is undefined, and `&&` passes that on instead of building "undefined
  // undefined".
  expect(text && `${text} ${color}`).toBe(chip);
  expect(partyTitleOf(status, true)).toBe(requestersTitle);
  expect(partyTitleOf(status, false)).toBe(candidatesTitle);
  expect(titleOf(status)).toBe(title);
  expect(isOpen(status)).toBe(canBeSettled);
});

test('each status of a received or requested trade belongs to exactly one filter', () => {
  // `all` holds undefined because it doesn't filter, so it adds nothing here.
  const listed = (groups: Record<string, string[] | undefined>) => Object.values(groups).flatMap((statuses) => statuses ?? []);
  // Comparing sorted lists catches a status that is missing as well as one that is in two filters.
  expect(listed(myTradeStatusGroups.candidate).sort()).toEqual(Object.values(TradeCandidateNegotiationStatus).sort());
  expect(listed(myTradeStatusGroups.request).sort()).toEqual([InProgress, BrokenOff, Dropped, Agreed].sort());
});

test('only the two who trade are parties', () => {
  const trade = { request: { requestedByUser: { id: 'ann' } }, candidates: [{ user: { id: 'bob' } }] };
  expect(['ann', 'bob', 'eve', ''].filter((id) => isParty(trade, id))).toEqual(['ann', 'bob']);
  expect(isParty({ request: { requestedByUser: null }, candidates: [] }, '')).toBe(false);
});
