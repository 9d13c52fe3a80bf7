/*
 * Describes the pictures of one tenant's app, and some shared ones, as SVG text with the files
 * they belong to. Small helpers return fragments that are nested into larger ones, and what comes
 * later in a string is painted on top. Most pictures end in one, which makes a Drawing;
 * tenantPictures collects these as a plain list for the studio to paint. vectors takes another
 * path: its pictures stay SVG and are written directly with keep. The fragments carry their own
 * defs, so they can be placed in a drawing without further setup.
 */
import { mark, wordmark } from './brand.ts';
import { grounds, motifs } from './motifs.ts';
import { files, headline, wide } from './scenes.ts';
import { looks, portrait } from './singer.ts';
import { beams, glow, gradient, grain, moods, sparkle, stars } from './sky.ts';
import { type Drawing, keep, wrap } from './studio.ts';

/**
 * Pictures of this app alone go here; those under common are shared. Both are paths from the
 * project's root, which keep resolves.
 */
const app = `${files}/apps/velmiranoste`;
const common = `${files}/apps/common`;

/**
 * A drawing with a single file at its own size. The file has width × scale pixels, so 400 at scale
 * 2 gives 800. The quality counts for the JPEGs only.
 */
const one = (file: string, width: number, height: number, svg: string, scale = 1): Drawing => ({
  svg,
  width,
  height,
  scale,
  outputs: [{ file, quality: 0.8 }],
});

/**
 * x is the middle of the line and y its baseline, not its top. The content goes in as markup, so a
 * & or < has to be written as an entity. more adds attributes; a style given there wins over the
 * weight of 700, which is how help gets its lighter lines.
 */
const text = (x: number, y: number, size: number, content: string, fill = '#fff', more = '') =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="${size}" fill="${fill}" ${more}>${content}</text>`;

/**
 * The origin is the middle of the phone, and content uses the same coordinates: the screen reaches
 * from -136 to 136 across and from -276 to 276 down. Content is painted above the screen but below
 * the notch, and it is not clipped, so it has to keep inside by itself.
 */
const phone = (x: number, y: number, turn: number, content: string, size = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><rect x="-150" y="-290" width="300" height="580" rx="44" fill="#0b0f22"/><rect x="-136" y="-276" width="272" height="552" rx="32" fill="#1d2743"/>${content}<rect x="-36" y="-264" width="72" height="16" rx="8" fill="#0b0f22"/></g>`;

/**
 * Centred on x and y, 72 by 116 at size 1. Without glyph the star gives way to a question mark,
 * the sign for a card one does not have yet.
 */
const miniCard = (x: number, y: number, tint: string, glyph = true, size = 1) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><rect x="-36" y="-58" width="72" height="116" rx="7" fill="${tint}"/><rect x="-32" y="-54" width="64" height="108" rx="5" fill="none" stroke="#fff" stroke-width="1.6" opacity=".7"/>${glyph ? sparkle(0, -6, 22, '#fff') : text(0, 16, 44, '?', '#fff')}</g>`;

/**
 * Picked by position, so the order decides which card gets which colour. The card grid of the
 * second tutorial wraps round after six.
 */
const tints = [moods.violet.cloud, moods.sea.cloud, moods.rose.cloud, moods.gold.cloud, moods.aurora.cloud, moods.midnight.cloud];

/**
 * Centred on x and y, with the tail at the lower left for side -1 and at the lower right for 1.
 * For 560 by 170 and side 1 the tail leaves at x 220 and its tip is at 256, 115, which is 30 below
 * the bubble. The corner radius stops at half the height, so that a low bubble becomes a pill.
 */
const bubble = (x: number, y: number, width: number, height: number, fill: string, side: 1 | -1, content = '') =>
  `<g transform="translate(${x} ${y})"><rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${Math.min(34, height / 2)}" fill="${fill}"/><path d="M${side * (width / 2 - 60)} ${height / 2 - 6}L${side * (width / 2 - 24)} ${height / 2 + 30}L${side * (width / 2 - 20)} ${height / 2 - 14}Z" fill="${fill}"/>${content}</g>`;

