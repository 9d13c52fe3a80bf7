/*
 * Lists the cards to be drawn: those of the demo world, a series of constellations, the shop's
 * items and the goods. The written lists go through card, directly or by way of sold, and get
 * their seed from their position in a final map; the constellations are built from a row of names.
 * Each list starts its seeds at its own number, 11, 201, 401 and 501, and with the present lengths
 * the ranges don't meet. Adding a card in the middle of a list shifts the seeds of the cards after
 * it, so new ones disturb least at the end.
 */
import type { Card } from './cards.ts';
import type { Ground, MotifName } from './motifs.ts';
import type { MoodName } from './sky.ts';

/**
 * Fills in the common values and lets the last argument replace them, since it is spread last.
 * That includes the four positional values: i-avatar and i-qr pass motif: undefined, which removes
 * the motif given before it, and name a singer instead. A back of false likewise replaces the
 * standard text. The seed is left out of the result type, so a list typed as Card[] doesn't
 * compile until its map has added one.
 */
const card = (name: string, title: string, motif: MotifName, mood: MoodName, more: Partial<Card> = {}): Omit<Card, 'seed'> => ({
  name,
  title,
  motif,
  mood,
  series: 'LIREL',
  rarity: 'common',
  back: 'LIREL DIGITAL COLLECTION',
  ...more,
});

/** One card for each kind of item that the demo world shows. */
export const items: Card[] = [
  card('i-audio', '真夜中の周波数', 'headphones', 'midnight', {
    rarity: 'rare',
    series: 'VOICE',
    back: '眠れない夜のための、\n短いメロディ。',
  }),
  card('i-audio-drm', '秘密の子守唄', 'melody', 'violet', {
    rarity: 'superrare',
    series: 'VOICE',
    back: 'ここだけで聴ける、\n小さな歌。',
  }),
  card('i-audio-gone', '途切れた電波', 'microphone', 'ink', { series: 'VOICE', back: 'ザザッ……もしもし、\n聞こえますか？' }),
  card('i-video', 'リハーサルの光', 'film', 'sea', { rarity: 'rare', series: 'MOVIE', back: '本番三分前のステージ。' }),
  card('i-video-drm', '舞台袖の十二秒', 'film', 'rose', {
    rarity: 'superrare',
    series: 'MOVIE',
    back: '幕が上がる直前の、\n深呼吸ひとつ。',
  }),
  card('i-video-none', '未現像のフィルム', 'film', 'ink', { series: 'MOVIE', back: 'まだ、何も映っていない。' }),
  card('i-magazine', '星の便り 第一号', 'magazine', 'violet', {
    rarity: 'rare',
    series: 'MAGAZINE',
    back: '全七ページ。\nお茶を淹れて、どうぞ。',
  }),
  card('i-magazine-one', '一枚だけの手紙', 'letter', 'dawn', { series: 'MAGAZINE', back: '短いけれど、\n本当のことです。' }),
  card('i-magazine-broken', 'やぶれた楽譜', 'melody', 'gold', { series: 'MAGAZINE', back: '続きは、風が持っていった。' }),
  card('i-avatar', 'いつも隣に', 'lyre', 'rose', {
    square: true,
    series: 'AVATAR',
    rarity: 'rare',
    motif: undefined,
    singer: 'rose',
    back: 'プロフィールに、\n連れて行ってください。',
  }),
  card('i-wallpaper', '夜明け前の窓', 'moon', 'dawn', {
    rarity: 'rare',
    series: 'WALLPAPER',
    ground: 'city',
    back: '窓を開けると、\n音楽が流れます。',
  }),
  card('i-wallpaper-traded', '旅する壁紙', 'planet', 'aurora', {
    series: 'WALLPAPER',
    ground: 'hills',
    back: 'いまは、誰かのもとへ\n向かう途中。',
  }),
  card('i-image', 'はじめての一枚', 'stage', 'violet', {
    series: 'PHOTO',
    ground: 'crowd',
    back: '少しぶれているのが、\n気に入っています。',
  }),
  card('i-merch', 'ツアーTシャツ', 'shirt', 'sea', { rarity: 'superrare', series: 'GOODS', back: 'ホワイト／フリーサイズ' }),
  card('i-ticket', '特別公演 入場券', 'ticket', 'gold', {
    square: true,
    rarity: 'common',
    series: 'TICKET',
    back: '当日、入口で\nこの画面をお見せください。',
  }),
  card('i-ticket-used', '春の公演 入場券', 'ticket', 'rose', {
    square: true,
    series: 'TICKET',
    back: 'ご来場ありがとうございました。',
  }),
  card('i-ticket-late', '冬の公演 入場券', 'ticket', 'midnight', { square: true, series: 'TICKET', back: '雪の夜の、約束。' }),
  card('i-ticket-five', 'ドリンク引換券', 'ticket', 'aurora', {
    square: true,
    series: 'TICKET',
    back: '一枚で一杯。\n星空ソーダがおすすめ。',
  }),
  card('i-ticket-three', 'グッズ引換券', 'ticket', 'sea', { square: true, series: 'TICKET', back: '売店でお使いください。' }),
  card('i-ticket-gone', 'お見送り会 参加券', 'ticket', 'dawn', {
    square: true,
    series: 'TICKET',
    back: 'またね、を言うための一枚。',
  }),
  card('i-ticket-old', '前夜祭 入場券', 'ticket', 'ink', { square: true, series: 'TICKET', back: '前の晩が、いちばん長い。' }),
  card('i-plain', '名もない星屑', 'figure', 'ink', { back: false }),
  card('i-text', 'R&B', 'record', 'rose', { series: 'SPECIAL', back: 'タイトルが長いのは、\nわざとです。' }),
  card('i-owners', 'みんなの一等星', 'lyre', 'sea', {
    rarity: 'rare',
    ground: 'hills',
    back: 'たくさんの手のひらで、\n光っている。',
  }),
  card('i-want', 'ずっと探していた星', 'moon', 'violet', {
    rarity: 'superrare',
    ground: 'sea',
    back: '見つけた人は、\n教えてください。',
  }),
  card('i-nobody', 'まだ名もない星', 'figure', 'aurora', {
    rarity: 'superrare',
    ground: 'hills',
    back: '最初に見つけるのは、\nあなたかもしれない。',
  }),
  card('i-qr', '会場限定 きらめき', 'lyre', 'rose', {
    series: 'LIVE LIMITED',
    rarity: 'superrare',
    motif: undefined,
    singer: 'rose',
    ground: 'crowd',
    back: 'その日、その場所に\nいた人だけの光。',
  }),
  card('i-qr-common', '会場限定 あしあと', 'penlights', 'sea', {
    series: 'LIVE LIMITED',
    ground: 'crowd',
    back: '今日ここにいた、しるし。',
  }),
].map((item, index) => ({ ...item, seed: index + 11 }));

