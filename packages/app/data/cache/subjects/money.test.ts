/*
 * Checks what purchases, charges and a deleted card do to the cached balance, tickets and
 * holdings. Each merge case gives a starting cache, a mutation with its answer, and the data that
 * a query must show afterwards.
 */
import { balance, list, record, ref, root, testFields, testMerges, viewer } from './testing';

// An order type without a known title gives null instead of the raw type.
testFields([
  ['GachaTicketOrder', 'title', { orderType: 'serial' }, 'QRCodeReward'],
  ['GachaTicketOrder', 'title', { orderType: 'other' }, null],
]);

// Tickets: 500 - 600 = -100, so the balance may go below zero, and 2 + 3 = 5 uses the count of the
// answer, not the 1 of the arguments. A charge takes the answer's 900 as the new balance, even
// where none was known. Three copies at 100 each leave 1000 - 300 = 700; the item is already held,
// so it keeps a single row, and being an image it stays out of the ticket list. After the card is
// deleted, `paymentSource` reads as null.
testMerges({
  'tickets for points': {
    start: {
      ...root({ ...viewer, ...balance(500) }),
      ...record('User:me', { 'gachaTicket({"id":"a"})': { __typename: 'UserGachaTicket', available: 2 } }),
    },
    mutation: 'purchaseGachaTicketByPoint(gachaTicketId: "a", inputs: { count: 1, point: 600 }) { gachaTicketId count }',
    answer: { __typename: 'Purchase', gachaTicketId: 'a', count: 3 },
    query: '{ prepaidPointBalance { balance } user { gachaTicket(id: "a") { available } } }',
    shows: { prepaidPointBalance: { balance: -100 }, user: { gachaTicket: { available: 5 } } },
  },
  'charged points replace the balance': {
    start: root(balance(null)),
    mutation: 'chargePrepaidPoint(inputs: {}) { id prepaidPointBalance }',
    answer: { __typename: 'PrepaidPointTransaction', id: 'x', prepaidPointBalance: 900 },
    query: '{ prepaidPointBalance { balance } }',
    shows: { prepaidPointBalance: { balance: 900 } },
  },
  'three copies cost three prices, and stand once among the holdings': {
    start: {
      ...root({ ...viewer, ...balance(1000) }),
      ...record('User:me', {
        'organizationPortfolios:{}': { ...list('UserItem:a-me', 'UserItem:b-me') },
        'organizationPortfolios:{"type":"ticket"}': list('UserItem:b-me'),
      }),
      ...record('UserItem:a-me', { item: ref('Item:a') }),
      ...record('UserItem:b-me', { item: ref('Item:b') }),
      ...record('Item:a', { type: 'image' }),
      ...record('Item:b', { type: 'ticket' }),
    },
    mutation: 'purchaseItemByPoint(itemId: "a", purchaseNumber: 3, prepaidPoint: 100) { id userId item { id type } }',
    answer: { __typename: 'ItemOrder', id: 'o', userId: 'me', item: { __typename: 'Item', id: 'a', type: 'image' } },
    query: `{ prepaidPointBalance { balance } user { all: organizationPortfolios { edges { node { item { id } } } } tickets: organizationPortfolios(type: ticket) { edges { node { item { id } } } } } }`,
    shows: {
      prepaidPointBalance: { balance: 700 },
      user: {
        all: { edges: [{ node: { item: { id: 'a' } } }, { node: { item: { id: 'b' } } }] },
        tickets: { edges: [{ node: { item: { id: 'b' } } }] },
      },
    },
  },
  'a deleted card': {
    start: { ...root({ paymentSource: ref('CreditCard:c') }), ...record('CreditCard:c') },
    mutation: 'deletePaymentSource { id }',
    answer: { __typename: 'CreditCard', id: 'c' },
    query: '{ paymentSource { id } }',
    shows: { paymentSource: null },
  },
});
