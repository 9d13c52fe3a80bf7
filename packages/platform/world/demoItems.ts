/*
 * Stocks the demo world with cards, hands out copies of them and sets up what their owners hold.
 * The seeds are merged over common defaults and stored as items; then `give` records a copy and,
 * if it has an owner, an order for it. Successive calls to `give` share one advancing clock, so
 * the order of the calls decides the order of the lists. The calls at the end add ticket serials,
 * a profile, notes and purses for some of the same users.
 */
import { day, hour } from './clock.ts';
import { fanIds } from './fans.ts';
import { customProfiles, holdingNotes, type Item, itemOrders, items, type Media, type Serial, serials } from './items.ts';
import { purses, ticketSerials } from './purse.ts';

const storage = (path: string) => `/storage/${path}`;
const front = (id: string) => storage(`items/${id}.webp`);
const back = (id: string) => storage(`items/${id}-back.webp`);
const file = (name: string): Media => ({ uri: storage(`media/${name}`) });
const protectedFile = (name: string, keyId: string, key: string): Media => ({
  ...file(name),
  dashUri: storage(`media/${name}`),
  licence: { keyId, key },
});
const image = (path: string): Media => ({ uri: storage(`${path}.webp`) });

/**
 * Shared by the ticket items. `expirationTerm` sets no date here: the expiry of a copy comes from
 * what is passed to `give`, and `i-ticket-three` clears the term and has copies without an expiry.
 */
const ticket = {
  description: 'スペシャルライブ「星のみえる夜に」の入場チケットです。\n開場は開演の60分前です。',
  note: '当日は係員にこの画面をご提示ください。\nスクリーンショットではご入場いただけません。',
  expirationTerm: 'halfyear',
} as const;

type Seed = Partial<Item> & Pick<Item, 'id' | 'title' | 'type'>;

const special: Seed[] = [
  { id: 'i-audio', title: '真夜中の周波数', type: 'audio', rarityId: 'rare', resource: file('melody.mp3') },
  {
    id: 'i-audio-drm',
    title: '秘密の子守唄',
    type: 'audio',
    rarityId: 'superrare',
    resource: protectedFile('song-encrypted.mpd', '6c6972656c2d736f6e672d3030303031', '9d24b7c1f6803e5aa47c1b92d05fe863'),
  },
  { id: 'i-audio-gone', title: '途切れた電波', type: 'audio', resource: file('missing.mp3') },
  { id: 'i-video', title: 'リハーサルの光', type: 'video', rarityId: 'rare', resource: file('film.mp4') },
  {
    id: 'i-video-drm',
    title: '舞台袖の十二秒',
    type: 'video',
    rarityId: 'superrare',
    resource: protectedFile('film-encrypted.mpd', '6c6972656c2d66696c6d2d3030303031', '3f1c9a52e07b4d68a1f5c2309be47d16'),
  },
  { id: 'i-video-none', title: '未現像のフィルム', type: 'video' },
  { id: 'i-magazine', title: '星の便り 第一号', type: 'magazine', rarityId: 'rare', resource: file('magazine.pdf') },
  { id: 'i-magazine-one', title: '一枚だけの手紙', type: 'magazine', resource: file('letter.pdf') },
  { id: 'i-magazine-broken', title: 'やぶれた楽譜', type: 'magazine', resource: file('damaged.pdf') },
  // Shows that titles are plain text. Not among the first items, where a new developer would take it for a bug.
  {
    id: 'i-text',
    title: `<b>R&B</b> {{type}} $t(common:gacha) ${'Supercalifragilisticexpialidociousnesses'.slice(0, 40)}`,
    type: 'image',
  },
  {
    id: 'i-avatar',
    title: 'いつも隣に',
    type: 'avatar',
    rarityId: 'rare',
    thumbnailType: 'square',
    avatar: { picture: image('avatars/singer-rose'), voice: file('voice.mp3') },
  },
  {
    id: 'i-wallpaper',
    title: '夜明け前の窓',
    type: 'wallpaper',
    rarityId: 'rare',
    wallpaper: { picture: image('wallpapers/dawn-window'), sound: file('night.mp3') },
  },
  {
    id: 'i-wallpaper-traded',
    title: '旅する壁紙',
    type: 'wallpaper',
    wallpaper: { picture: image('wallpapers/aurora-hills'), sound: null },
  },
  { id: 'i-image', title: 'はじめての一枚', type: 'image', resource: { uri: front('i-image') } },
  { id: 'i-merch', title: 'ツアーTシャツ', type: 'merch', rarityId: 'superrare', issuedNumber: 50 },
  { id: 'i-ticket', title: '特別公演 入場券', type: 'ticket', thumbnailType: 'square', ticket },
  { id: 'i-ticket-used', title: '春の公演 入場券', type: 'ticket', thumbnailType: 'square', ticket },
  { id: 'i-ticket-late', title: '冬の公演 入場券', type: 'ticket', thumbnailType: 'square', ticket },
  { id: 'i-ticket-five', title: 'ドリンク引換券', type: 'ticket', thumbnailType: 'square', ticket },
  {
    id: 'i-ticket-three',
    title: 'グッズ引換券',
    type: 'ticket',
    thumbnailType: 'square',
    ticket: { ...ticket, expirationTerm: null },
  },
  { id: 'i-ticket-gone', title: 'お見送り会 参加券', type: 'ticket', thumbnailType: 'square', ticket },
  { id: 'i-ticket-old', title: '前夜祭 入場券', type: 'ticket', thumbnailType: 'square', ticket },
  { id: 'i-plain', title: '名もない星屑', type: 'image', description: null, back: null, rarityId: null, issuedNumber: null },
  { id: 'i-owners', title: 'みんなの一等星', type: 'image', rarityId: 'rare' },
  { id: 'i-want', title: 'ずっと探していた星', type: 'image', rarityId: 'superrare', issuedNumber: 30 },
  { id: 'i-nobody', title: 'まだ名もない星', type: 'image', rarityId: 'superrare', issuedNumber: 10 },
  { id: 'i-qr', title: '会場限定 きらめき', type: 'image', rarityId: 'superrare', issuedNumber: 6 },
  { id: 'i-qr-common', title: '会場限定 あしあと', type: 'image', rarityId: 'common' },
];

