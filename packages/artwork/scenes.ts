/*
 * Composes the larger pictures of the demo world: gacha visuals, collection covers, posts,
 * campaigns, live covers, banners, missions, channels, wallpapers, avatars and tickets. Most start
 * as a small Scene record that wide() turns into layered SVG; grain, a dark foot and lettering are
 * then laid over it, and the result is paired with output files. The lists are built while the
 * module loads, and scenes with flying cards read finished card pictures from disk at that moment.
 * Seeds are fixed in the lists, so one picture can be changed without moving the stars and
 * sparkles of another.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { root } from '../../scripts/buildInput.ts';
import { stageLights } from './brand.ts';
import { type Ground, grounds, type MotifName, motifs } from './motifs.ts';
import { looks, portrait } from './singer.ts';
import { backdrop, chance, glow, gradient, grain, type MoodName, moods, newId, round, sparkle } from './sky.ts';
import type { Drawing } from './studio.ts';

/**
 * Relative to the project's root. Output paths are built from it as they are, while reading from
 * disk resolves it against the root first.
 */
export const files = 'packages/platform/files';

/**
 * What wide() needs to know about a picture apart from its size. Only mood and seed are required:
 * without motif, singer and cards the result is a bare landscape, as in collections/col-zero.
 */
export interface Scene {
  mood: MoodName;
  /**
   * Feeds the backdrop, the dust, the motif and the portrait alike, so a new number changes all of
   * them together.
   */
  seed: number;
  ground?: Ground;
  /** Leaves out the clouds, for formats that can't compress their fine grain. */
  plain?: boolean;
  motif?: MotifName;
  /** Where the motif's middle lies, as parts of width and height, and its size. */
  at?: [number, number, number];
  /**
   * Tied to the keys of looks, so a misspelt singer fails the type check.
   */
  singer?: keyof typeof looks;
  /**
   * Same meaning as "at", but for the middle of the singer's face. The scale isn't tied to the
   * picture's size, so a tall format needs a larger number: 1.75 at 720 x 1280 against about 1 at
   * 750 x 460.
   */
  singerAt?: [number, number, number];
  /** Cards that fly through the picture: name, place, turn, width. */
  cards?: [string, number, number, number, number][];
}

/**
 * Draws one card with its shadow around 0,0, so that the rotation turns it about its own middle.
 * The height is always 1.6 times the width: a card 150 wide is 240 high. The shadow is the same
 * rectangle moved by 5 and 9, and it turns along with the card.
 */
const flyingCard = ([name, x, y, turn, width]: [string, number, number, number, number]) => {
  // The picture is embedded as base64, so the SVG doesn't depend on a file beside it. The read is
  // synchronous and happens while this module loads, so a missing card picture makes the import
  // itself throw, even for a module that only wants the "files" constant. Cards named in a scene
  // have to be drawn beforehand.
  const data = readFileSync(resolve(root, `${files}/items/${name}.webp`)).toString('base64');
  const height = width * 1.6;
  return `<g transform="translate(${x} ${y}) rotate(${turn})"><rect x="${-width / 2 + 5}" y="${-height / 2 + 9}" width="${width}" height="${height}" rx="${width * 0.06}" fill="#060818" opacity=".45"/><image x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" href="data:image/webp;base64,${data}"/></g>`;
};

/**
 * Returns the inside of an SVG without the outer element, so callers can append further layers to
 * the string. The defaults apply only to fields that are left out. Places are parts of the
 * picture: at 800 x 600, a motif at [0.5, 0.38, 1.15] has its middle at 400,228 and is enlarged by
 * 1.15.
 */
