/*
 * Keeps the point balance, the gacha tickets and the payment card in the cache up to date after a
 * mutation, and formats amounts and dates for them. Balance changes end in setBalance: spending
 * subtracts through deductPoints, which live streams and login bonuses use too, while a charge
 * puts the answered balance in place of the old one. Points spent are read from the mutation's
 * arguments, tickets gained from its answer.
 */
import type { StoreObject } from '@apollo/client';
import type { CacheRules } from '../CacheRules';
import { type Change, root } from '../Change';
import { amount, type CacheRecord, dateAndTime } from '../localFields';

/** The balance may fall below zero for a moment; the server's next answer corrects it. */
function setBalance(change: Change, next: (balance: number) => number) {
  // An unknown balance counts as 0, and the other stored fields are kept. The type name stands
  // before them, so it only fills in where the stored value has none.
  change.update<StoreObject>(root, 'prepaidPointBalance', (stored) => ({
    __typename: 'PrepaidPointBalance',
    ...stored,
    balance: next((stored?.balance as number | null | undefined) ?? 0),
  }));
}

/** Takes points from the balance that every screen shows. */
export function deductPoints(change: Change, points: number | null | undefined) {
  // Null, undefined and 0 change nothing. A negative number adds points: -5 turns 10 into 15.
  if (points) setBalance(change, (balance) => balance - points);
}

function purchaseGachaTicketMerge(change: Change<{ inputs?: { point?: number | null } }>) {
  deductPoints(change, change.args.inputs?.point);
  const count = change.read<number>('count') ?? 0;
  change.update<CacheRecord>(change.viewer, 'gachaTicket', (stored) => ({
    __typename: 'UserGachaTicket',
    available: (change.read<number>('available', stored) ?? 0) + count,
  }));
}

function setChargedBalance(change: Change) {
  const balance = change.read<number>('prepaidPointBalance');
  // Tests the type because 0 is a balance too; a plain truth test would skip it and leave the old
  // one.
  if (typeof balance === 'number') setBalance(change, () => balance);
}

/** Only subtracts the points. The screen of owned items fetches what the user now owns. */
function purchaseItem(change: Change<{ prepaidPoint?: number | null; purchaseNumber?: number | null }>) {
  const { prepaidPoint, purchaseNumber } = change.args;
  // A missing purchaseNumber counts as one copy: 100 points with 3 copies take 300, and without a
  // number they take 100.
  deductPoints(change, (prepaidPoint ?? 0) * (purchaseNumber ?? 1));
}

/** Keys of the texts under "ticketOrders". */
const ticketOrderTitles: Record<string, string> = {
  'membership:reward': 'membershipReward',
  'mission:reward': 'missionReward',
  'gacha:roll': 'gachaRoll',
  'admin:manual': 'adminManual',
  purchase: 'purchase',
  'purchase:bulk': 'purchaseBulk',
  serial: 'QRCodeReward',
  'login:bonus': 'loginBonus',
};

/** Points, gacha tickets, and what is bought with them. */
export const money: CacheRules = {
  fields: {
    GachaTicketOrder: {
      formattedCreatedAt: dateAndTime('createdAt'),
      // A missing order type, or one without an entry above, gives null.
      title: ({ get }) => ticketOrderTitles[get<string>('orderType') ?? ''] ?? null,
    },
    PrepaidPointBalance: { formattedPrepaidPointBarance: amount('balance') },
    PrepaidPointTransaction: {
      formattedCreatedAt: dateAndTime('createdAt'),
      formattedTransactionPrepaidPoint: amount('transactionPrepaidPoint'),
    },
    PurchasableGachaTicket: { formattedPrepaidPoint: amount('prepaidPoints'), formattedPrice: amount('price') },
    UserGachaTicket: { formattedAvailable: amount('available') },
  },
  merges: {
    purchaseGachaTicketByPoint: purchaseGachaTicketMerge,
    purchaseGachaTicketByPointInBulk: purchaseGachaTicketMerge,
    chargePrepaidPoint: setChargedBalance,
    chargePrepaidPointByIap: setChargedBalance,
    purchaseItemByPoint: purchaseItem,
    createPaymentSource: (change: Change) => change.update(root, 'paymentSource', () => change.result),
    deletePaymentSource: (change: Change) => {
      // The field is emptied as well as the record removed, so that it does not point to a card
      // that is gone.
      change.update(root, 'paymentSource', () => null);
      change.remove(change.result);
    },
  },
};
