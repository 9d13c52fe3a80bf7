import { gql, type NormalizedCacheObject } from '@apollo/client';
import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createCache } from './createCache';

const now = new Date(2024, 4, 1, 12, 30).getTime();
const hour = 3_600_000;
const day = 24 * hour;

beforeEach(() => {
  vi.useFakeTimers({ now });
});

afterEach(() => {
  vi.useRealTimers();
  dayjs.locale('en');
});

function read(type: string, fields: object, field: string, others: object = {}, variables = {}) {
  const { cache } = createCache();
  cache.restore({
    ROOT_QUERY: { __typename: 'Query', it: { __typename: type, ...fields }, ...others },
  } as unknown as NormalizedCacheObject);
  return cache.read<{ it: Record<string, unknown> }>({ query: gql`{ it { ${field} @client } }`, variables, optimistic: false })
    ?.it[field];
}

test.each<[type: string, field: string, given: object, shown: unknown]>([
  ['Comment', 'formattedCreatedAt', { createdAt: now - 3 * hour }, '3 hours ago'],
  ['Gacha', 'formattedEndAt', { endAt: now }, '2024/05/01 12:30'],
  ['Gacha', 'formattedEndAt', { endAt: 0 }, null],
  ['Gacha', 'formattedEndAt', {}, null],
  ['Post', 'formattedPublishedAt', { publishedAt: now }, 'May 1, 2024PM00:30'],
  ['Item', 'formattedPrice', { price: 1234567.5 }, '1,234,568'],
  ['Item', 'formattedPrice', { price: -0.2 }, '0'],
  ['Item', 'formattedPrice', { price: null }, '0'],
  ['Transaction', 'formattedTotalBalance', { balance: 1000, balanceInPayout: null }, '1,000'],
  ['GachaItem', 'weight', { weight: 0.05 }, '5.00%'],
  ['GachaItem', 'weight', { weight: 0.123456 }, '12.3%'],
  ['GachaItem', 'weight', { weight: 1 }, '100%'],
  ['GachaItem', 'weight', { weight: null }, '0.00%'],
  ['User', 'formattedAccountId', { accountId: 'ann' }, '@ann'],
  ['User', 'formattedAccountId', { accountId: '' }, null],
  ['Gacha', 'isSoldOut', { rollAlgorithm: 'limited', remainingLimitedItemCount: 0 }, true],
  ['Gacha', 'isSoldOut', { rollAlgorithm: 'limitless' }, false],
  ['Mission', 'label', { expiredAt: null }, 'new'],
  ['Mission', 'label', { expiredAt: now - 1 }, 'expired'],
  ['Mission', 'label', { expiredAt: now - 1, isAccomplished: true }, 'clear'],
  ['Item', 'status', { isPublished: false, salesStatus: 'active' }, 'private'],
  ['Item', 'status', { isPublished: true, salesStatus: 'stopped' }, 'pause'],
  [
    'Item',
    'isDrm',
    { type: 'wallpaper', wallpaperResources: { audioResource: { drm: { encryptingStatus: 'encrypted' } } } },
    true,
  ],
  [
    'Item',
    'isDrm',
    {
      type: 'image',
      resource: { drm: { encryptingStatus: 'encrypted' } },
      thumbnail: { front: { drm: { encryptingStatus: 'prepared' } } },
    },
    false,
  ],
  ['Campaign', 'openStatus', { startedAt: now + 1 }, 'willOpen'],
  ['Campaign', 'openStatus', { startedAt: now - 1 }, 'ended'],
  ['Campaign', 'entryStatus', { startedAt: now + 1 }, 'canEntry'],
  ['Campaign', 'entryStatus', { startedAt: now - 1, isEntry: true }, 'isEntry'],
  [
    'UserAddress',
    'fullAddress',
    { postalCode: '1234567', prefecture: 'Tokyo', city: 'Minato', line1: '1-2', line2: null },
    '〒123-4567\nTokyo Minato1-2 ',
  ],
  ['UserAddress', 'fullAddress', { postalCode: '12345' }, '〒12345\n  '],
  ['Patron', 'continueMonth', { createdAt: now - 62 * day }, 2],
  ['LiveStream', 'liveStreamDuration', { startedAt: now, endedAt: now + 25 * hour }, '01:00:00'],
  ['TicketStatus', 'canUseTicket', { isUsed: false, expiredAt: now - 1 }, false],
  ['TicketStatus', 'canUseTicket', { isUsed: false, expiredAt: null }, true],
  ['TicketStatus', 'canUseTicket', { isUsed: true }, false],
  ['GachaTicketOrder', 'title', { orderType: 'serial' }, 'QRCodeReward'],
  ['GachaTicketOrder', 'title', { orderType: 'other' }, null],
  ['UserCollection', 'totalOwnedItemCount', { ownedItems: [{ ownedCount: 2 }, { ownedCount: 0 }] }, 1],
  ['Avatar', 'smallUri', { uri: 'a', smallUri: null }, 'a'],
])('%s.%s of %o is %o', (type, field, given, shown) => {
  expect(read(type, given, field)).toEqual(shown);
});

test.each([
  ['no membership', null, 300, 'unjoined'],
  ['the same plan', {}, 300, 'joined'],
  ['a dearer plan', {}, 500, 'upper'],
  ['a cheaper plan', {}, 100, 'lower'],
  ['the plan that ends', { cancelAtPeriodEnd: true }, 300, 'stopping'],
  [
    'the plan to come',
    { downgradeAtNextPeriod: true, subscription: { planId: 'old', downgradePlanId: 'plan', amount: 900 } },
    300,
    'forJoined',
  ],
  ['the plan to leave', { downgradeAtNextPeriod: true }, 300, 'forLeave'],
])('%s', (_, patron, amount, shown) => {
  const { cache } = createCache();
  const joined = patron && { __typename: 'Patron', subscription: { planId: 'plan', amount: 300 }, ...patron };
  cache.restore({
    ROOT_QUERY: { __typename: 'Query', plan: { __typename: 'MembershipSubscriptionPlan', planId: 'plan', amount } },
    'Artist:x': { __typename: 'Artist', id: 'x', patron: joined },
  } as unknown as NormalizedCacheObject);
  expect(
    cache.read({ query: gql`{ plan { planRelationship @client } }`, variables: { id: 'x' }, optimistic: false }),
  ).toMatchObject({ plan: { planRelationship: shown } });
});

test('a ticket that is shown ends on time, and its age is told in the language of now', () => {
  const { cache, clockAndLanguage } = createCache();
  const query = gql`{ ticket { canUseTicket @client } comment { formattedCreatedAt @client } }`;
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
  clockAndLanguage.setLanguage('ja');
  expect(show()).toMatchObject({ comment: { formattedCreatedAt: '2時間前' } });
});
