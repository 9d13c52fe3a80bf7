import { day, hour } from './clock.ts';
import { fanIds } from './fans.ts';
import { customProfiles, holdingNotes, itemOrders, items, serials, type Item, type Media, type RarityId, type Serial } from './items.ts';
import { purses, ticketSerials } from './purse.ts';

const storage = (path: string) => `/storage/${path}`;
const side = (id: string, name: 'front' | 'back') => storage(`items/${id}/${name}.jpg`);
const file = (name: string): Media => ({ uri: storage(`media/${name}`) });

const ticket = {
  description: 'スペシャルライブ「星のみえる夜に」の入場チケットです。\n開場は開演の60分前です。',
  note: '当日は係員にこの画面をご提示ください。\nスクリーンショットではご入場いただけません。',
  expirationTerm: 'halfyear',
} as const;

type Sketch = Partial<Item> & Pick<Item, 'id' | 'title' | 'type'>;

const special: Sketch[] = [
  { id: 'i-audio', title: '夜明けのアカペラ', type: 'audio', rarityId: 'rare', resource: file('melody.mp3') },
  { id: 'i-audio-drm', title: '未発表デモ「流星」', type: 'audio', rarityId: 'superrare', resource: file('song-encrypted.mpd') },
  { id: 'i-audio-gone', title: '消えたテープ', type: 'audio', resource: file('missing.mp3') },
  { id: 'i-video', title: 'リハーサル映像', type: 'video', rarityId: 'rare', resource: file('film.mp4') },
  { id: 'i-video-drm', title: 'ライブ完全版「星のみえる夜に」', type: 'video', rarityId: 'superrare', resource: file('film-encrypted.mpd') },
  { id: 'i-video-none', title: '準備中の映像', type: 'video' },
  { id: 'i-magazine', title: '月刊リレル 創刊号', type: 'magazine', rarityId: 'rare', resource: file('magazine.pdf') },
  { id: 'i-magazine-one', title: '一枚の手紙', type: 'magazine', resource: file('letter.pdf') },
  { id: 'i-magazine-broken', title: '破れた楽譜', type: 'magazine', resource: file('damaged.pdf') },
  {
    id: 'i-avatar',
    title: 'おはようボイス付きアバター',
    type: 'avatar',
    rarityId: 'rare',
    isSquare: true,
    avatar: { picture: { uri: side('i-avatar', 'front') }, voice: file('voice.mp3') },
  },
  {
    id: 'i-wallpaper',
    title: '星空のプロフィール背景',
    type: 'wallpaper',
    rarityId: 'rare',
    wallpaper: { picture: { uri: side('i-wallpaper', 'front') }, sound: file('night.mp3') },
  },
  {
    id: 'i-wallpaper-traded',
    title: '交換に出している背景',
    type: 'wallpaper',
    wallpaper: { picture: { uri: side('i-wallpaper-traded', 'front') }, sound: null },
  },
  { id: 'i-image', title: '楽屋のオフショット', type: 'image', resource: { uri: side('i-image', 'front') } },
  { id: 'i-merch', title: 'サイン入りアクリルスタンド', type: 'merch', rarityId: 'superrare', issuedNumber: 50 },
  { id: 'i-ticket', title: 'ライブ入場チケット', type: 'ticket', isSquare: true, ticket },
  { id: 'i-ticket-used', title: '先月のライブチケット', type: 'ticket', isSquare: true, ticket },
  { id: 'i-ticket-late', title: '期限の過ぎたチケット', type: 'ticket', isSquare: true, ticket },
  { id: 'i-ticket-five', title: 'ドリンクチケット', type: 'ticket', isSquare: true, ticket },
  { id: 'i-ticket-three', title: 'お見送りチケット', type: 'ticket', isSquare: true, ticket: { ...ticket, expirationTerm: null } },
  { id: 'i-ticket-gone', title: '撮影会チケット', type: 'ticket', isSquare: true, ticket },
  { id: 'i-ticket-old', title: '昨年の優先入場チケット', type: 'ticket', isSquare: true, ticket },
  { id: 'i-plain', title: '名もないカード', type: 'image', description: null, back: null, rarityId: null, issuedNumber: null },
  { id: 'i-text', title: `<b>R&B</b> {{type}} $t(common:gacha) ${'Supercalifragilisticexpialidociousnesses'.slice(0, 40)}`, type: 'image' },
  { id: 'i-owners', title: '結成記念カード', type: 'image', rarityId: 'rare', issuedNumber: 65 },
  { id: 'i-want', title: 'みんなが探しているカード', type: 'image', rarityId: 'superrare', issuedNumber: 30 },
  { id: 'i-nobody', title: 'まだ誰も持っていないカード', type: 'image', rarityId: 'superrare', issuedNumber: 10 },
  { id: 'i-qr', title: '会場限定 サイン入りカード', type: 'image', rarityId: 'superrare', issuedNumber: 6 },
  { id: 'i-qr-common', title: '会場限定 記念カード', type: 'image', rarityId: 'common' },
];

