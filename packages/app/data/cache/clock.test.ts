// @vitest-environment jsdom
import { gql, type NormalizedCacheObject } from '@apollo/client';
import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '../dates/DateUtil';
import { startClock } from './clock';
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
  startClock(cache);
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
  window.dispatchEvent(new Event('languagechange'));
  expect(show()).toMatchObject({ comment: { formattedCreatedAt: '2時間前' } });
  for (const zone of ['Asia/Tokyo', 'America/New_York']) {
    vi.stubEnv('TZ', zone);
    vi.advanceTimersByTime(60_000);
    expect(show()).toMatchObject({ ticket: { formattedExpiredAt: DateUtil.format(now + hour) } });
  }
});
