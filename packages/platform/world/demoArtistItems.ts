import { day, hour } from './clock.ts';
import { fanIds } from './fans.ts';
import { type Item, itemOrders, items, type Serial, serials } from './items.ts';

const ticket = { description: '入場券です。当日、係員にご提示ください。', note: null, expirationTerm: 'halfyear' } as const;

/** Demo data that only an artist's console shows: tickets sold out long ago, and orders of every kind. */
export function fillArtistItems(start: number) {
  const put = (item: Partial<Item> & Pick<Item, 'id' | 'title'>) =>
    items.put({
      artistId: 'artist-1',
      type: 'ticket',
      description: null,
      rarityId: null,
      front: '/storage/items/i-ticket.webp',
      back: null,
      thumbnailType: 'square',
      issuedNumber: null,
      resource: null,
      ticket,
      price: 500,
      salesStatus: 'stopped',
      isPublished: true,
      createdAt: start - 90 * day,
      ...item,
    });
  const sell = (itemId: string, number: number, { ownerId, ...more }: Partial<Serial> = {}) => {
    const userId = ownerId ?? fanIds[number % fanIds.length];
    const obtainedAt = start - 89 * day + number * hour;
    serials.put({
      id: `s-${itemId}-${number}`,
      itemId,
      serialNumber: number,
      ownerId: userId,
      obtainedAt,
      isProtected: false,
      usedAt: null,
      expiredAt: null,
      ...more,
    });
    return itemOrders.put({
      id: `o-${itemId}-${number}`,
      userId,
      itemId,
      price: items.get(itemId)?.price ?? 0,
      isPurchase: true,
      createdAt: obtainedAt,
    });
  };

  put({ id: 'c-ticket', title: '十周年記念公演 入場券', issuedNumber: 100, purchasedNumber: 100 });
  const special: Record<number, Partial<Serial>> = {
    30: { ownerId: 'artist-1' },
    32: { ownerId: 'user-gone' },
  };
  for (let number = 1; number <= 100; number += 1) {
    // The first page of copies is to have no used ticket.
    const usedAt = number > 20 && number <= 85 ? start - 40 * day + number * hour : null;
    sell('c-ticket', number, { usedAt, ...special[number] });
  }

  put({ id: 'c-ticket-new', title: '配信トークイベント 参加券', purchasedNumber: 45 });
  for (let number = 1; number <= 42; number += 1) sell('c-ticket-new', number);

  put({ id: 'c-gone', title: '取り下げた招待状', isDeleted: true, purchasedNumber: 1 });
  const orders = [
    sell('c-gone', 1),
    sell('c-ticket-new', 43),
    { ...sell('c-ticket-new', 44), price: 0 },
    { ...sell('c-ticket-new', 45), price: 1000, isPaidInYen: true },
  ];
  // Recent ones, so that they are on the first page.
  orders.forEach((order, index) => itemOrders.put({ ...order, createdAt: start - (index + 1) * hour }));
}
