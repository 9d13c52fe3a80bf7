/*
 * Draws the collection's cards, front and back, as SVG and lists the image files to make from
 * them. `drawings` is the way in: it takes a `Card`, has `front` stack the scene, foil, title
 * plate and frame, and adds the side from `reverse` if the card has a back. Rarity decides the
 * foil, the border and the extras, mood the colours of the scene, and `seed` is handed to whatever
 * is scattered. Coordinates are in card units, 600 wide; a square card is 600 high too, so what
 * hangs from the lower edge is placed from `h`.
 */
import { mark } from './brand.ts';
import { type Ground, grounds, type MotifName, motifs } from './motifs.ts';
import { looks, portrait } from './singer.ts';
import { backdrop, beams, chance, glow, gradient, grain, type MoodName, moods, newId, sparkle } from './sky.ts';
import type { Drawing } from './studio.ts';

/**
 * A new rarity needs an entry in `inks` and `stripes`, and in the small tables within `frame` and
 * `plate`. Elsewhere the code asks only for `common` or `superrare`, and anything else is treated
 * as `rare`.
 */
export type Rarity = 'common' | 'rare' | 'superrare';

export interface Card {
  /** File name without its ending. */
  name: string;
  title: string;
  /** Small line over the title. */
  series: string;
  rarity: Rarity;
  mood: MoodName;
  /**
   * Drawn only if there is no `singer`. With neither, the scene is just sky and ground.
   */
  motif?: MotifName;
  singer?: keyof typeof looks;
  ground?: Ground;
  /**
   * The text on the back, with `\n` between its lines. Without it, `drawings` makes no back;
   * `reverseDrawing` still can, and then prints the title and series alone.
   */
  back?: string | false;
  /** A record sleeve in place of a card. */
  square?: boolean;
  /**
   * Also printed on the back as the card's number, with at least three digits: 7 becomes `No.
   * 007`. With 0 the number is left out.
   */
  seed: number;
}

export const cardWidth = 600;
export const cardHeight = 960;
const w = cardWidth;

const rainbow = [
  '#ff9ecb',
  '#ffd59a',
  '#fff3ae',
  '#a8f5d2',
  '#9fd4ff',
  '#c7a8ff',
  '#ff9ecb',
  '#ffe0a0',
  '#a8f5d2',
  '#9fc8ff',
  '#e0a8ff',
];
const gold = ['#fff4cf', '#e0b36a', '#9c6b2e', '#ffe9b0', '#d9a759', '#8f6128', '#fff0c4'];
const silver = ['#dfe8f8', '#8fa2c6', '#5b6d94', '#c9d6ee', '#7e91b8'];

const inks = { common: '#c3d2ee', rare: '#f6d796', superrare: '#ffe6f4' };
const stripes = { common: silver, rare: gold, superrare: rainbow };

function frame(rarity: Rarity, h = cardHeight) {
  const foil = gradient(stripes[rarity], { x2: 1, y2: 1 });
  const edge = { common: 12, rare: 18, superrare: 24 }[rarity];
  // A stroke lies half on each side of its path, so an inset of `edge / 2` fills the border from
  // the card's rim inwards: for `superrare`, 0 to 24. The thin line at `edge + 7` then covers 30
  // to 32, a gap of 6 whatever the rarity. The radius shrinks with the inset to keep the curves
  // parallel, but not below 8.
  const line = (inset: number, width: number, opacity = 1, r = 36) =>
    `<rect x="${inset}" y="${inset}" width="${w - inset * 2}" height="${h - inset * 2}" rx="${Math.max(r - inset * 0.6, 8)}" fill="none" stroke="${foil.fill}" stroke-width="${width}" opacity="${opacity}"/>`;
  // One ornament, drawn for the top left and mirrored: odd numbers are on the right, 2 and 3 at
  // the bottom.
  const corners = [0, 1, 2, 3].map((i) => {
    const at = `translate(${i % 2 ? w : 0} ${i > 1 ? h : 0}) scale(${i % 2 ? -1 : 1} ${i > 1 ? -1 : 1})`;
    return rarity === 'common'
      ? ''
      : `<g transform="${at}"><path d="M${edge} 118Q${edge + 10} ${edge + 10} 118 ${edge}" fill="none" stroke="${foil.fill}" stroke-width="5"/><path d="M${edge} 86Q${edge + 6} ${edge + 6} 86 ${edge}L${edge} ${edge}Z" fill="${foil.fill}" opacity=".9"/>${sparkle(58, 58, 17, '#fff')}</g>`;
  });
  return `<defs>${foil.defs}</defs>${line(edge / 2, edge)}${line(edge + 7, 2, 0.8)}${corners.join('')}`;
}