export function wide(
  width: number,
  height: number,
  {
    mood: name,
    seed,
    ground = 'none',
    plain,
    motif,
    at = [0.5, 0.44, 1],
    singer,
    singerAt = [0.5, 0.46, 1.2],
    cards = [],
  }: Scene,
) {
  const mood = moods[name];
  const [motifX, motifY, motifSize] = at;
  const [singerX, singerY, singerSize] = singerAt;
  // Starts from seed + 1, because the backdrop already uses the seed itself; the dust thus gets a
  // sequence of its own.
  const { between } = chance(seed + 1);
  // Sparkles keep to the upper 70 percent, above most of the ground. Below a width of 700 they
  // shrink with the picture: at 480 the factor is about 0.69, so sizes run from 3.4 to 10.3
  // instead of 5 to 15.
  const dust = Array.from({ length: 14 }, () =>
    sparkle(between(0, width), between(0, height * 0.7), between(5, 15) * Math.min(1, width / 700), '#fff', between(0.4, 1)),
  );
  // The order of the pieces is the order of depth: sky, stage lights, ground, dust, motif, cards
  // and last the singer with the glow behind her. Cards therefore pass behind the singer but in
  // front of a motif. Stage lights appear only together with a singer.
  return `${backdrop(width, height, mood, seed, { lights: 200, clouds: plain ? 0 : 0.85 })}${singer ? stageLights(width, height * 1.2, mood.light) : ''}${grounds[ground](width, height, mood)}${dust.join('')}
${motif ? `<g transform="translate(${width * motifX} ${height * motifY}) scale(${motifSize})">${motifs[motif](mood, seed)}</g>` : ''}${cards.map(flyingCard).join('')}
${singer ? `${glow(width * singerX, height * singerY, 300 * singerSize, mood.light, 0.7)}<g transform="translate(${width * singerX} ${height * singerY}) scale(${singerSize})">${portrait(looks[singer], seed)}</g>` : ''}`;
}

/** Big letters that stay readable on a thumbnail. */
export function headline(text: string, sub: string, { x = 400, y = 520, size = 74, width = 720, ink = '#f6d796' } = {}) {
  const letters = gradient(['#ffffff', '#fff3d9', '#f3c67c']);
  // Estimates the line's width in units of the font size, 0.6 for a character below code 256 and
  // 1.02 for others, and shrinks the font where needed. Ten Japanese letters make 10.2, so a width
  // of 620 allows about 60.8 and a wished size of 64 gives way. Nine letters would allow 67.5, and
  // 64 stays. An empty text divides by zero, which gives Infinity, so the wished size is kept.
  const fit = Math.min(size, width / [...text].reduce((sum, letter) => sum + (letter.charCodeAt(0) < 256 ? 0.6 : 1.02), 0));
  // The text goes into the markup unescaped, so a title must not contain a bare & or <.
  const line = (extra: string) =>
    `<text x="${x}" y="${y}" text-anchor="middle" font-family="Noto Serif CJK JP" font-weight="700" font-size="${round(fit)}" ${extra}>${text}</text>`;
  // The dark outline comes first and the coloured letters cover its inner half, so about 7 of the
  // 14 units remain visible around them. Drawn the other way round, the outline would eat into the
  // letters. The second line isn't fitted to the width, so it has to be short.
  return `<defs>${letters.defs}</defs>${line('fill="none" stroke="#0b1030" stroke-width="14" stroke-linejoin="round" opacity=".75"')}${line(`fill="${letters.fill}"`)}
<text x="${x}" y="${y + 38}" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="18" letter-spacing="9" fill="${ink}">${sub}</text>`;
}

/**
 * Darkens the lower part so that light letters stand out. "from" is the part of the height where
 * the shade begins: 0.5 of 600 gives a rectangle from 300 down to 600, clear at its top and nearly
 * solid at its foot.
 */
const foot = (width: number, height: number, from = 0.5) => {
  const shade = gradient([
    ['#070a1c', 0, 0],
    ['#070a1c', 1, 0.88],
  ]);
  return `<defs>${shade.defs}</defs><rect y="${height * from}" width="${width}" height="${height * (1 - from)}" fill="${shade.fill}"/>`;
};

/**
 * Extends Scene so that an entry can be handed to wide() as it is, which ignores the three extra
 * fields.
 */
interface Gacha extends Scene {
  name: string;
  title: string;
  sub: string;
}

/**
 * The table in readme.ts also uses name and title, so a renamed gacha changes its file and its row
 * together. Cards are drawn in the order listed: in the first entry the two outer ones come first,
 * and the larger inner ones overlap them.
 */
