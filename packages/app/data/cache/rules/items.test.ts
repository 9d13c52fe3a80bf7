/*
 * Checks item prices, states and tickets, and what mutations and an empty `portfolio` answer do to
 * the lists and records around an item. Table cases derive one field from stored ones, and merge
 * cases compare a query after a mutation with the expected result. The last test keeps one cache
 * for two fans who hold the same items, and takes one row from the shelf of each.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from '../createCache';
import { list, nodes, now, record, ref, root, showing, testFields, testMerges, viewer } from './testing';

// Prices are rounded, so 1234567.5 shows as 1,234,568, and -0.2 shows as 0 without a minus sign.
// In the `image` case the front thumbnail has a `drm` of its own: its `prepared` decides, and the
// encrypted resource is not looked at, so the result is false.
testFields([
  ['Item', 'formattedPrice', { price: 1234567.5 }, '1,234,568'],
  ['Item', 'formattedPrice', { price: -0.2 }, '0'],
  ['Item', 'formattedPrice', { price: null }, '0'],
  ['Item', 'status', { isPublished: false, salesStatus: 'active' }, 'private'],
  ['Item', 'status', { isPublished: true, salesStatus: 'stopped' }, 'pause'],
  ['Item', 'status', { isPublished: true, salesStatus: 'active', receptionPeriod: { endedAt: now - 1 } }, 'expired'],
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
  ['TicketStatus', 'canUseTicket', { isUsed: false, expiredAt: now - 1 }, false],
  ['TicketStatus', 'canUseTicket', { isUsed: false, expiredAt: null }, true],
  ['TicketStatus', 'canUseTicket', { isUsed: true }, false],
]);

// The delivery answer is an array, unlike the others. For the ticket, the id `s` belongs to both a
// `UserItemSerial` and a `Serial`, and the case expects the use to show on both.
testMerges({
  'applied deliveries leave their list': {
    start: {
      ...root({ 'deliveryItems:{"statusFilter":["unapplied"]}': list('DeliveryItem:a', 'DeliveryItem:b') }),
      ...record('DeliveryItem:a'),
      ...record('DeliveryItem:b'),
    },
    mutation: 'applyMerchItemDelivery(ids: ["a"]) { id }',
    answer: [{ __typename: 'DeliveryItem', id: 'a' }],
    query: `{ deliveryItems(statusFilter: [unapplied]) ${nodes} }`,
    shows: { deliveryItems: showing('b') },
  },
  'a copy about to be an NFT': {
    start: { ...root({ held: ref('UserItemSerial:s') }), ...record('UserItemSerial:s', { nftToken: null }) },
    mutation: 'mintItemNft(inputs: { serialId: "s" }) { id status }',
    answer: { __typename: 'NftToken', id: 'n', status: 'processing' },
    query: '{ held { nftToken { status } } }',
    shows: { held: { nftToken: { status: 'processing' } } },
  },
  'a used ticket': {
    start: {
      ...root({ held: ref('UserItemSerial:s') }),
      ...record('UserItemSerial:s', { isUsed: false, obtainedDate: 1, serial: ref('Serial:s') }),
      ...record('Serial:s', { ticketStatus: null }),
    },
    mutation: 'useTicket(inputs: { serialId: "s" }) { id obtainedDate ticketStatus { isUsed } }',
    answer: {
      __typename: 'UseTicketResult',
      id: 'r',
      obtainedDate: 2,
      ticketStatus: { __typename: 'TicketStatus', isUsed: true },
    },
    query: '{ held { isUsed obtainedDate serial { ticketStatus { isUsed } } } }',
    shows: { held: { isUsed: true, obtainedDate: 2, serial: { ticketStatus: { isUsed: true } } } },
  },
  'a removed item leaves every list': {
    start: { ...root({ artistItems: list('Item:a', 'Item:b') }), ...record('Item:a'), ...record('Item:b') },
    mutation: 'artistRemoveItem(id: "a") { id }',
    answer: { __typename: 'Item', id: 'a' },
    query: `{ artistItems ${nodes} }`,
    shows: { artistItems: showing('b') },
  },
});

test('an item that a fan no longer owns is removed from the lists of this fan only', () => {
  const cache = createCache();
  // The keys join item and fan, as in `UserItem:a-me`, so the same item held by two fans is two
  // records.
  const shelf = (id: string) =>
    record(`User:${id}`, { 'organizationPortfolios:{}': list(`UserItem:a-${id}`, `UserItem:b-${id}`) });
  // The `id` field holds the item's part alone, which is why both shelves show `a` and `b`.
  const holding = (id: string, fan: string) => ({
    [`UserItem:${id}-${fan}`]: { __typename: 'UserItem', id, user: ref(`User:${fan}`) },
  });
  cache.restore({
    ...root({ ...viewer, fan: ref('User:you') }),
    ...shelf('me'),
    ...shelf('you'),
    ...holding('a', 'me'),
    ...holding('b', 'me'),
    ...holding('a', 'you'),
    ...holding('b', 'you'),
  });
  const shelves = () =>
    cache.read({
      query: gql`{ user { organizationPortfolios ${nodes} } fan { organizationPortfolios ${nodes} } }`,
      optimistic: false,
    });
  const both = { organizationPortfolios: showing('a', 'b') };
  const portfolio = gql`query ($id: ID!, $userId: String) { portfolio(id: $id, userId: $userId) { id } }`;

  // There is no `userId`, so the viewer is meant: `a` leaves the viewer's shelf and stays on the
  // other fan's.
  cache.writeQuery({ query: portfolio, variables: { id: 'a' }, data: { portfolio: null } });
  expect(shelves()).toMatchObject({ user: { organizationPortfolios: showing('b') }, fan: both });
  // Here the argument names the fan, so `b` leaves that fan's shelf. The viewer must keep `b`,
  // though the item id is the same.
  cache.writeQuery({ query: portfolio, variables: { id: 'b', userId: 'you' }, data: { portfolio: null } });
  expect(shelves()).toMatchObject({
    user: { organizationPortfolios: showing('b') },
    fan: { organizationPortfolios: showing('a') },
  });
});