function plate({ title, series, rarity }: Pick<Card, 'title' | 'series' | 'rarity'>, h = cardHeight) {
  const foil = gradient(stripes[rarity], { x2: 1, y2: 0.2 });
  const shade = gradient([
    ['#080b1c', 0, 0],
    ['#080b1c', 0.55, 0.72],
    ['#080b1c', 1, 0.94],
  ]);
  // Estimates the title's width in ems, 0.58 for a Latin letter and 1 for others, and shrinks the
  // type to fit 470. Ten Japanese letters would allow 47 and get the maximum of 46, twelve get 39.
  // The spread counts a character outside the basic plane once, where `length` would count two.
  const size = Math.min(46, 470 / [...title].reduce((sum, letter) => sum + (letter.charCodeAt(0) < 256 ? 0.58 : 1), 0));
  const pips = { common: 1, rare: 2, superrare: 3 }[rarity];
  // Centred around the middle: three stars are at x = 266, 300 and 334, two at 283 and 317.
  const marks = Array.from({ length: pips }, (_, i) => sparkle(w / 2 + (i - (pips - 1) / 2) * 34, h - 58, 13, foil.fill));
  // The ampersand must be escaped first, else the one in `&lt;` would be escaped again and show up
  // in the title.
  return `<defs>${foil.defs}${shade.defs}</defs><rect y="${h - 290}" width="${w}" height="290" fill="${shade.fill}"/>
<text x="${w / 2}" y="${h - 154}" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="17" letter-spacing="7" fill="${inks[rarity]}">${series}</text>
<text x="${w / 2}" y="${h - 98}" text-anchor="middle" font-family="Noto Serif CJK JP" font-weight="700" font-size="${size}" letter-spacing="2" fill="#fff">${title.replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</text>${marks.join('')}`;
}

/** Light that breaks into colours across the whole card. */
function foilSheen(seed: number, strength = 0.34, h = cardHeight) {
  const { between } = chance(seed);
  const foil = gradient(rainbow, { x2: 1, y2: 1 });
  const bands = Array.from(
    { length: 9 },
    (_, i) =>
      `<path d="M${i * 130 - 420} ${h}L${i * 130 - 420 + between(18, 74)} ${h}L${i * 130 + 120 + between(18, 60)} 0L${i * 130 + 100} 0Z" fill="${foil.fill}" opacity="${between(0.25, 0.9)}"/>`,
  );
  // `strength` is shared out over two layers: 0.34 gives the bands an opacity of 0.68 and the even
  // wash 0.17. Above 0.5 the bands are already opaque and only the wash still grows.
  return `<defs>${foil.defs}</defs><g style="mix-blend-mode:soft-light" opacity="${strength * 2}">${bands.join('')}</g><rect width="${w}" height="${h}" fill="${foil.fill}" opacity="${strength * 0.5}" style="mix-blend-mode:overlay"/>`;
}

/**
 * 24 rays, 15 degrees apart, make the full circle. They begin 90 from the centre as points and
 * widen outwards; broad faint ones alternate with narrow, brighter ones.
 */
function burst(x: number, y: number, colour: string) {
  const rays = Array.from(
    { length: 24 },
    (_, i) =>
      `<path transform="translate(${x} ${y}) rotate(${i * 15})" d="M-${i % 2 ? 5 : 14} -900L${i % 2 ? 5 : 14} -900L0 -90Z" fill="${colour}" opacity="${i % 2 ? 0.16 : 0.1}"/>`,
  );
  return `<g style="mix-blend-mode:screen">${rays.join('')}</g>`;
}