/**
 * The position of a title decides its id, `plain-01` to `plain-45`, and other demo files name some
 * of these ids. A title inserted anywhere but at the end would shift the ids after it.
 */
const constellations =
  'こいぬ座 おおいぬ座 うさぎ座 はと座 きりん座 やまねこ座 こぐま座 おおぐま座 りゅう座 とかげ座 いるか座 わし座 はくちょう座 こうま座 つる座 くじゃく座 とけい座 ぼうえんきょう座 けんびきょう座 らしんばん座 ほ座 ろ座 つくえ座 たて座 や座 みずがめ座 うお座 くじら座 さんかく座 おひつじ座 おうし座 ぎょしゃ座 ふたご座 かに座 しし座 こじし座 かみのけ座 りょうけん座 うしかい座 かんむり座 おとめ座 からす座 コップ座 てんびん座 いて座'.split(
    ' ',
  );

/** Plain cards, enough for several pages of a fan's items. */
const plain: Seed[] = constellations.map((title, index) => ({
  id: `plain-${String(index + 1).padStart(2, '0')}`,
  title,
  type: 'image',
  back: null,
}));

export const plainItemIds = plain.map(({ id }) => id);

export function fillItems(start: number) {
  // The seed is spread last, so its fields win over the defaults, and an explicit null such as
  // `back: null` clears a default. Items are created half a day apart: the first 80 days before
  // `start`, the 73rd 44 days before, which is still earlier than the first copy is obtained.
  [...special, ...plain].forEach((seed, index) =>
    items.put({
      artistId: 'artist-1',
      description: 'Lirelのデジタルトレーディングカードです。裏面にはメッセージが入っています。',
      rarityId: 'common',
      front: front(seed.id),
      back: back(seed.id),
      thumbnailType: 'rectangle',
      issuedNumber: 1000,
      resource: null,
      isPublished: true,
      createdAt: start - (80 - index / 2) * day,
      ...seed,
    }),
  );

  /** A quarter of an hour apart, so that every list has the same order, newest first. */
  let obtained = start - 40 * day;
  // `more` is spread last, so it can replace the id as well as the state of a copy. The order
  // takes its id from the stored copy: `i-merch` yields the copy `d-free` and the order
  // `o-d-free`.
  const give = (ownerId: string | null, itemId: string, serialNumber: number, more: Partial<Serial> = {}) => {
    // The clock moves on even for a copy without an owner, whose `obtainedAt` stays null.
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
    if (ownerId)
      itemOrders.put({ id: `o-${serial.id}`, userId: ownerId, itemId, price: 0, createdAt: serial.obtainedAt ?? obtained });
  };

  const tomorrow = { expiredAt: start + day };
  const past = { expiredAt: start - 3 * day };
  // One entry per copy, and its place gives the serial number. In `i-ticket-gone` the uses are 7,
  // 2 and 5 days ago, so the order of use differs from the order of the numbers.
  const copiesOf: Record<string, Partial<Serial>[]> = {
    // Also the id of the copy's delivery.
    'i-merch': [{ id: 'd-free' }],
    'i-ticket': [tomorrow],
    'i-ticket-used': [{ ...tomorrow, usedAt: start - 20 * day }],
    'i-ticket-late': [past],
    'i-ticket-five': [tomorrow, tomorrow, tomorrow, tomorrow, tomorrow],
    'i-ticket-three': [{ usedAt: start - 2 * day }, {}, {}],
    'i-ticket-gone': [7, 2, 5].map((days) => ({ ...tomorrow, usedAt: start - days * day })),
    'i-ticket-old': [past, { expiredAt: start - 30 * day }],
  };

  // The plain cards first: the special ones, obtained last, are then on top of the lists.
  for (const { id } of plain) give('user-rich', id, 1);
  for (const { id } of special) {
    // These get their copies from separate calls further down, except `i-nobody`, which gets none.
    if (['i-owners', 'i-want', 'i-nobody', 'i-qr', 'i-qr-common'].includes(id)) continue;
    // An item without an entry gets one copy, which is protected only for `i-wallpaper-traded`.
    const copies = copiesOf[id] ?? [{ isProtected: id === 'i-wallpaper-traded' }];
    copies.forEach((copy, index) => give('user-rich', id, index + 1, copy));
  }

  // The two copies named for `user-rich` make up the count of 2 that `mission-collect` asks for in
  // demoMissions.ts; `mission-collect-2` asks for 3.
  const ownersOfFirst: Record<number, string> = { 3: 'user-rich', 12: 'user-rich', 20: 'user-edge' };
  for (let number = 1; number <= 65; number += 1) {
    give(ownersOfFirst[number] ?? fanIds[number % fanIds.length], 'i-owners', number);
  }
  give('user-edge', 'i-ticket', 2, tomorrow);

  [false, false, true].forEach((isProtected, index) => give('user-other', 'i-want', index + 1, { isProtected }));
  // The numbers go on from the three above: 25 fans take 4 to 28, within the 30 issued.
  fanIds.slice(0, 25).forEach((fan, index) => give(fan, 'i-want', index + 4, { isProtected: true }));
  for (const id of ['plain-01', 'plain-02', 'i-audio']) give('user-other', id, 2);

  // These five unowned copies and the taken one below use up the six issued of `i-qr`. No order is
  // stored for the unowned ones.
  for (const [index, letter] of [...'abcde'].entries()) give(null, 'i-qr', index + 1, { id: `qr-${letter}` });
  give('fan-01', 'i-qr', 6, { id: 'qr-taken' });
  give(null, 'i-qr-common', 1, { id: 'qr-f' });

  ticketSerials.put({ id: 'qr-t3', issueCount: 3, claimedBy: null, claimedAt: null, createdAt: start });
  ticketSerials.put({ id: 'qr-t-taken', issueCount: 3, claimedBy: 'fan-02', claimedAt: start - day, createdAt: start - 2 * day });

  customProfiles.put({ id: 'user-rich', avatarItemId: 'i-avatar', wallpaperItemId: 'i-wallpaper' });
  holdingNotes.put({ id: 'user-rich:i-plain', isUserProtected: true });
  holdingNotes.put({ id: 'user-other:plain-02', isUserProtected: true });
  // `fillMoney` works out the point history backwards from this balance, so the purse has to be
  // stored first.
  purses.put({ id: 'user-rich', points: 50_000, tickets: 50 });
  // One point short of the 300 that a single ticket costs in demoMoney.ts.
  purses.put({ id: 'user-edge', points: 299, tickets: 1 });
}