export const gachas: Gacha[] = [
  {
    name: 'g-either',
    title: 'スターライトガチャ',
    sub: 'STARLIGHT GACHA',
    mood: 'violet',
    seed: 31,
    ground: 'crowd',
    singer: 'star',
    singerAt: [0.5, 0.4, 1.12],
    cards: [
      ['starlight-moon', 66, 300, -24, 150],
      ['starlight-stage', 734, 300, 24, 150],
      ['starlight-dawn', 168, 258, -13, 186],
      ['starlight-encore', 632, 258, 13, 186],
    ],
  },
  {
    name: 'g-ticket',
    title: 'チケット限定ガチャ',
    sub: 'TICKET ONLY',
    mood: 'gold',
    seed: 32,
    ground: 'hills',
    motif: 'ticket',
    at: [0.5, 0.38, 1.15],
  },
  {
    name: 'g-point',
    title: 'ポイントガチャ',
    sub: 'POINT GACHA',
    mood: 'rose',
    seed: 33,
    ground: 'crowd',
    singer: 'rose',
    singerAt: [0.36, 0.44, 1.1],
    cards: [
      ['starlight-aurora', 640, 300, 12, 190],
      ['starlight-planet', 540, 250, -4, 160],
    ],
  },
  {
    name: 'g-few',
    title: '残りわずかガチャ',
    sub: 'LIMITED 100',
    mood: 'dawn',
    seed: 34,
    ground: 'city',
    motif: 'moon',
    at: [0.5, 0.38, 1.15],
  },
  {
    name: 'g-sold',
    title: '完売御礼ガチャ',
    sub: 'LIMITED 50',
    mood: 'ink',
    seed: 35,
    ground: 'sea',
    motif: 'lyre',
    at: [0.5, 0.36, 1.05],
  },
  {
    name: 'g-stock',
    title: '数量限定ガチャ',
    sub: 'LIMITED 100',
    mood: 'sea',
    seed: 36,
    ground: 'hills',
    singer: 'sea',
    singerAt: [0.64, 0.44, 1.1],
    motif: 'record',
    at: [0.24, 0.42, 0.95],
  },
  {
    name: 'g-area',
    title: 'チェックインガチャ',
    sub: 'CHECK-IN',
    mood: 'aurora',
    seed: 37,
    ground: 'city',
    motif: 'headphones',
    at: [0.5, 0.37, 1.1],
  },
  {
    name: 'g-apng',
    title: '花火ガチャ',
    sub: 'FIREWORKS',
    mood: 'midnight',
    seed: 38,
    ground: 'hills',
    motif: 'figure',
    at: [0.5, 0.38, 1.05],
  },
  {
    name: 'g-video',
    title: '映像ガチャ',
    sub: 'MOVIE',
    mood: 'violet',
    seed: 39,
    ground: 'crowd',
    motif: 'stage',
    at: [0.5, 0.42, 1.1],
  },
  {
    name: 'g-loop',
    title: 'くりかえしガチャ',
    sub: 'AROUND AND AROUND',
    mood: 'aurora',
    seed: 40,
    ground: 'sea',
    motif: 'planet',
    at: [0.5, 0.38, 1.15],
  },
  { name: 'g-broken', title: 'こわれたガチャ', sub: 'NOISE', mood: 'rose', seed: 41, motif: 'microphone', at: [0.5, 0.4, 1.1] },
  {
    name: 'g-old',
    title: '先週のガチャ',
    sub: 'LAST WEEK',
    mood: 'gold',
    seed: 42,
    ground: 'hills',
    motif: 'letter',
    at: [0.5, 0.38, 1.1],
  },
  {
    name: 'g-soon',
    title: '来週のガチャ',
    sub: 'NEXT WEEK',
    mood: 'dawn',
    seed: 43,
    ground: 'sea',
    motif: 'melody',
    at: [0.5, 0.36, 1.2],
  },
];

/**
 * The foot and the grain lie below the headline, so the letters stay crisp and bright. The full
 * picture and its copy 320 wide come from the same SVG.
 */