export function scene(
  { mood: moodName, motif, singer, ground = 'none', rarity, seed }: Omit<Card, 'name' | 'title' | 'series'>,
  width = w,
  height = cardHeight,
) {
  const mood = moods[moodName];
  const back = backdrop(width, height, mood, seed, {
    lights: rarity === 'common' ? 150 : 280,
    clouds: rarity === 'common' ? 0.7 : 0.95,
  });
  const low = grounds[ground](width, height, mood);
  // A motif is drawn around its own origin, hence the move to the middle. The scale is capped at
  // 1.32 on a card, where 960 / 560 would give 1.71; a sleeve gets 600 / 560 = 1.07.
  if (!singer)
    return `${back}${low}<g transform="translate(${width / 2} ${height * 0.41}) scale(${Math.min(1.32, height / 560)})">${motif ? motifs[motif](mood, seed) : ''}</g>`;
  const halo = gradient([
    [mood.accent, 0, 0.95],
    [mood.light, 1, 0.4],
  ]);
  // On a sleeve she stands smaller and higher.
  const size = height > width ? 1 : 0.74;
  // 372 on a card, about 231 on a sleeve. Rings, rays, glow and portrait all refer to it, so they
  // move together.
  const middle = 372 * (height > width ? 1 : 0.62);
  // The dash and gap of the middle ring add up to 15.7, which goes almost exactly 100 times into
  // its circumference at radius 250, and 74 times at the sleeve's 185. Another radius or pattern
  // would show a seam where the ring closes.
  const ring = [236, 250, 272].map(
    (r, i) =>
      `<circle cx="${width / 2}" cy="${middle}" r="${r * size}" fill="none" stroke="${halo.fill}" stroke-width="${[2.5, 8, 1.6][i]}" stroke-dasharray="${i === 1 ? '2 13.7' : 'none'}"/>`,
  );
  return `<defs>${halo.defs}</defs>${back}${low}${burst(width / 2, middle, mood.light)}${rarity === 'superrare' ? beams(width / 2, -140, 1050, [-30, -16, 16, 30], mood.light, 0.3) : ''}
${glow(width / 2, middle, 330 * size, mood.light, 0.75)}${ring.join('')}<g transform="translate(${width / 2} ${middle + 30 * size}) scale(${1.5 * size})">${portrait(looks[singer], seed)}</g>`;
}

/**
 * Later layers cover earlier ones: the plate and frame come after foil, flakes and grain, so the
 * title stays clear of them. The clip rounds the corners and cuts off what the scene and the foil
 * draw beyond the card.
 */
export function front(card: Card) {
  const h = card.square ? w : cardHeight;
  const clip = newId('card');
  const { between } = chance(card.seed + 3);
  const flakes =
    card.rarity === 'common'
      ? ''
      : Array.from({ length: card.rarity === 'superrare' ? 34 : 12 }, () => {
          const [x, y, size] = [between(40, w - 40), between(40, h - 240), between(6, card.rarity === 'superrare' ? 24 : 14)];
          // Flakes that would land on the singer are dropped, not moved: one at 350, 500 is left
          // out. Such a card therefore has at most 34 or 12 of them, usually fewer.
          const onHer = card.singer && Math.abs(x - w / 2) < 130 && y > 220;
          return onHer ? '' : sparkle(x, y, size, '#fff', between(0.5, 1));
        }).join('');
  return `<defs><clipPath id="${clip}"><rect width="${w}" height="${h}" rx="36"/></clipPath></defs><g clip-path="url(#${clip})">${scene(card, w, h)}
${card.rarity === 'superrare' ? foilSheen(card.seed) : ''}${flakes}${grain(w, h)}${plate(card, h)}${frame(card.rarity, h)}</g>`;
}

