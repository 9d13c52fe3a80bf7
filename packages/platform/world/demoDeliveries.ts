import { day, minute } from './clock.ts';
import { appliedDeliveries, applyForDelivery, deliveryContacts } from './deliveries.ts';
import { itemOrders, items, serials } from './items.ts';

/** Goods of the last tour: how long after the start their delivery can be requested, and the copies that fans own. */
const goods = [
  { id: 'm-towel', title: 'マフラータオル', left: 3 * day, copies: { 'd-open': 'user-other', 'd-edge': 'user-edge' } },
  { id: 'm-light', title: 'ペンライト', left: 2 * minute, copies: { 'd-closing': 'user-other' } },
  { id: 'm-bag', title: 'トートバッグ', left: -day, copies: { 'd-closed': 'user-other' } },
  { id: 'm-stand', title: 'アクリルスタンド', left: 5 * day, copies: { 'd-arranging': 'user-other' } },
  { id: 'm-badge', title: '缶バッジ 三個セット', left: -5 * day, copies: { 'd-shipped': 'user-other' } },
];

export function fillDeliveries(start: number) {
  const rich = deliveryContacts.put({
    id: 'user-rich',
    fullName: '星野みのり',
    phoneNumber: '09011112222',
    address: { postalCode: '1234567', prefecture: '東京都', city: '星見市ひかり町', line1: '1-2-3', line2: '' },
  });
  const other = deliveryContacts.put({
    ...rich,
    id: 'user-other',
    fullName: '月岡れん',
    phoneNumber: '09033334444',
    address: { postalCode: '7654321', prefecture: '大阪府', city: '月見市かがやき台', line1: '4-5', line2: 'ルミエール 205' },
  });

  for (const { id: itemId, title, left, copies } of goods) {
    const createdAt = start - 50 * day;
    items.put({
      id: itemId,
      artistId: 'artist-1',
      title,
      type: 'merch',
      description: 'ツアー会場で販売したグッズです。申請いただいたご住所にお届けします。',
      rarityId: 'common',
      front: `/storage/items/${itemId}.webp`,
      back: null,
      thumbnailType: 'rectangle',
      issuedNumber: 200,
      resource: null,
      receptionPeriod: { startedAt: createdAt, endedAt: start + left },
      isPublished: true,
      createdAt,
    });
    Object.entries(copies).forEach(([id, ownerId], index) => {
      const obtainedAt = start - 45 * day + index * minute;
      const copy = { itemId, serialNumber: index + 1, ownerId, obtainedAt };
      serials.put({ id, ...copy, isProtected: false, usedAt: null, expiredAt: null });
      itemOrders.put({ id: `o-${id}`, userId: ownerId, itemId, price: 0, createdAt: obtainedAt });
    });
  }
  applyForDelivery('d-arranging', other, start - 2 * day);
  applyForDelivery('d-shipped', other, start - 12 * day);
  appliedDeliveries.patch('d-shipped', { status: 'shipped' });
}
