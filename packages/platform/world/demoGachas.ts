import { day, hour } from './clock.ts';
import { collectionItems, collections } from './collections.ts';
import { type Gacha, type GachaContent, gachas } from './gachas.ts';
import { type Item, items, type RarityId } from './items.ts';

const starlight: (Partial<Item> & { id: string; title: string; rarityId: RarityId })[] = [
  { id: 'starlight-vega', title: '星詠みのリレル', rarityId: 'superrare', issuedNumber: 100 },
  {
    id: 'starlight-dawn',
    title: '暁のララバイ',
    rarityId: 'rare',
    type: 'avatar',
    avatar: { picture: { uri: '/storage/avatars/singer-dawn.webp' }, voice: { uri: '/storage/media/voice.mp3' } },
  },
  { id: 'starlight-aurora', title: 'オーロラの舞台', rarityId: 'rare' },
  { id: 'starlight-encore', title: '金色のアンコール', rarityId: 'rare' },
  { id: 'starlight-stage', title: 'はじまりのステージ', rarityId: 'common' },
  { id: 'starlight-record', title: '夜空のレコード', rarityId: 'common', thumbnailType: 'square' },
  { id: 'starlight-moon', title: '三日月の約束', rarityId: 'common' },
  { id: 'starlight-penlights', title: '光の花束', rarityId: 'common' },
  { id: 'starlight-planet', title: '土星行きの片道切符', rarityId: 'common' },
  { id: 'starlight-lyre', title: 'こと座の目印', rarityId: 'common', issuedNumber: null },
];

const weights: Record<RarityId, number> = { superrare: 0.02, rare: 0.06, common: 0.8 / 6 };

/** A gacha's contents, with the copies spread over the items as evenly as the total allows. */
function contentsOf(itemIds: string[], total = 0, left = total): GachaContent[] {
  const weightOf = (itemId: string) => weights[items.get(itemId)?.rarityId ?? 'common'];
  const sum = itemIds.reduce((all, itemId) => all + weightOf(itemId), 0);
  const share = (copies: number, index: number) =>
    Math.floor(copies / itemIds.length) + (index < copies % itemIds.length ? 1 : 0);
  return itemIds.map((itemId, index) => ({
    itemId,
    weight: weightOf(itemId) / sum,
    count: share(total, index),
    left: share(left, index),
  }));
}

const clip = (name: string) => `/storage/animations/${name}`;

const films = (name: string) => ({
  single: { normal: clip(`${name}-single-normal.mp4`), special: clip(`${name}-single-special.mp4`) },
  bulk: { normal: clip(`${name}-bulk-normal.mp4`), special: clip(`${name}-bulk-special.mp4`) },
});

export function fillGachas(start: number) {
  for (const seed of starlight) {
    items.put({
      artistId: 'artist-1',
      type: 'image',
      description: 'コレクション「スターライト」のカードです。',
      front: `/storage/items/${seed.id}.webp`,
      back: '/storage/items/starlight-back.webp',
      thumbnailType: 'rectangle',
      issuedNumber: 5000,
      resource: null,
      isPublished: true,
      createdAt: start - 12 * day,
      ...seed,
    });
  }
  const starlightIds = starlight.map(({ id }) => id);
  collections.put({
    id: 'col-starlight',
    artistId: 'artist-1',
    title: 'スターライト',
    description: '夜空をめぐるステージの記録。全10枚。',
    thumbnail: '/storage/collections/col-starlight.webp',
    labels: [],
    status: 'published',
    openedAt: start - 12 * day,
    createdAt: start - 12 * day,
  });
  starlightIds.forEach((itemId, order) =>
    collectionItems.put({ id: `col-starlight-${order + 1}`, collectionId: 'col-starlight', itemId, labelId: null, order }),
  );

  const others = ['plain-01', 'plain-02', 'plain-03', 'plain-04', 'plain-06', 'plain-09', 'i-owners'];
  const plain = contentsOf(others);
  const limited = (total: number, remaining: number) => ({
    algorithm: 'limited' as const,
    total,
    remaining,
    contents: contentsOf(others, total, remaining),
  });
  const byPoints = { rollType: 'prepaid_point', price: 300 } as const;

  const seeds: (Partial<Gacha> & { id: string; name: string })[] = [
    {
      id: 'g-either',
      name: 'スターライトガチャ',
      price: 300,
      description:
        '星空のステージに立つリレルを、10種類のカードに閉じこめました。\n\nスーパーレア「星詠みのリレル」は限定100枚です。',
      contents: contentsOf(starlightIds),
      films: films('starlight'),
    },
    {
      id: 'g-ticket',
      name: 'チケット限定ガチャ',
      description:
        'チケット専用のガチャです。\n\nライブ会場やキャンペーンで配られるチケットでまわせます。同じカードが出ることもあります。',
    },
    { id: 'g-point', name: 'ポイントガチャ', ...byPoints, contents: contentsOf(starlightIds) },
    { id: 'g-few', name: '残りわずかガチャ', ...byPoints, ...limited(100, 5) },
    { id: 'g-sold', name: '完売御礼ガチャ', ...byPoints, ...limited(50, 0) },
    { id: 'g-stock', name: '数量限定ガチャ', price: 300, ...limited(100, 60) },
    {
      id: 'g-area',
      name: 'チェックインガチャ',
      area: { approximateAddress: '東京都渋谷区 渋谷駅前', latitude: 35.6595, longitude: 139.7005, radius: 100 },
    },
    {
      id: 'g-apng',
      name: '花火ガチャ',
      ...byPoints,
      pictures: { single: clip('fireworks.png'), bulk: clip('fireworks.png') },
    },
    { id: 'g-video', name: '映像ガチャ', ...byPoints, films: films('colours') },
    { id: 'g-loop', name: 'くりかえしガチャ', ...byPoints, pictures: { single: clip('endless.png'), bulk: clip('endless.png') } },
    {
      id: 'g-broken',
      name: 'こわれたガチャ',
      ...byPoints,
      pictures: { single: clip('missing.png'), bulk: null },
      films: {
        single: { normal: null, special: null },
        bulk: { normal: clip('damaged.mp4'), special: clip('damaged.mp4') },
      },
    },
    { id: 'g-old', name: '先週のガチャ', ...byPoints, endAt: start - day },
    { id: 'g-soon', name: '来週のガチャ', ...byPoints, startAt: start + 7 * day },
  ];

  seeds.forEach((seed, index) =>
    gachas.put({
      artistId: 'artist-1',
      description: 'Lirelのカードが当たるガチャです。',
      thumbnail: `/storage/gachas/${seed.id}.webp`,
      rollType: 'gacha_ticket',
      price: null,
      algorithm: 'limitless',
      total: 0,
      remaining: 0,
      // The first of the list is the newest.
      startAt: start - day - index * hour,
      endAt: start + 30 * day,
      area: null,
      contents: plain,
      films: null,
      pictures: null,
      nextRewards: [],
      ...seed,
    }),
  );
}
