/*
 * Checks how purchases, charges and a deleted card change what the cache shows of the viewer's
 * money, and which title a ticket order gets.
 */
import { balance, record, ref, root, testFields, testMerges, viewer } from './testing';

// An order type without a title gives null, not the type itself.
testFields([
  ['GachaTicketOrder', 'title', { orderType: 'serial' }, 'QRCodeReward'],
  ['GachaTicketOrder', 'title', { orderType: 'other' }, null],
]);

// The tickets cost the 600 points of the arguments, so 500 falls to -100, while the 3 tickets come
// from the answer and not from the count of 1 in the arguments: 2 + 3 is 5. A charge sets the
// balance to the answered 900, even from null. Three copies at 100 take 300 from 1000. The deleted
// card must leave null behind.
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
  'three copies cost three prices': {
    start: root(balance(1000)),
    mutation: 'purchaseItemByPoint(itemId: "a", purchaseNumber: 3, prepaidPoint: 100) { id }',
    answer: { __typename: 'ItemOrder', id: 'o' },
    query: '{ prepaidPointBalance { balance } }',
    shows: { prepaidPointBalance: { balance: 700 } },
  },
  'a deleted card': {
    start: { ...root({ paymentSource: ref('CreditCard:c') }), ...record('CreditCard:c') },
    mutation: 'deletePaymentSource { id }',
    answer: { __typename: 'CreditCard', id: 'c' },
    query: '{ paymentSource { id } }',
    shows: { paymentSource: null },
  },
});