/**
 * Split at single spaces, so a doubled space would produce a card with an empty title. The order
 * is part of the data: the first name becomes plain-01 with seed 201, the last of the 45 plain-45
 * with seed 245. A name inserted early renames all later cards and changes their sky, ground and
 * seed.
 */
const names =
  'こいぬ座 おおいぬ座 うさぎ座 はと座 きりん座 やまねこ座 こぐま座 おおぐま座 りゅう座 とかげ座 いるか座 わし座 はくちょう座 こうま座 つる座 くじゃく座 とけい座 ぼうえんきょう座 けんびきょう座 らしんばん座 ほ座 ろ座 つくえ座 たて座 や座 みずがめ座 うお座 くじら座 さんかく座 おひつじ座 おうし座 ぎょしゃ座 ふたご座 かに座 しし座 こじし座 かみのけ座 りょうけん座 うしかい座 かんむり座 おとめ座 からす座 コップ座 てんびん座 いて座'.split(
    ' ',
  );
/**
 * Dealt out in turn, starting over after eight: the ninth card is midnight again. The remainder
 * always falls inside the list, so the ink fallback only satisfies the type checker. With 45
 * names, the first five moods appear six times and the others five.
 */
const skies: MoodName[] = ['midnight', 'violet', 'sea', 'dawn', 'aurora', 'rose', 'ink', 'gold'];
/**
 * Five entries against eight skies: the lists drift apart, and the same two places meet again only
 * after 40 cards. The thirteenth card, index 12, gets aurora from 12 % 8 = 4 and sea from 12 % 5 =
 * 2. Because none is listed twice, two cards in five have no ground.
 */
const floors: Ground[] = ['none', 'hills', 'sea', 'none', 'city'];

/** The picture book of the night sky: many small cards that fill a collection. */
export const plainItems: Card[] = names.map((title, index) => ({
  name: `plain-${String(index + 1).padStart(2, '0')}`,
  title,
  series: 'CONSTELLATION',
  rarity: 'common',
  mood: skies[index % skies.length] ?? 'ink',
  motif: 'figure',
  ground: floors[index % floors.length],
  seed: 201 + index,
}));