const gachaDrawings = gachas.map(
  (gacha): Drawing => ({
    svg: `${wide(800, 600, gacha)}${foot(800, 600)}${grain(800, 600, 0.07)}${headline(gacha.title, gacha.sub)}`,
    width: 800,
    height: 600,
    outputs: [
      { file: `${files}/gachas/${gacha.name}.webp`, quality: 0.84 },
      { file: `${files}/gachas/${gacha.name}.small.webp`, width: 320, quality: 0.82 },
    ],
  }),
);

/**
 * The full-size file has to stay first in outputs, because shared() derives the name of the coarse
 * preview from it. A "small" of 0 leaves out the smaller copy. Whatever "extra" holds is laid over
 * the grain, which keeps lettering clean.
 */
const photo = (path: string, width: number, height: number, scene: Scene, small = 320, extra = ''): Drawing => ({
  svg: `${wide(width, height, scene)}${grain(width, height, 0.07)}${extra}`,
  width,
  height,
  outputs: [
    { file: `${files}/${path}.webp`, quality: 0.82 },
    ...(small ? [{ file: `${files}/${path}.small.webp`, width: small, quality: 0.8 }] : []),
  ],
});

/** Also draws it in a few coarse pixels, for fans who may not see the picture. */
const shared = (photo: Drawing): Drawing => ({
  ...photo,
  outputs: [...photo.outputs, { file: photo.outputs[0]?.file.replace('.webp', '.preview.webp') ?? '', width: 24, quality: 0.6 }],
});

/**
 * The picks below go by position, so reordering the keys of moods recolours every picture that
 * chooses its mood by index.
 */
const moodNames = Object.keys(moods) as MoodName[];
/**
 * Also picked by position. Its 13 entries share no factor with the four grounds, so motif and
 * ground pair up anew for 52 pictures in a row.
 */
const motifNames: MotifName[] = [
  'planet',
  'record',
  'melody',
  'moon',
  'lyre',
  'headphones',
  'figure',
  'penlights',
  'microphone',
  'stage',
  'film',
  'letter',
  'magazine',
];
const groundNames: Ground[] = ['hills', 'sea', 'city', 'crowd'];

/**
 * Five covers composed by hand, then 29 made by counting. For those the mood index moves by three:
 * with eight moods, the first four take positions 1, 4, 7 and 2, so neighbours differ in colour
 * while ground and motif advance by one. All pass 0 as the small width, so each collection has a
 * single file.
 */
const collections: Drawing[] = [
  photo(
    'collections/col-starlight',
    750,
    460,
    {
      mood: 'violet',
      seed: 51,
      ground: 'crowd',
      singer: 'star',
      singerAt: [0.5, 0.52, 1],
      cards: [
        ['starlight-aurora', 96, 236, -16, 150],
        ['starlight-dawn', 214, 214, -7, 160],
        ['starlight-encore', 536, 214, 7, 160],
        ['starlight-lyre', 654, 236, 16, 150],
      ],
    },
    0,
  ),
  photo(
    'collections/col-labels',
    750,
    460,
    { mood: 'sea', seed: 52, ground: 'hills', singer: 'sea', singerAt: [0.7, 0.5, 0.95], motif: 'record', at: [0.26, 0.42, 0.8] },
    0,
  ),
  photo(
    'collections/col-plain',
    750,
    460,
    { mood: 'midnight', seed: 53, ground: 'hills', motif: 'figure', at: [0.5, 0.42, 0.95] },
    0,
  ),
  photo(
    'collections/col-done',
    750,
    460,
    { mood: 'gold', seed: 54, ground: 'city', singer: 'gold', singerAt: [0.5, 0.5, 0.95] },
    0,
  ),
  photo('collections/col-zero', 750, 460, { mood: 'ink', seed: 55, ground: 'sea' }, 0),
  ...Array.from({ length: 29 }, (_, i) =>
    photo(
      `collections/more-${String(i + 1).padStart(2, '0')}`,
      750,
      460,
      {
        mood: moodNames[(i * 3 + 1) % moodNames.length] ?? 'ink',
        seed: 60 + i,
        ground: groundNames[i % groundNames.length],
        motif: motifNames[i % motifNames.length],
        at: [0.5, 0.4, 0.88],
      },
      0,
    ),
  ),
];