/**
 * The number goes into the file name and the seed: 1 gives Tutorial01.jpg and seed 191. The zero
 * is fixed, so the pattern suits single digits.
 */
const tutorial = (number: number, mood: keyof typeof moods, content: string) => {
  const [width, height] = [1125, 1170];
  // One colour from clear to solid over the lowest 190 units, so that the picture runs out into a
  // plain dark edge.
  const fade = gradient([
    ['#121212', 0, 0],
    ['#121212', 1, 1],
  ]);
  // The order matters: the scene, the content, the grain over both, and the fade last, so that no
  // grain shows where it is solid.
  return one(
    `${app}/images/tutorial/Tutorial0${number}.jpg`,
    width,
    height,
    `${wide(width, height, { mood, seed: 190 + number })}${content}${grain(width, height, 0.06)}<defs>${fade.defs}</defs><rect y="${height - 190}" width="${width}" height="190" fill="${fade.fill}"/>`,
  );
};

/** A help page: three steps under one another, for the dark and the light theme. */
function help(name: string, title: string, steps: [string, string, string][]) {
  // Gives two drawings, name--dark.png and name--light.png, which is why the callers spread the
  // result into their list.
  return (['dark', 'light'] as const).map((theme) => {
    // In order: the page, the main letters, the quieter letters and the cards.
    const [ground, ink, soft, card] =
      theme === 'dark' ? ['#121212', '#ffffff', '#b9c4dc', '#1f2740'] : ['#ffffff', '#1d2743', '#55617f', '#eef2fb'];
    const rows = steps.map(([head, line, picture], i) => {
      // Cards are 360 high with gaps of 30, so they start at 210, 600 and 990. The third ends at
      // 1350 on a page of 1420, which leaves no room for a fourth.
      const y = 210 + i * 390;
      // The picture is drawn around its own origin, which lands in the middle of the card, 128
      // below its top; the two lines of text follow at 286 and 328. The same picture serves both
      // themes, so its colours have to show on the dark card and on the light one.
      return `<rect x="40" y="${y}" width="670" height="360" rx="24" fill="${card}"/><g transform="translate(375 ${y + 128})">${picture}</g>
<circle cx="88" cy="${y + 48}" r="26" fill="#e0b36a"/>${text(88, y + 58, 28, String(i + 1), '#1d2743')}${text(375, y + 286, 30, head, ink)}${text(375, y + 328, 24, line, soft, 'style="font-weight:400"')}`;
    });
    // The height is fixed and does not grow with the number of steps.
    return one(
      `${common}/images/info/${name}--${theme}.png`,
      750,
      1420,
      `<rect width="750" height="1420" fill="${ground}"/>${text(375, 100, 42, title, ink)}${text(375, 150, 20, 'HOW TO ENJOY', '#e0a95a', 'letter-spacing="8"')}${rows.join('')}`,
    );
  });
}

/**
 * Two arrows, the upper to the right and the lower to the left, drawn around the origin so that a
 * caller can set them between two cards.
 */
const arrows = (colour: string) =>
  `<g fill="none" stroke="${colour}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"><path d="M-36 -20H34M16 -38L36 -20L16 -2M36 26H-34M-16 8L-36 26L-16 44"/></g>`;

/**
 * Works in a square of 120 with its middle at 60, 60. The glyph is not moved, so it has to use
 * these coordinates, and it is painted last, above the metal and its ring.
 */
const coin = (top: string, bottom: string, glyph: string) => {
  const metal = gradient([top, bottom], { x2: 1 });
  return `<defs>${metal.defs}</defs><circle cx="60" cy="60" r="56" fill="${metal.fill}"/><circle cx="60" cy="60" r="46" fill="none" stroke="#fff" stroke-width="3" opacity=".55"/>${glyph}`;
};

/**
 * name becomes part of the file name as written, capitals included, while short is what stands on
 * the card.
 */