/**
 * Puts the shop's own defaults between those of card and the values of a single item. An item can
 * still replace them, as s-merch does with its series GOODS. The goods further down work the other
 * way round: their map sets series and back after card has run, so a value given in the list
 * itself would be lost.
 */
const sold = (name: string, title: string, motif: MotifName, mood: MoodName, more: Partial<Card> = {}) =>
  card(name, title, motif, mood, { series: 'LIREL STORE', back: false, ...more });

/** The shop window: what the artist sells for points. */
export const storeItems: Card[] = [
  sold('s-multi', '三枚そろえたい星', 'lyre', 'violet', { rarity: 'rare', singer: 'star', ground: 'crowd' }),
  sold('s-free', 'はじめましての星', 'moon', 'dawn', { ground: 'hills' }),
  sold('s-member', '会員だけの夜ふかし', 'headphones', 'rose', { rarity: 'rare' }),
  sold('s-last', '最後の一番星', 'lyre', 'sea', { rarity: 'superrare', singer: 'sea', ground: 'sea' }),
  sold('s-nine', '九つめの流れ星', 'moon', 'midnight', { ground: 'city' }),
  sold('s-ten', '十番目の月', 'planet', 'gold', { ground: 'hills' }),
  sold('s-sold', '完売御礼のペンライト', 'penlights', 'aurora', { ground: 'crowd' }),
  sold('s-done', '三度目のアンコール', 'stage', 'rose'),
  sold('s-owned', 'もう一枚のアンコール', 'stage', 'gold'),
  sold('s-stopped', 'おやすみ中のレコード', 'record', 'ink'),
  sold('s-nft', '鎖でつながる星座', 'figure', 'aurora', { rarity: 'superrare', ground: 'sea' }),
  sold('s-merch', 'ツアーTシャツ 夜明け色', 'shirt', 'dawn', { rarity: 'rare', series: 'GOODS' }),
  sold('s-text', 'A&B #1', 'record', 'violet'),
  sold('s-draft', '下書きのままの歌', 'letter', 'ink'),
  sold('s-future', '二時間後の星', 'planet', 'violet'),
  sold('s-01', '歌', 'microphone', 'midnight'),
  sold('s-02', '窓辺の子守唄', 'melody', 'sea', { ground: 'city' }),
  sold('s-03', '流星のレコード', 'record', 'gold'),
  sold('s-04', 'おやすみの手紙', 'letter', 'violet'),
  sold('s-05', '青い惑星', 'planet', 'sea', { ground: 'sea' }),
  sold('s-06', '五分前のフィルム', 'film', 'dawn'),
  sold('s-07', '月', 'moon', 'aurora', { ground: 'sea' }),
  sold('s-08', '銀色のマイク', 'microphone', 'rose', { ground: 'crowd' }),
  sold('s-09', '薔薇色の夕暮れ', 'lyre', 'rose', { rarity: 'rare', singer: 'rose', ground: 'hills' }),
  sold('s-10', '宇宙のヘッドフォン', 'headphones', 'aurora'),
  sold('s-11', '譜面台の上の夜', 'melody', 'ink'),
  sold('s-12', '客席の海', 'penlights', 'sea', { ground: 'crowd' }),
  sold('s-13', '金色の拍手', 'lyre', 'gold', { rarity: 'rare', singer: 'gold', ground: 'crowd' }),
  sold('s-14', '星の便り 号外', 'magazine', 'rose'),
  sold('s-15', '丘', 'moon', 'violet', { ground: 'hills' }),
  sold('s-16', '後ろの席の光', 'stage', 'sea', { ground: 'crowd' }),
  sold('s-17', '竪琴', 'lyre', 'midnight', { ground: 'sea' }),
  sold('s-18', '夜明けの約束', 'lyre', 'dawn', { rarity: 'superrare', singer: 'dawn', ground: 'hills' }),
].map((item, index) => ({ ...item, seed: index + 401 }));

/** Goods that are sent to the fans who own the item. */
export const goods: Card[] = [
  card('m-towel', 'マフラータオル', 'towel', 'sea'),
  card('m-light', 'ペンライト', 'penlights', 'violet'),
  card('m-bag', 'トートバッグ', 'bag', 'dawn'),
  card('m-stand', 'アクリルスタンド', 'stand', 'aurora'),
  card('m-badge', '缶バッジ 三個セット', 'badges', 'rose'),
].map((item, index) => ({ ...item, series: 'GOODS', back: false, seed: index + 501 }));
