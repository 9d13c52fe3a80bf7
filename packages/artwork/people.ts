/*
 * Builds the square portraits of the demo world as drawings: small animals for fan accounts, a
 * large singer for the artists and a badge made from mark() for the staff. Each drawing pairs an
 * SVG string, put together in memory, with the output files and sizes it is meant for; nothing is
 * written here. A friend's animal, fur and mood follow from its seed by plain arithmetic, while
 * sleep and ornament come from seeded dice. Artists reuse the looks of singer.ts with a few fields
 * changed.
 */
import { mark } from './brand.ts';
import { files } from './scenes.ts';
import { type Look, looks, portrait } from './singer.ts';
import { backdrop, chance, glow, gradient, type MoodName, moods, sparkle, stars } from './sky.ts';
import type { Drawing } from './studio.ts';

const animals = ['cat', 'rabbit', 'bear', 'fox', 'penguin', 'owl'] as const;
const furs = [
  ['#fdf3e6', '#e8cfb4'],
  ['#e9d8f7', '#b79bdc'],
  ['#cfe4f8', '#86aedb'],
  ['#ffd9c2', '#ef9d7e'],
  ['#5a678f', '#39446b'],
  ['#d8f0e3', '#86c7ab'],
  ['#ffe3ec', '#f0a3bc'],
] as const;

/** A small round friend for a fan's profile, 256 x 256. */
function friend(seed: number) {
  // The first draw decides whether the friend sleeps, the second picks the ornament. Another draw
  // before or between them would change the friends that existing seeds give.
  const { pick, next } = chance(seed * 13 + 5);
  // Animal, fur and mood step through their lists by remainder, each at its own pace. Seed 12
  // gives 12 % 6 = 0, the cat, then 36 % 7 = 1, the second fur, and 61 % 8 = 5, the sixth mood.
  // The three together first repeat after 168 seeds. Seeds have to be whole and not negative, or
  // the fallbacks step in.
  const animal = animals[seed % animals.length];
  const [fur, shade] = furs[(seed * 3) % furs.length] ?? furs[0];
  const mood = moods[(Object.keys(moods) as MoodName[])[(seed * 5 + 1) % 8] ?? 'ink'];
  const sky = gradient([mood.sky[1], mood.cloud], { x2: 0.5 });
  // Draws a part and its mirror image, since the matrix turns x into 256 - x: an ear at 94 returns
  // at 162. Parts are therefore written for the left side only.
  const both = (part: string) => `${part}<g transform="matrix(-1 0 0 1 256 0)">${part}</g>`;
  const ears = {
    cat: `<path d="M58 104L62 44Q66 36 74 42L118 80Z" fill="${fur}"/><path d="M70 92L73 60L100 82Z" fill="${shade}"/>`,
    fox: `<path d="M52 112L48 40Q52 30 62 38L122 82Z" fill="${fur}"/><path d="M66 96L62 58L98 82Z" fill="#3b3357"/>`,
    rabbit: `<ellipse cx="94" cy="52" rx="19" ry="50" transform="rotate(-9 94 52)" fill="${fur}"/><ellipse cx="94" cy="56" rx="9" ry="34" transform="rotate(-9 94 52)" fill="${shade}"/>`,
    bear: `<circle cx="68" cy="80" r="27" fill="${fur}"/><circle cx="68" cy="80" r="14" fill="${shade}"/>`,
    penguin: '',
    owl: `<path d="M60 98L56 56L104 80Z" fill="${shade}"/>`,
  }[animal ?? 'cat'];
  const face =
    animal === 'penguin' || animal === 'owl'
      ? `<path d="M128 108C104 82 62 104 66 152C70 196 104 214 128 214C152 214 186 196 190 152C194 104 152 82 128 108Z" fill="#fff9f0"/>`
      : animal === 'fox'
        ? '<path d="M50 160Q92 156 128 190Q164 156 206 160C196 212 152 224 128 224C104 224 60 212 50 160Z" fill="#fff9f0"/>'
        : '';
  // The penguin and the owl wear the darker colour around their pale face. The owl's ear tufts use
  // it as well, so they blend into the head.
  const head = animal === 'penguin' || animal === 'owl' ? shade : fur;
  const asleep = next() > 0.6;
  const eye = asleep
    ? '<path d="M84 148Q94 158 104 148" fill="none" stroke="#2b2350" stroke-width="6" stroke-linecap="round"/>'
    : '<ellipse cx="94" cy="148" rx="9" ry="12" fill="#2b2350"/><circle cx="97" cy="143" r="3.6" fill="#fff"/>';
  const nose =
    animal === 'penguin' || animal === 'owl'
      ? '<path d="M114 164Q128 156 142 164L128 182Z" fill="#f2a24a"/>'
      : '<path d="M121 167H135L128 174Z" fill="#7a4a5a"/><path d="M114 180Q121 187 128 178Q135 187 142 180" fill="none" stroke="#7a4a5a" stroke-width="4" stroke-linecap="round"/>';
  const extra = pick([
    `<path d="M46 150C40 20 216 20 210 150" fill="none" stroke="#1b2145" stroke-width="12"/><rect x="32" y="130" width="30" height="56" rx="14" fill="${mood.accent}"/><rect x="194" y="130" width="30" height="56" rx="14" fill="${mood.accent}"/>`,
    sparkle(178, 92, 27, mood.accent) + sparkle(178, 92, 12, '#fff'),
    `<path d="M72 214Q128 246 184 214L178 238Q128 262 78 238Z" fill="${mood.accent}"/>${sparkle(128, 234, 14, '#fff')}`,
    '',
  ]);
  return `<defs>${sky.defs}</defs><rect width="256" height="256" fill="${sky.fill}"/>${stars(256, 130, seed, 26, mood.light)}${glow(128, 150, 150, mood.light, 0.5)}
${both(ears)}<path d="M128 74C182 74 214 112 214 158C214 212 172 234 128 234C84 234 42 212 42 158C42 112 74 74 128 74Z" fill="${head}"/>${face}${both(eye)}${both('<ellipse cx="74" cy="172" rx="13" ry="8" fill="#ff8fa6" opacity=".55"/>')}${nose}${extra}`;
}

