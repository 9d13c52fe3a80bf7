/*
 * Holds plain data and draws nothing itself: one superrare card, then three rare and six common
 * ones. The superrare and rare cards name a singer, the common ones a motif instead; two cards
 * have no ground. The seeds run from 101 to 110 without a repeat. A line break in the text for the
 * back is written into its string.
 */
import type { Card } from './cards.ts';

/**
 * Has the name of the card's field because the entries take it by shorthand: a change of the value
 * reaches all ten.
 */
const series = 'STARLIGHT';

/** The ten cards of the gacha "スターライト". */
export const starlight: Card[] = [
  { name: 'starlight-vega', title: '星詠みのリレル', series, rarity: 'superrare', mood: 'violet', singer: 'star', seed: 101, back: 'いちばん明るい星は、\nあなたを見つけた夜に灯った。' },
  { name: 'starlight-dawn', title: '暁のララバイ', series, rarity: 'rare', mood: 'dawn', singer: 'dawn', ground: 'hills', seed: 102, back: '朝が来るまで、\n小さな声で歌っているね。' },
  { name: 'starlight-aurora', title: 'オーロラの舞台', series, rarity: 'rare', mood: 'aurora', singer: 'aurora', ground: 'hills', seed: 103, back: '空いっぱいのカーテンが、\nゆっくりと開いていく。' },
  { name: 'starlight-encore', title: '金色のアンコール', series, rarity: 'rare', mood: 'gold', singer: 'gold', ground: 'city', seed: 104, back: 'もう一曲だけ。\nその言葉が、いちばん好き。' },
  { name: 'starlight-stage', title: 'はじまりのステージ', series, rarity: 'common', mood: 'sea', motif: 'stage', ground: 'crowd', seed: 105, back: 'ここから、全部がはじまった。' },
  { name: 'starlight-record', title: '夜空のレコード', series, rarity: 'common', mood: 'midnight', motif: 'record', square: true, seed: 106, back: '針を落とすと、星の音がする。' },
  { name: 'starlight-moon', title: '三日月の約束', series, rarity: 'common', mood: 'ink', motif: 'moon', ground: 'sea', seed: 107, back: '次の三日月に、またここで。' },
  { name: 'starlight-penlights', title: '光の花束', series, rarity: 'common', mood: 'rose', motif: 'penlights', ground: 'crowd', seed: 108, back: '客席は、世界でいちばん大きな花束。' },
  { name: 'starlight-planet', title: '土星行きの片道切符', series, rarity: 'common', mood: 'violet', motif: 'planet', ground: 'city', seed: 109, back: '帰りの分は、歌で払います。' },
  { name: 'starlight-lyre', title: 'こと座の目印', series, rarity: 'common', mood: 'aurora', motif: 'lyre', ground: 'sea', seed: 110, back: '迷ったら、夏の空を見上げて。' },
];