export function reverse({ title, series, rarity, mood: moodName, seed, back, square }: Card) {
  const h = square ? w : cardHeight;
  // Moves the emblem and the series up on a sleeve, to make room for the text: the emblem's centre
  // goes from 400 to about 244, the series from 112 to about 55.
  const lift = square ? 170 : 0;
  const mood = moods[moodName];
  const clip = newId('card');
  const paper = gradient(['#2b3860', '#1a2242', '#10162d'], { x2: 0.4 });
  const foil = gradient(stripes[rarity], { x2: 1, y2: 1 });
  // The opacity falls from 0.2 to 0.053 at the last ring. It would drop below zero from the 30th
  // on, so more rings need a smaller step.
  const rings = Array.from(
    { length: 22 },
    (_, i) =>
      `<circle cx="300" cy="400" r="${110 + i * 26}" fill="none" stroke="${mood.light}" stroke-width="1" opacity="${0.2 - i * 0.007}"/>`,
  );
  const rays = Array.from(
    { length: 36 },
    (_, i) =>
      `<path d="M300 ${400 - 130}V${400 - (i % 3 ? 176 : 216)}" transform="rotate(${i * 10} 300 400)" stroke="${inks[rarity]}" opacity=".7" stroke-width="${i % 3 ? 1.4 : 2.6}"/>`,
  );
  // Nothing wraps or shrinks these lines. Four fit on a card, the last at 852 above the footer at
  // 906; a sleeve has room for three, as a fourth at 570 would run into the footer at 566.
  const lines = (typeof back === 'string' ? back : '')
    .split('\n')
    .map(
      (line, i) =>
        `<text x="300" y="${square ? 474 + i * 32 : 738 + i * 38}" text-anchor="middle" font-family="Noto Serif CJK JP" font-size="23" letter-spacing="1.5" fill="#e6edfb">${line}</text>`,
    );
  return `<defs>${paper.defs}${foil.defs}<clipPath id="${clip}"><rect width="${w}" height="${h}" rx="36"/></clipPath></defs><g clip-path="url(#${clip})"><rect width="${w}" height="${h}" fill="${paper.fill}"/>
<g transform="translate(0 ${-lift * 0.92})">${rings.join('')}${glow(300, 400, 300, mood.cloud, 0.5)}<g transform="translate(300 400) scale(${square ? 0.74 : 1}) translate(-300 -400)">${rays.join('')}<g transform="translate(215 314) scale(1.7)">${mark('#fff', mood.accent)}</g></g></g>
<text x="300" y="${112 - lift / 3}" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="17" letter-spacing="7" fill="${inks[rarity]}">${series}</text>
<text x="300" y="${square ? 430 : 676}" text-anchor="middle" font-family="Noto Serif CJK JP" font-weight="700" font-size="${Math.min(34, 460 / title.length)}" letter-spacing="2" fill="#fff">${title.replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</text>${lines.join('')}
<text x="300" y="${h - (square ? 34 : 54)}" text-anchor="middle" font-family="Noto Sans CJK JP" font-size="13" letter-spacing="3" fill="#aebbdc">${seed ? `No. ${String(seed).padStart(3, '0')} ・ ` : ''}LIREL DIGITAL COLLECTION</text>
${rarity === 'superrare' ? foilSheen(seed, 0.24) : ''}${frame(rarity, h)}</g>`;
}

const folder = 'packages/platform/files/items';

/**
 * Common cards get a full and a small image; the others are drawn at 1.5 times the scale and get a
 * medium one too. The file names follow from `name`, so two cards with the same name would write
 * to the same files.
 */
export function drawings(card: Card): Drawing[] {
  const fine = card.rarity !== 'common';
  const file = (side: string) => `${folder}/${card.name}${side}.webp`;
  const sides: Drawing[] = [
    {
      svg: front(card),
      width: w,
      height: card.square ? w : cardHeight,
      scale: fine ? 1.5 : 1,
      outputs: [
        { file: file(''), quality: fine ? 0.82 : 0.8 },
        ...(fine ? [{ file: file('.medium'), width: 540, quality: 0.82 }] : []),
        { file: file('.small'), width: 240, quality: 0.8 },
      ],
    },
  ];
  if (card.back) sides.push(reverseDrawing(card));
  return sides;
}

export const reverseDrawing = (card: Card): Drawing => ({
  svg: reverse(card),
  width: w,
  height: card.square ? w : cardHeight,
  outputs: [
    { file: `${folder}/${card.name}-back.webp`, quality: 0.8 },
    { file: `${folder}/${card.name}-back.small.webp`, width: 240, quality: 0.8 },
  ],
});