/** A campaign's page cuts off the top and foot of its picture, on wide screens nearly half of it: the letters stand within. */
const poster = (title: string, sub: string, width: number, height: number) =>
  `${foot(width, height, 0.32)}${headline(title, sub, { x: width / 2, y: height * 0.67, size: 58, width: width * 0.9 })}`;

/**
 * Posts go through shared() and so get a coarse preview besides the small copy. Campaigns put
 * their subject at about a third of the height and keep it small, because poster() sets the title
 * at 0.67 of the height, which is 321.6 of 480. Banners set their letters beside the singer, motif
 * or cards, so x and width of the headline have to change when the subject moves. Missions and
 * channels take their moods by steps of five and three, which gives different moods within each
 * group.
 */
const community: Drawing[] = [
  shared(photo('posts/rehearsal', 900, 600, { mood: 'violet', seed: 91, ground: 'crowd', motif: 'stage', at: [0.5, 0.48, 1.2] })),
  shared(photo('posts/selfie', 720, 900, { mood: 'dawn', seed: 92, ground: 'city', singer: 'dawn', singerAt: [0.5, 0.42, 1.7] })),
  shared(photo('posts/studio', 900, 600, { mood: 'ink', seed: 93, motif: 'microphone', at: [0.5, 0.5, 1.4] })),
  shared(photo('posts/moonrise', 900, 600, { mood: 'sea', seed: 94, ground: 'sea', motif: 'moon', at: [0.68, 0.34, 0.9] })),
  shared(photo('posts/vinyl', 800, 800, { mood: 'rose', seed: 95, motif: 'record', at: [0.5, 0.5, 2] })),
  shared(photo('posts/headphones', 800, 800, { mood: 'aurora', seed: 96, motif: 'headphones', at: [0.5, 0.5, 1.7] })),
  shared(
    photo('posts/thanks', 720, 900, { mood: 'gold', seed: 97, ground: 'crowd', singer: 'gold', singerAt: [0.5, 0.42, 1.6] }),
  ),
  shared(photo('posts/letter', 900, 600, { mood: 'dawn', seed: 98, ground: 'hills', motif: 'letter', at: [0.5, 0.42, 1.3] })),
  shared(
    photo('posts/night-walk', 900, 600, { mood: 'midnight', seed: 99, ground: 'city', motif: 'figure', at: [0.5, 0.36, 0.8] }),
  ),
  shared(
    photo('posts/penlights', 900, 600, { mood: 'violet', seed: 100, ground: 'crowd', motif: 'penlights', at: [0.5, 0.4, 1.1] }),
  ),
  photo(
    'campaigns/summer',
    750,
    480,
    { mood: 'sea', seed: 111, ground: 'sea', singer: 'sea', singerAt: [0.5, 0.34, 0.72] },
    240,
    poster('星の海ランキング', 'RANKING EVENT', 750, 480),
  ),
  photo(
    'campaigns/first-live',
    750,
    480,
    { mood: 'violet', seed: 112, ground: 'crowd', singer: 'star', singerAt: [0.5, 0.34, 0.72] },
    240,
    poster('はじまりのライブ', 'ENTRY CAMPAIGN', 750, 480),
  ),
  photo(
    'campaigns/moon',
    750,
    480,
    { mood: 'dawn', seed: 113, ground: 'city', motif: 'moon', at: [0.5, 0.33, 0.62] },
    240,
    poster('お月見キャンペーン', 'MOON CAMPAIGN', 750, 480),
  ),
  photo(
    'campaigns/relay',
    750,
    480,
    { mood: 'gold', seed: 114, ground: 'crowd', motif: 'penlights', at: [0.5, 0.33, 0.62] },
    240,
    poster('光のリレー', 'LIGHT RELAY', 750, 480),
  ),
  photo(
    'campaigns/letters',
    750,
    480,
    { mood: 'rose', seed: 115, ground: 'hills', motif: 'letter', at: [0.5, 0.33, 0.72] },
    240,
    poster('おたより大募集', 'LETTERS', 750, 480),
  ),
  photo(
    'lives/tonight',
    720,
    1280,
    { mood: 'violet', seed: 121, ground: 'crowd', singer: 'star', singerAt: [0.5, 0.38, 1.75] },
    360,
  ),
  photo(
    'lives/morning',
    720,
    1280,
    { mood: 'dawn', seed: 122, ground: 'hills', singer: 'dawn', singerAt: [0.5, 0.38, 1.75] },
    360,
  ),
  photo('lives/archive', 720, 1280, { mood: 'sea', seed: 123, ground: 'sea', singer: 'sea', singerAt: [0.5, 0.38, 1.75] }, 360),
  photo(
    'banners/starlight',
    960,
    384,
    { mood: 'violet', seed: 131, ground: 'crowd', singer: 'star', singerAt: [0.8, 0.44, 0.86] },
    0,
    headline('スターライトガチャ', 'NOW OPEN', { x: 370, y: 212, size: 64, width: 620 }),
  ),
  photo(
    'banners/live',
    960,
    384,
    { mood: 'gold', seed: 132, ground: 'crowd', singer: 'gold', singerAt: [0.2, 0.44, 0.86] },
    0,
    headline('特別公演 開催決定', 'SPECIAL LIVE', { x: 600, y: 212, size: 64, width: 620 }),
  ),
  photo(
    'banners/community',
    960,
    384,
    { mood: 'sea', seed: 133, ground: 'hills', motif: 'letter', at: [0.83, 0.46, 0.78] },
    0,
    headline('みんなのコミュニティ', 'COMMUNITY', { x: 370, y: 212, size: 64, width: 620 }),
  ),
  photo(
    'banners/festival',
    1005,
    552,
    { mood: 'rose', seed: 134, ground: 'crowd', singer: 'dawn', singerAt: [0.22, 0.42, 1.1] },
    0,
    headline('夏の音楽祭', 'SUMMER STAGE', { x: 655, y: 290, size: 84, width: 620 }),
  ),
  photo(
    'banners/letters',
    1005,
    552,
    { mood: 'dawn', seed: 135, ground: 'sea', motif: 'letter', at: [0.8, 0.44, 1] },
    0,
    headline('遠くへ届ける手紙', 'DEAR FRIENDS', { x: 380, y: 290, size: 74, width: 620 }),
  ),
  photo(
    'banners/trading',
    1005,
    552,
    {
      mood: 'sea',
      seed: 136,
      ground: 'hills',
      cards: [
        ['starlight-vega', 170, 250, -14, 190],
        ['starlight-dawn', 330, 290, 9, 190],
      ],
    },
    0,
    headline('はじめてのカード交換', 'LET’S TRADE', { x: 715, y: 290, size: 50, width: 520 }),
  ),
  ...(['login', 'comment', 'collect', 'trade', 'listen', 'visit'] as const).map((name, i) =>
    photo(
      `missions/${name}`,
      480,
      480,
      {
        mood: moodNames[(i * 5 + 2) % 8] ?? 'ink',
        seed: 141 + i,
        motif: (['moon', 'letter', 'figure', 'ticket', 'headphones', 'stage'] as const)[i],
        at: [0.5, 0.5, 1.15],
      },
      200,
    ),
  ),
  ...(['official', 'talk', 'trade', 'songs', 'members'] as const).map((name, i) =>
    photo(
      `channels/${name}`,
      480,
      480,
      {
        mood: moodNames[(i * 3 + 3) % 8] ?? 'ink',
        seed: 151 + i,
        motif: (['lyre', 'letter', 'ticket', 'record', 'moon'] as const)[i],
        at: [0.5, 0.5, 1.15],
      },
      160,
    ),
  ),
];