const scenes = ['駅前ライブ', '屋上の星', 'レコーディング', '雨の日の窓', '商店街の夜', '海辺の朝', '古い映画館', '冬の改札', '春の並木'];
const moods = ['笑顔', '横顔', '歌声', 'まどろみ', 'ひとりじめ'];
const rarityOfPlain: (RarityId | null)[] = ['common', 'common', 'common', 'rare', null];

/** What fills a collector's pages. */
const plain: Sketch[] = scenes.flatMap((scene, row) =>
  moods.map((mood, column) => ({
    id: `i-card-${String(row * moods.length + column + 1).padStart(2, '0')}`,
    title: `${scene}・${mood}`,
    type: 'image' as const,
    rarityId: rarityOfPlain[column],
  })),
);

export const plainItemIds = plain.map(({ id }) => id);

export function fillItems(start: number) {
  [...special, ...plain].forEach((sketch, place) =>
    items.put({
      artistId: 'artist-1',
      description: 'Lirelのデジタルトレーディングカードです。裏面にはメッセージが入っています。',
      rarityId: 'common',
      front: side(sketch.id, 'front'),
      back: side(sketch.id, 'back'),
      isSquare: false,
      issuedNumber: 1000,
      resource: null,
      isPublished: true,
      createdAt: start - (80 - place / 2) * day,
      ...sketch,
    }),
  );

  /** Seconds apart, so that the newest comes first in every list. */
  let obtained = start - 40 * day;
  const give = (ownerId: string | null, itemId: string, serialNumber: number, more: Partial<Serial> = {}) => {
    obtained += hour / 4;
    const serial = serials.put({
      id: `s-${itemId}-${serialNumber}`,
      itemId,
      serialNumber,
      ownerId,
      obtainedAt: ownerId ? obtained : null,
      isProtected: false,
      usedAt: null,
      expiredAt: null,
      ...more,
    });
    if (ownerId) itemOrders.put({ id: `o-${serial.id}`, userId: ownerId, itemId, price: 0, createdAt: serial.obtainedAt ?? obtained });
  };

  const tomorrow = { expiredAt: start + day };
  const past = { expiredAt: start - 3 * day };
  const tickets: Record<string, Partial<Serial>[]> = {
    'i-ticket': [tomorrow],
    'i-ticket-used': [{ ...tomorrow, usedAt: start - 20 * day }],
    'i-ticket-late': [past],
    'i-ticket-five': [tomorrow, tomorrow, tomorrow, tomorrow, tomorrow],
    'i-ticket-three': [{ usedAt: start - 2 * day }, {}, {}],
    'i-ticket-gone': [7, 2, 5].map((days) => ({ ...tomorrow, usedAt: start - days * day })),
    'i-ticket-old': [past, { expiredAt: start - 30 * day }],
  };

  // The plain cards first: what is worth a look was obtained last and stands on top.
  for (const { id } of plain) give('user-rich', id, 1);
  for (const { id } of special) {
    if (['i-owners', 'i-want', 'i-nobody', 'i-qr', 'i-qr-common'].includes(id)) continue;
    const copies = tickets[id] ?? [{ isProtected: id === 'i-wallpaper-traded' }];
    copies.forEach((copy, place) => give('user-rich', id, place + 1, copy));
  }

  const ownersOfFirst: Record<number, string> = { 3: 'user-rich', 12: 'user-rich', 20: 'user-edge' };
  for (let number = 1; number <= 65; number += 1) {
    give(ownersOfFirst[number] ?? (fanIds[number % fanIds.length] as string), 'i-owners', number);
  }
  give('user-edge', 'i-ticket', 2, tomorrow);

  [false, false, true].forEach((isProtected, place) => give('user-other', 'i-want', place + 1, { isProtected }));
  fanIds.slice(0, 25).forEach((fan, place) => give(fan, 'i-want', place + 4, { isProtected: true }));
  for (const id of ['i-card-01', 'i-card-02', 'i-audio']) give('user-other', id, 2);

  for (const [place, letter] of [...'abcde'].entries()) give(null, 'i-qr', place + 1, { id: `qr-${letter}` });
  give('fan-01', 'i-qr', 6, { id: 'qr-taken' });
  give(null, 'i-qr-common', 1, { id: 'qr-f' });

  ticketSerials.put({ id: 'qr-t3', issueCount: 3, claimedBy: null, claimedAt: null, createdAt: start });
  ticketSerials.put({ id: 'qr-t-taken', issueCount: 3, claimedBy: 'fan-02', claimedAt: start - day, createdAt: start - 2 * day });

  customProfiles.put({ id: 'user-rich', avatarItemId: 'i-avatar', wallpaperItemId: 'i-wallpaper' });
  holdingNotes.put({ id: 'user-rich:i-plain', isUserProtected: true });
  purses.put({ id: 'user-rich', points: 50_000, tickets: 50 });
  purses.put({ id: 'user-edge', points: 299, tickets: 1 });
}
