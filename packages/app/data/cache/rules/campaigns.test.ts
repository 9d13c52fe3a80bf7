/*
 * Checks both campaign states just before and after the start, and that an entry outranks the
 * start.
 */
import { now, testFields } from './testing';

testFields([
  ['Campaign', 'openStatus', { startedAt: now + 1 }, 'willOpen'],
  ['Campaign', 'openStatus', { startedAt: now - 1 }, 'ended'],
  ['Campaign', 'entryStatus', { startedAt: now + 1 }, 'canEntry'],
  ['Campaign', 'entryStatus', { startedAt: now - 1, isEntry: true }, 'isEntry'],
]);