const wallpaper = (name: string, scene: Scene): Drawing => {
  // The widths end up as 900 for the original, 240 for the small copy and 480 for the medium one
  // added below.
  const drawing = photo(`wallpapers/${name}`, 900, 1200, scene, 240);
  // Visitors of the profile see this smaller size; only the owner gets the original.
  return { ...drawing, outputs: [...drawing.outputs, { file: `${files}/wallpapers/${name}.medium.webp`, width: 480 }] };
};

/** Wallpapers of the fan profile, and the singer without a background to stand before them. */
const wallpapers: Drawing[] = [
  wallpaper('dawn-window', { mood: 'dawn', seed: 161, ground: 'city', motif: 'moon', at: [0.68, 0.22, 0.85] }),
  wallpaper('aurora-hills', { mood: 'aurora', seed: 162, ground: 'hills', motif: 'planet', at: [0.3, 0.24, 0.85] }),
  wallpaper('violet-stage', { mood: 'violet', seed: 163, ground: 'crowd', motif: 'figure', at: [0.5, 0.34, 1.7] }),
  wallpaper('quiet-sea', { mood: 'sea', seed: 164, ground: 'sea' }),
  ...(['rose', 'star', 'sea', 'gold', 'dawn'] as const).map((name, i): Drawing => {
    // A fresh id for each avatar, since the mask is found by name and two equal names in one
    // document would clash.
    const cut = newId('fade');
    // Full strength down to 0.86 of the height, about 550 of 640, then fading out. The dress
    // reaches far below the picture's edge, and without the fade it would end there in a hard
    // line.
    const fade = gradient([
      ['#fff', 0, 1],
      ['#fff', 0.86, 1],
      ['#fff', 1, 0],
    ]);
    // The mask sits on the outer group, outside the shift and scale, so its 520 x 640 rectangle is
    // measured in the picture's own units. There is no backdrop, so everything around the singer
    // stays transparent.
    const svg = `<defs>${fade.defs}<mask id="${cut}"><rect width="520" height="640" fill="${fade.fill}"/></mask></defs><g mask="url(#${cut})"><g transform="translate(260 232) scale(1.32)">${portrait(looks[name], 171 + i)}</g></g>`;
    return {
      svg,
      width: 520,
      height: 640,
      outputs: [
        { file: `${files}/avatars/singer-${name}.webp`, quality: 0.86 },
        { file: `${files}/avatars/singer-${name}.medium.webp`, width: 360 },
        { file: `${files}/avatars/singer-${name}.small.webp`, width: 200 },
      ],
    };
  }),
];