const paymentCard = (name: string, short: string, top: string, bottom: string) => {
  const paper = gradient([top, bottom], { x2: 1 });
  // Nothing is painted behind the card, so the margin around its 148 by 92 stays transparent in
  // the PNG.
  return one(
    `${common}/images/creditcard/${name}_logo.png`,
    160,
    128,
    `<defs>${paper.defs}</defs><rect x="6" y="18" width="148" height="92" rx="12" fill="${paper.fill}"/><rect x="20" y="34" width="26" height="20" rx="4" fill="#ffe2a6"/><path d="M33 34V54M20 44H46" stroke="#a87b35" stroke-width="1.6"/>${text(80, 96, 34, short, '#fff', 'letter-spacing="1"')}`,
  );
};

/**
 * The clip's id comes from the width and not from newId, so one drawing can hold only one such
 * shape of a given width. The content is cut at the corners, glows included.
 */
const rounded = (width: number, height: number, content: string, radius = 28) =>
  `<defs><clipPath id="soft${width}"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath></defs><g clip-path="url(#soft${width})">${content}</g>`;

/**
 * The four sky colours fall at 0, a third, two thirds and 1. Of the glows, the first lies near the
 * top and the second near the bottom.
 */
const night = {
  sky: ['#0f1530', '#1c2748', '#26365c', '#1a2442'],
  glows: ['#5c7fc9', '#4d7f8f'],
  star: '#b9cdf5',
  ring: '#a9c8ff',
};
/**
 * Has the same fields as night, because calm takes either; this one is for the light theme.
 */
const morning = {
  sky: ['#f7f9ff', '#eef3fd', '#fbf1f5', '#f3f6fe'],
  glows: ['#ffffff', '#fbe3ec'],
  star: '#c9d6f2',
  ring: '#7f9bd6',
};

/** The background of the artist's screens. Its stars are faint, or they would look like accents on the letters above them. */
const calm = ({ sky: colors, glows: [high = '', low = ''], star, ring } = night) => {
  // Both themes use this one layout, and only the colours differ.
  const sky = gradient(colors);
  // The group's opacity multiplies that of the stars, so the brightest reaches only 0.2. The fixed
  // seed puts the stars in the same places in both themes. The rings share one centre near the
  // upper right corner, and the larger ones run off the edge.
  return `<defs>${sky.defs}</defs><rect width="900" height="1600" fill="${sky.fill}"/>${glow(700, 260, 560, high, 0.34)}${glow(120, 1250, 620, low, 0.3)}<g opacity=".2">${stars(900, 1600, 8, 130, star)}</g>
<g fill="none" stroke="${ring}" opacity=".1">${[120, 200, 300, 420, 560].map((r) => `<circle cx="760" cy="240" r="${r}"/>`).join('')}</g>`;
};

/** Darkness from the middle down, on which the name stays readable. */
const veil = (width: number, height: number) => {
  // The stops count within the veil's own rectangle and not the whole picture. At a height of 1500
  // it begins at 570, reaches 0.62 at 849 and 0.9 at the bottom; the clear first stop hides the
  // upper edge.
  const shade = gradient([
    ['#0b0f24', 0, 0],
    ['#0b0f24', 0.3, 0.62],
    ['#0b0f24', 1, 0.9],
  ]);
  return `<defs>${shade.defs}</defs><rect y="${height * 0.38}" width="${width}" height="${height * 0.62}" fill="${shade.fill}"/>`;
};

/**
 * The wide picture for shared links, 1200 by 630. The title is centred at x 360, so a longer one
 * grows to both sides and towards the singer.
 */
const sharing = (title: string) =>
  `${wide(1200, 630, { mood: 'violet', seed: 201, plain: true, singer: 'star', singerAt: [0.77, 0.42, 1.3] })}<g transform="translate(60 170) scale(1.5)">${wordmark()}</g>${text(360, 450, 30, title, '#e8effc', 'letter-spacing="3"')}`;

/**
 * The list is built when the module is loaded, but that only joins strings; no file appears before
 * it is painted. Each entry writes its own path, so the order does not matter, but two entries
 * with one path would overwrite each other. In the second tutorial nine cards form a grid from
 * their index: card 5 lands at x 84 and y -28, in the last column of the middle row, and cards 5
 * and 7 show the question mark. The four membership pictures take motif and mood by the same
 * position, so both lists must keep step.
 */