const fan = (name: string, seed: number): Drawing => ({
  svg: friend(seed),
  width: 256,
  height: 256,
  outputs: [{ file: `${files}/people/${name}.webp`, quality: 0.84 }],
});

function star(name: string, look: Look, mood: MoodName, seed: number): Drawing {
  const sky = moods[mood];
  // The portrait has its face centre at 0,0, so the shift puts the face in the middle. At 2.15 it
  // is about 312 of the 800 units wide.
  const svg = `${backdrop(800, 800, sky, seed)}${glow(400, 360, 460, sky.light, 0.8)}<g transform="translate(400 400) scale(2.15)">${portrait(look, seed)}</g>`;
  return {
    svg,
    width: 800,
    height: 800,
    outputs: [
      { file: `${files}/artists/${name}.webp`, quality: 0.84 },
      { file: `${files}/artists/${name}.small.webp`, width: 192, quality: 0.84 },
    ],
  };
}

/**
 * Makes a new object, so the shared entry in looks stays unchanged for the other pictures.
 */
const mixed = (base: Look, more: Partial<Look>): Look => ({ ...base, ...more });

/**
 * Numbered fans start at seed 20, so fan-01 has 20 and fan-32 has 51, clear of the four seeds of
 * the demo accounts.
 */
export const people: Drawing[] = [
  ...['user-rich', 'user-edge', 'user-empty', 'user-other'].map((name, i) => fan(name, [12, 7, 4, 15][i] ?? i)),
  ...Array.from({ length: 32 }, (_, i) => fan(`fan-${String(i + 1).padStart(2, '0')}`, i + 20)),
  star('artist-1', looks.star, 'violet', 181),
  star('artist-2', mixed(looks.aurora, { face: 'smiling', tilt: 5 }), 'aurora', 182),
  star('artist-3', mixed(looks.gold, { face: 'looking', tilt: -4 }), 'gold', 183),
  star('artist-4', mixed(looks.rose, { wears: 'crescent', face: 'calm' }), 'rose', 184),
  star('artist-5', mixed(looks.sea, { wears: 'headset', face: 'looking' }), 'sea', 185),
  star('artist-6', mixed(looks.dawn, { wears: 'star', face: 'smiling', tilt: -6 }), 'dawn', 186),
  {
    svg: `<rect width="256" height="256" fill="#374763"/><g transform="translate(48 48) scale(1.6)">${mark()}</g>`,
    width: 256,
    height: 256,
    outputs: [{ file: `${files}/people/staff.webp` }],
  },
];
