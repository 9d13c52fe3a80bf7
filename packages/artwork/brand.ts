/*
 * Draws the mark, the name and the application's icons and start-up images as strings of SVG.
 * `mark` is the common part: it is drawn in a square of 100 units, and `icon` and `startUp` move
 * and scale it onto their own ground. They give `Drawing`s, which pair the SVG with its size and
 * output files; `mark`, `wordmark` and `stageLights` give bare fragments for use in other
 * drawings. A fragment brings the `defs` that its gradients refer to.
 */
import { startUpImages } from '../../scripts/startUpImages.ts';
import { beams, glow, gradient, sparkle, stars } from './sky.ts';
import type { Drawing } from './studio.ts';

/** The mark: a lyre of light under its star, 100 x 100. */
export function mark(light = '#fff', gold = '#f0c987') {
  const arms = gradient([light, '#a9c8ff'], { y2: 1 });
  // The left arm only, from the foot at 50, 88 to the tip at 22, 17. The matrix below turns x into
  // 100 - x, so the right arm ends at 78, 17 and both meet at the foot.
  const arm = 'M50 88C26 88 15 70 22 52C27 39 34 34 31 22C30 17 26 15 22 17';
  // The strings hang from the bar at y = 40, at x = 41, 50 and 59. The middle one is 3 longer, as
  // the arms curve down towards the foot.
  const strings = [-9, 0, 9].map(
    (x) => `<path d="M${50 + x} 40V${x ? 77 : 80}" stroke="${gold}" stroke-width="2.2" stroke-linecap="round"/>`,
  );
  return `<defs>${arms.defs}</defs><g fill="none" stroke="${arms.fill}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round">
<path d="${arm}"/><path d="${arm}" transform="matrix(-1 0 0 1 100 0)"/></g>
<path d="M30 40H70" stroke="${light}" stroke-width="4" stroke-linecap="round"/>${strings.join('')}
${sparkle(50, 20, 17, gold)}${sparkle(50, 20, 8, '#fff')}`;
}

/**
 * With the default scale, half the diagonal of the mark's square is 0.56 x 0.71 = 0.40 of the
 * icon, which just fits the circle that maskable icons must keep their content in. The clip's id
 * contains the size, so two icons of one size can't share a document.
 */
function icon(size: number, { corner = 0, scale = 0.56 } = {}) {
  const ground = gradient(['#4a5f87', '#374763', '#1d2743'], { x2: 0.5, y2: 1 });
  const inner = size * scale;
  const at = (size - inner) / 2;
  return `<defs>${ground.defs}<clipPath id="edge${size}"><rect width="${size}" height="${size}" rx="${corner}"/></clipPath></defs>
<g clip-path="url(#edge${size})"><rect width="${size}" height="${size}" fill="${ground.fill}"/>
<g transform="scale(${size / 512})">${stars(512, 512, 5, 40, '#dbe7ff')}</g>${glow(size / 2, size * 0.38, size * 0.46, '#8fb0f5', 0.55)}
<g transform="translate(${at} ${at}) scale(${inner / 100})">${mark()}</g></g>`;
}

const square = (size: number, file: string, options = {}): Drawing => ({
  svg: icon(size, options),
  width: size,
  height: size,
  outputs: [{ file }],
});

function startUp(href: string): Drawing {
  // Takes the size from the first two numbers joined by a hyphen: `1170-2532` gives 1170 by 2532,
  // a mark of 351 and its corner at 409.5, 1090.5. Without such a pair both are 0.
  const [, width = 0, height = 0] = (/(\d+)-(\d+)/.exec(href) ?? []).map(Number);
  const size = Math.min(width, height) * 0.3;
  const [x, y] = [(width - size) / 2, (height - size) / 2];
  const svg = `<rect width="${width}" height="${height}" fill="#374763"/>
${glow(width / 2, height / 2, size * 1.5, '#7d9ce0', 0.5)}
<g transform="translate(${x} ${y}) scale(${size / 100})">${mark()}</g>
<text x="${width / 2}" y="${y + size * 1.32}" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="500" font-size="${size * 0.115}" letter-spacing="${size * 0.055}" fill="#e8effc">LIREL</text>`;
  return { svg, width, height, outputs: [{ file: `public${href}`, quality: 0.86 }] };
}

/**
 * Built when the module is loaded, even if only `mark` is imported, so `square` has to be defined
 * above.
 */
export const appIcons: Drawing[] = [
  square(196, 'public/assets/icons/favicon-196.png', { corner: 44, scale: 0.74 }),
  square(180, 'public/assets/icons/apple-icon-180.png', { scale: 0.64 }),
  square(192, 'public/assets/apps/velmiranoste/assets/icons/manifest-icon-192.maskable.png'),
  square(512, 'public/assets/apps/velmiranoste/assets/icons/manifest-icon-512.maskable.png'),
  square(256, 'public/assets/manifest/icon-256x256.png', { corner: 56, scale: 0.7 }),
  square(384, 'public/assets/manifest/icon-384x384.png', { corner: 84, scale: 0.7 }),
  ...startUpImages.map(({ href }) => startUp(href)),
];

/** The name in letters of light, 400 wide. */
export function wordmark(sub = 'DIGITAL COLLECTION') {
  const letters = gradient(['#ffffff', '#cfe0ff', '#8fb0f5']);
  return `<defs>${letters.defs}</defs><text x="200" y="92" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="300" font-size="96" letter-spacing="22" fill="${letters.fill}">LIREL</text>
<text x="200" y="134" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="500" font-size="16.5" letter-spacing="9.5" fill="#f0c987">${sub}</text>`;
}

/**
 * Two mirrored sets of beams that start just above the top edge: at a width of 1000, from x = 120
 * and 880.
 */
export const stageLights = (width: number, height: number, colour: string) =>
  beams(width * 0.12, -20, height, [-24, -8], colour, 0.28) + beams(width * 0.88, -20, height, [24, 8], colour, 0.28);