export const tenantPictures: Drawing[] = [
  one(
    `${app}/images/login/login_background.jpg`,
    1125,
    1500,
    `${wide(1125, 1500, { mood: 'violet', seed: 202, ground: 'crowd', singer: 'star', singerAt: [0.5, 0.31, 1.95] })}${grain(1125, 1500, 0.06)}${veil(1125, 1500)}`,
  ),
  // Empty above the name, so that it stands below the singer's face.
  one(`${app}/images/login/login_foreground.png`, 400, 400, `<g transform="translate(0 250)">${wordmark()}</g>`, 2),
  one(
    `${app}/images/login/artist_explanation.png`,
    750,
    420,
    `${wide(750, 420, { mood: 'sea', seed: 203, plain: true, ground: 'crowd', motif: 'microphone', at: [0.24, 0.5, 0.9], singer: 'sea', singerAt: [0.7, 0.5, 0.95] })}`,
  ),
  one(
    `${app}/images/icon.png`,
    240,
    240,
    rounded(
      240,
      240,
      `<rect width="240" height="240" fill="#374763"/>${glow(120, 100, 130, '#8fb0f5', 0.6)}<g transform="translate(36 36) scale(1.68)">${mark()}</g>`,
      54,
    ),
  ),
  one(`${app}/images/loading.png`, 100, 100, mark(), 2),
  one(`${app}/images/og.png`, 1200, 630, sharing('公式デジタルコレクション')),
  one(`${files}/apps/morvel/images/og.png`, 1200, 630, sharing('公式デジタルコレクション')),
  one(`${app}/artists/artist-1/background.jpg`, 900, 1600, calm()),
  one(`${app}/artists/artist-1/background.light.jpg`, 900, 1600, calm(morning)),
  tutorial(
    1,
    'violet',
    `${beams(562, -60, 1200, [-24, 0, 24], '#efe2ff', 0.3)}<g transform="translate(562 520) scale(2.1)">${portrait(looks.star, 191)}</g>`,
  ),
  tutorial(
    2,
    'sea',
    phone(
      562,
      590,
      -6,
      `${[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i) => miniCard(-84 + (i % 3) * 84, -160 + Math.floor(i / 3) * 132, tints[i % 6] ?? '#88a', i !== 5 && i !== 7)).join('')}`,
      1.55,
    ),
  ),
  tutorial(
    3,
    'rose',
    `${bubble(400, 330, 560, 170, '#fff6f0', -1, text(0, 14, 42, '今日のライブ、最高！', '#8c3b72'))}${bubble(740, 590, 520, 170, '#8c3b72', 1, text(0, 14, 42, 'あの曲が聴けた…！'))}${bubble(390, 850, 500, 170, '#fff6f0', -1, text(0, 14, 42, 'また会場で会おうね', '#8c3b72'))}${sparkle(900, 260, 60, '#ffe0a3')}${sparkle(190, 620, 40, '#fff')}`,
  ),
  tutorial(
    4,
    'gold',
    `${grounds.crowd(1125, 1170, moods.gold)}<g transform="translate(562 470) scale(2.2)">${motifs.stage(moods.gold, 3)}</g>`,
  ),
  one(
    `${common}/images/requestPermission/requestPermission.png`,
    200,
    200,
    `<g transform="translate(100 96)"><path d="M0 -66C-34 -66 -48 -40 -48 -10C-48 18 -60 30 -66 40H66C60 30 48 18 48 -10C48 -40 34 -66 0 -66Z" fill="#e0b36a"/><path d="M-30 -38C-38 -26 -38 -8 -38 8" stroke="#fff" stroke-width="7" stroke-linecap="round" fill="none" opacity=".6"/><path d="M-20 50A20 20 0 0 0 20 50Z" fill="#b98538"/><circle cy="-70" r="9" fill="#e0b36a"/></g><circle cx="146" cy="52" r="23" fill="#ef6b7b"/>${text(146, 62, 27, '1')}${sparkle(34, 44, 14, '#f0c987')}`,
    3,
  ),
  one(
    `${common}/images/nft/polygon.png`,
    120,
    120,
    coin(
      '#a88cf0',
      '#5b3fb0',
      '<path d="M60 28L92 51L80 89H40L28 51Z" fill="none" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>',
    ),
  ),
  one(
    `${common}/images/nft/metaMask.png`,
    120,
    120,
    '<rect x="10" y="26" width="100" height="74" rx="14" fill="#b9743a"/><path d="M10 44L88 18Q98 16 98 28V40H10Z" fill="#8d5526"/><rect x="68" y="52" width="46" height="26" rx="10" fill="#f0c987"/><circle cx="82" cy="65" r="6" fill="#8d5526"/>',
  ),
  paymentCard('Visa', 'VISA', '#5b7fd0', '#2b3f86'),
  paymentCard('Mastercard', 'MC', '#d98a5b', '#9a4a45'),
  paymentCard('AmericanExpress', 'AMEX', '#6fb0c4', '#2b6c86'),
  paymentCard('JCB', 'JCB', '#7fb58a', '#35765a'),
  paymentCard('DinersClub', 'DC', '#9aa7c4', '#55648a'),
  paymentCard('Discover', 'DISC', '#e0ab62', '#a8702c'),
  ...help('artistTradeInfo', 'トレードの楽しみ方', [
    [
      'ほしいカードを見つける',
      'Tap a “?” in a collection to see who has it',
      [-150, -50, 50, 150].map((x, i) => miniCard(x, 10, tints[i] ?? '', i !== 2, 1.2)).join(''),
    ],
    [
      '交換するカードを選んで申請',
      'Choose one of your cards and send your offer',
      `${miniCard(-130, 6, tints[0] ?? '', true, 1.4)}${arrows('#e0b36a')}${miniCard(130, 6, tints[1] ?? '', true, 1.4)}`,
    ],
    [
      '相手が承認したら交換成立',
      'Once accepted, the cards change hands at once',
      `${glow(0, 10, 170, '#e0b36a', 0.6)}${miniCard(-46, 10, tints[1] ?? '', true, 1.5)}${miniCard(62, 2, tints[3] ?? '', true, 1.5)}${sparkle(170, -50, 26, '#e0b36a')}${sparkle(-170, 30, 18, '#e0b36a')}`,
    ],
  ]),
  ...help('threadInfo', 'コミュニティの楽しみ方', [
    [
      'チャンネルをえらぶ',
      'Pick a channel: news, trades, songs',
      [-160, 0, 160]
        .map(
          (x, i) =>
            `<rect x="${x - 66}" y="-44" width="132" height="110" rx="22" fill="${tints[i]}"/>${sparkle(x, 10, 34, '#fff')}`,
        )
        .join(''),
    ],
    [
      'いま話したいことを投稿',
      'Say what is on your mind, with a photo if you like',
      `${bubble(-90, -16, 280, 88, '#e0b36a', -1, text(0, 10, 26, 'はじめまして！', '#1d2743'))}${bubble(110, 74, 260, 80, '#6d8be0', 1, text(0, 9, 24, 'ようこそ♪'))}`,
    ],
    [
      'いいねでつながる',
      'Like, reply, and be kind to each other',
      `<path d="M0 74C-90 14 -84 -46 -38 -46C-16 -46 -4 -32 0 -20C4 -32 16 -46 38 -46C84 -46 90 14 0 74Z" fill="#ef7f98"/><path d="M-44 -22Q-56 -12 -52 6" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none" opacity=".8"/>${sparkle(110, -36, 24, '#e0b36a')}${sparkle(-116, 34, 18, '#e0b36a')}`,
    ],
  ]),
  one(
    `${common}/images/info/TradeRequestInfo.png`,
    560,
    560,
    `${wide(560, 560, { mood: 'midnight', seed: 205, plain: true, ground: 'hills' })}<g transform="translate(0 -10)">${miniCard(150, 270, tints[0] ?? '', true, 2)}${miniCard(410, 270, '#54618a', false, 2)}<g transform="translate(280 262)">${arrows('#f0c987')}</g></g>`,
  ),
  one(
    `${common}/images/bonus/loginbonus_bg_anime.png`,
    560,
    560,
    `${wide(560, 560, { mood: 'gold', seed: 206, plain: true })}${beams(280, -60, 760, [-40, -20, 0, 20, 40], '#fff2d6', 0.35)}${glow(280, 300, 280, '#fff2d6', 0.8)}`,
  ),
  one(
    `${common}/images/bonus/clearStamp.png`,
    160,
    160,
    '<g transform="rotate(-14 80 80)" opacity=".94"><circle cx="80" cy="80" r="68" fill="none" stroke="#e8566c" stroke-width="8"/><circle cx="80" cy="80" r="55" fill="none" stroke="#e8566c" stroke-width="3"/><text x="80" y="95" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="40" letter-spacing="1" fill="#e8566c">GET!</text></g>',
  ),
  one(
    `${common}/images/console/loading.png`,
    80,
    80,
    '<g fill="none" stroke-width="8" stroke-linecap="round"><circle cx="40" cy="40" r="30" stroke="#a9b7d6" opacity=".4"/><path d="M40 10A30 30 0 0 1 70 40" stroke="#e0b36a"/></g>',
    2,
  ),
  one(
    `${common}/images/console/membership_banner.png`,
    750,
    300,
    `${wide(750, 300, { mood: 'violet', seed: 207, plain: true, motif: 'lyre', at: [0.84, 0.5, 0.62] })}${headline('メンバーシップを始めよう', 'MEMBERSHIP', { x: 290, y: 136, size: 44, width: 520 })}`,
  ),
  ...(['letter', 'shirt', 'melody', 'figure'] as const).map((motif, i) =>
    one(
      `${common}/images/console/membershipExplain_${i + 1}.png`,
      240,
      240,
      wide(240, 240, {
        mood: (['dawn', 'sea', 'violet', 'aurora'] as const)[i] ?? 'ink',
        seed: 208 + i,
        plain: true,
        motif,
        at: [0.5, 0.5, 0.5],
      }),
    ),
  ),
];

