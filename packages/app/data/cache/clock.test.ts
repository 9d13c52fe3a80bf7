import { gql, type NormalizedCacheObject } from '@apollo/client';
import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '../dates/DateUtil';
import { createCache } from './createCache';
import { hour, now } from './subjects/testing';

beforeEach(() => {
  vi.useFakeTimers({ now });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  dayjs.locale('en');
});

test('a ticket that is shown ends on time, and times are told in the language and time zone of now', () => {
  const cache = createCache();
  const query = gql`{ ticket { canUseTicket @client formattedExpiredAt @client } comment { formattedCreatedAt @client } }`;
  cache.restore({
    ROOT_QUERY: {
      __typename: 'Query',
      ticket: { __typename: 'TicketStatus', isUsed: false, expiredAt: now + hour },
      comment: { __typename: 'Comment', createdAt: now - hour },
    },
  } as unknown as NormalizedCacheObject);
  const show = () => cache.read({ query, optimistic: false });

  expect(show()).toMatchObject({ ticket: { canUseTicket: true }, comment: { formattedCreatedAt: 'an hour ago' } });
  vi.advanceTimersByTime(hour + 2);
  expect(show()).toMatchObject({ ticket: { canUseTicket: false }, comment: { formattedCreatedAt: '2 hours ago' } });
  dayjs.locale('ja');
  cache.clock.move();
  expect(show()).toMatchObject({ comment: { formattedCreatedAt: '2時間前' } });
  for (const zone of ['Asia/Tokyo', 'America/New_York']) {
    vi.stubEnv('TZ', zone);
    cache.clock.move();
    expect(show()).toMatchObject({ ticket: { formattedExpiredAt: DateUtil.format(now + hour) } });
  }
});

test('a screen that opens shows the time of now at once; what stays on display follows, what has gone costs nothing', () => {
  const cache = createCache();
  const query = gql`{ comment { formattedCreatedAt @client } }`;
  cache.restore({
    ROOT_QUERY: { __typename: 'Query', comment: { __typename: 'Comment', createdAt: now - hour } },
  } as unknown as NormalizedCacheObject);
  cache.clock.move();
  const [staying, leaving] = [vi.fn(), vi.fn()];
  const watch = (callback: () => void) => cache.watch({ query, optimistic: true, immediate: true, callback });
  watch(staying);
  const leave = watch(leaving);

  vi.advanceTimersByTime(hour);
  staying.mockClear();
  leaving.mockClear();
  cache.clock.move();
  expect(cache.read({ query, optimistic: true })).toMatchObject({ comment: { formattedCreatedAt: '2 hours ago' } });
  leave();
  vi.advanceTimersByTime(10_000);
  expect(staying).toHaveBeenCalledTimes(1);
  expect(staying.mock.calls[0]?.[0].result).toMatchObject({ comment: { formattedCreatedAt: '2 hours ago' } });
  expect(leaving).not.toHaveBeenCalled();
});
