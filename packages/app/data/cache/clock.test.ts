// @vitest-environment jsdom
import { gql } from '@apollo/client';
import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '../dates/DateUtil';
import { startClock } from './clock';
import { createCache } from './createCache';
import { day, hour, now } from './rules/testing';

// Fakes `Date` along with the timers, since the clock plans each tick from the time of day.
beforeEach(() => {
  vi.useFakeTimers({ now });
});

// The locale and the `TZ` variable outlive a test: left in Japanese, the next one would not find
// "an hour ago".
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  dayjs.locale('en');
});

const minute = 60_000;

const ticket = (expiredAt: number) => ({ __typename: 'TicketStatus', isUsed: false, expiredAt });
const comment = (createdAt: number) => ({ __typename: 'Comment', createdAt });

/** A cache with a clock and what a page shows of it. */
function openPage(data: object) {
  const cache = createCache();
  startClock(cache);
  cache.restore({ ROOT_QUERY: { __typename: 'Query', ...data } });
  return cache;
}

test.each([
  ['an hour', hour],
  ['three days', 3 * day],
])('a ticket on display ends on time, %s after the page was opened', (_, timeLeft) => {
  let shown: unknown;
  openPage({ ticket: ticket(now + timeLeft) }).watch({
    query: gql`{ ticket { canUseTicket @client } }`,
    optimistic: true,
    immediate: true,
    // `shown` changes only through this callback, so a tick that evicted without notifying would
    // fail the test.
    callback: ({ result }) => {
      shown = result;
    },
  });
  vi.advanceTimersByTime(timeLeft);
  expect(shown).toMatchObject({ ticket: { canUseTicket: true } });
  // Ticks come 1 ms after a full minute, so `now` has to be one: the first wait is 60,001 ms, each
  // later one 60,000, and a tick falls exactly here.
  vi.advanceTimersByTime(1);
  expect(shown).toMatchObject({ ticket: { canUseTicket: false } });
});

test('times are shown in the current language, near and far ones', () => {
  const query = gql`{ near { formattedCreatedAt @client } far { formattedCreatedAt @client } }`;
  const cache = openPage({ near: comment(now - hour), far: comment(now - 3 * day) });
  const show = () => cache.read({ query, optimistic: false });

  expect(show()).toMatchObject({ near: { formattedCreatedAt: 'an hour ago' }, far: { formattedCreatedAt: '3 days ago' } });
  vi.advanceTimersByTime(hour);
  expect(show()).toMatchObject({ near: { formattedCreatedAt: '2 hours ago' }, far: { formattedCreatedAt: '3 days ago' } });
  dayjs.locale('ja');
  // The new locale alone evicts nothing. The event does, and takes the hourly field along whatever
  // the hour, so the far text changes too.
  window.dispatchEvent(new Event('languagechange'));
  expect(show()).toMatchObject({ near: { formattedCreatedAt: '2時間前' }, far: { formattedCreatedAt: '3日前' } });
});

test('a phone that has slept for days catches up within the minute', () => {
  const cache = openPage({ comment: comment(now - 3 * day) });
  const show = () => cache.read({ query: gql`{ comment { formattedCreatedAt @client } }`, optimistic: false });

  expect(show()).toMatchObject({ comment: { formattedCreatedAt: '3 days ago' } });
  // Moves the date without running timers, as sleep does. The tick still pending then finds
  // another hour and renews the far text: 3 + 2 = 5 days.
  vi.setSystemTime(now + 2 * day);
  vi.advanceTimersByTime(minute + 1);
  expect(show()).toMatchObject({ comment: { formattedCreatedAt: '5 days ago' } });
});

test('after a flight, near times are those of the new zone within the minute, and far ones within the hour', () => {
  const query = gql`{ near { formattedExpiredAt @client } far { formattedExpiredAt @client } }`;
  const cache = openPage({ near: ticket(now + 5 * hour), far: ticket(now + 3 * day) });
  const show = () => cache.read<Record<'near' | 'far', object>>({ query, optimistic: false });

  for (const zone of ['Asia/Tokyo', 'America/New_York']) {
    // Puts both texts into the cache in the old zone; otherwise the far one would first be
    // computed in the new zone.
    const before = show();
    vi.stubEnv('TZ', zone);
    vi.advanceTimersByTime(minute + 1);
    expect(show()).toMatchObject({ near: { formattedExpiredAt: DateUtil.format(now + 5 * hour) }, far: before?.far });
    // Sixty ticks in a row include one that finds a new hour.
    vi.advanceTimersByTime(hour);
    expect(show()).toMatchObject({ far: { formattedExpiredAt: DateUtil.format(now + 3 * day) } });
  }
});