/** Three small signs for how rare an item is, and the ribbon of the login bonus. */
export async function vectors() {
  // Moves the origin to the middle of the 48 by 48 square, so disc and stars can be placed around
  // 0.
  const sign = (content: string) => wrap(`<g transform="translate(24 24)">${content}</g>`, 48, 48);
  // The stroke lies half outside the radius: 22 and 1.5 make 23.5, just inside the square's edge
  // at 24.
  const disc = (inner: string, outer: string) => `<circle r="22" fill="${inner}" stroke="${outer}" stroke-width="3"/>`;
  // No browser is needed here, since the text from wrap is already a complete SVG file. The files
  // are written one after another, and a failed write stops those that follow.
  await keep(`${common}/images/rarity/RarityOne.svg`, sign(disc('#5b6d94', '#c9d6ee') + sparkle(0, 0, 15, '#fff')));
  await keep(
    `${common}/images/rarity/RarityTwo.svg`,
    sign(disc('#a8742f', '#ffe9b0') + sparkle(-7, 0, 13, '#fff') + sparkle(8, 0, 13, '#fff')),
  );
  // The stars get smaller as their number grows, 15, 13 and 12, so that they fit on the same disc.
  await keep(
    `${common}/images/rarity/RarityThree.svg`,
    sign(disc('#9a5fd0', '#ffd0ea') + sparkle(0, -8, 12, '#fff') + sparkle(-9, 7, 12, '#fff') + sparkle(9, 7, 12, '#fff')),
  );
  // The tails come first, and the band, painted later, covers their inner ends: the left tail
  // reaches to 34, while the band begins at 22.
  await keep(
    `${common}/images/bonus/loginbonus_title_bg.svg`,
    wrap(
      '<path d="M0 20L34 14V66L0 72L14 46ZM280 20L246 14V66L280 72L266 46Z" fill="#8f5a2a"/><path d="M22 8Q140 -4 258 8V60Q140 48 22 60Z" fill="#c98a3c"/><path d="M28 14Q140 3 252 14M28 54Q140 43 252 54" fill="none" stroke="#ffe9b0" stroke-width="1.6"/>',
      280,
      76,
    ),
  );
}