/** A gacha ticket, simple enough for 32 pixels. */
const ticketSheet = (file: string, top: string, bottom: string): Drawing => {
  const paper = gradient([top, bottom], { x2: 1 });
  // The ticket is 320 x 184 around 0,0, with half circles of radius 17 cut into the upper and
  // lower edge at x = 81, where the dashed line marks the tear. Turned by 10 degrees it reaches
  // about 174 to each side, which with half the outline's 7 still fits the 180 available. The same
  // path is used twice, once filled and once as the outline, so both copies have to change
  // together.
  const svg = `<defs>${paper.defs}</defs><g transform="translate(180 160) rotate(-10)"><path d="M-160 -92H64A17 17 0 0 0 98 -92H160V92H98A17 17 0 0 0 64 92H-160Z" fill="${paper.fill}"/><path d="M-160 -92H64A17 17 0 0 0 98 -92H160V92H98A17 17 0 0 0 64 92H-160Z" fill="none" stroke="#fff" stroke-width="7" opacity=".85"/>
<path d="M81 -60V62" stroke="#fff" stroke-width="7" stroke-dasharray="13 13" opacity=".9"/><circle cx="-46" r="66" fill="#fff" opacity=".28"/>${sparkle(-46, 0, 66, '#fff')}${sparkle(126, 0, 20, '#fff')}</g>`;
  return {
    svg,
    width: 360,
    height: 320,
    outputs: [
      { file: `${files}/tickets/${file}.webp`, quality: 0.86 },
      { file: `${files}/tickets/${file}.small.webp`, width: 120, quality: 0.9 },
    ],
  };
};

/**
 * Groups the finished drawings by kind. The tickets travel with the wallpapers.
 */
export const scenes = {
  gachas: gachaDrawings,
  collections,
  community,
  wallpapers: [...wallpapers, ticketSheet('standard', '#f6c979', '#d9774f'), ticketSheet('reward', '#f7a3c0', '#8f6be0')],
};
