/*
 * Draws the singer as SVG from a Look, which holds her colours, face and ornament, and a seed for
 * the loose details. portrait() assembles her in layers: hair at the back, body, head, fringe and
 * ornament, with lockPath(), eye(), mouths and ornaments supplying the parts. Hair and head share
 * one tilt while the body stays upright. Gradients, clips and filters are found by id, so each
 * gets a new one, which lets several portraits stand in one document.
 */
import { chance, glow, gradient, newId, round, sparkle } from './sky.ts';

/** How the singer is dressed and lit. Hair runs from crown to tips. */
export interface Look {
  /**
   * The four colours sit at 0, 0.34, 0.72 and 1 of the hair's gradient. The second also draws the
   * brows and the third the band of shine.
   */
  hair: [string, string, string, string];
  dress: [string, string];
  trim: string;
  /**
   * Upper and lower colour of the iris. They show only with the face "looking", since the other
   * three have closed eyes.
   */
  eyes: [string, string];
  skin: [string, string];
  /** Where the wind blows her hair: -1 left, 1 right. */
  wind: number;
  /**
   * Chooses both the eyes and the mouth.
   */
  face: 'calm' | 'singing' | 'looking' | 'smiling';
  /**
   * Degrees about the middle of the face; positive turns clockwise on the screen.
   */
  tilt: number;
  wears: 'star' | 'headset' | 'crescent' | 'ribbon';
}

/**
 * "satisfies" checks each entry against Look yet keeps the six names as literal keys, which the
 * singer field of a scene relies on.
 */
export const looks = {
  star: {
    hair: ['#1d1f52', '#3d3a96', '#9a6fe0', '#ffc2d8'],
    dress: ['#f7f4ff', '#b9c7f5'],
    trim: '#e9bd74',
    eyes: ['#2a2f80', '#7fd8ff'],
    skin: ['#fff0e6', '#f6cfc4'],
    wind: 0.5,
    face: 'looking',
    tilt: -5,
    wears: 'star',
  },
  dawn: {
    hair: ['#3a1d4f', '#7d3f86', '#e8788f', '#ffd79a'],
    dress: ['#3b2a66', '#7f4c96'],
    trim: '#ffd79a',
    eyes: ['#5a1f55', '#ff9fb8'],
    skin: ['#fff0e2', '#f8c8b6'],
    wind: -0.6,
    face: 'calm',
    tilt: 6,
    wears: 'crescent',
  },
  aurora: {
    hair: ['#7288a6', '#a9c3d4', '#dff3ee', '#ffffff'],
    dress: ['#10344f', '#2c7f86'],
    trim: '#bff5df',
    eyes: ['#0c4a5e', '#8df0d2'],
    skin: ['#fdf3ec', '#eccfc6'],
    wind: 0.9,
    face: 'singing',
    tilt: -8,
    wears: 'headset',
  },
  gold: {
    hair: ['#5a3a3c', '#a86a52', '#eaa96f', '#fff0c4'],
    dress: ['#2b2f55', '#59628f'],
    trim: '#ffe2a6',
    eyes: ['#6b3f1d', '#ffd27a'],
    skin: ['#fff1e0', '#f3cdb4'],
    wind: -0.35,
    face: 'smiling',
    tilt: 4,
    wears: 'ribbon',
  },
  rose: {
    hair: ['#7a2f55', '#c9597f', '#f7a1ae', '#fff0dc'],
    dress: ['#fff3f3', '#f5bccb'],
    trim: '#f3c27a',
    eyes: ['#7a2148', '#ffb0c8'],
    skin: ['#fff1e8', '#f9cbbf'],
    wind: 0.55,
    face: 'looking',
    tilt: 6,
    wears: 'ribbon',
  },
  sea: {
    hair: ['#0f1c3f', '#22407d', '#4f8fd6', '#d4f1ff'],
    dress: ['#eef7ff', '#a9cdf0'],
    trim: '#e6c37f',
    eyes: ['#143a73', '#8fdcff'],
    skin: ['#fff2ea', '#f2cdc4'],
    wind: -0.5,
    face: 'smiling',
    tilt: -4,
    wears: 'crescent',
  },
} satisfies Record<string, Look>;

/**
 * The middle line of a lock before it swings. "sway" is the widest sideways swing in drawing
 * units, and "phase" is an angle in radians that sets where the wave starts.
 */
interface Lock {
  from: [number, number];
  to: [number, number];
  width: number;
  sway: number;
  phase: number;
}

/** One lock of hair: a ribbon that swings and thins out towards its tip. */
function lockPath({ from, to, width, sway, phase }: Lock) {
  const steps = 14;
  // The point of the middle line at t, with 0 at the root. The drop runs ahead of the sideways
  // move: at t = 0.5 it has covered 0.55 of the height but only 0.39 of the width, so hair falls
  // first and spreads later. The swing is multiplied by t, so the root stays fixed to the head.
  const centre = (t: number): [number, number] => {
    const swing = Math.sin(phase + t * 5.2) * sway * t;
    return [from[0] + (to[0] - from[0]) * t ** 1.35 + swing, from[1] + (to[1] - from[1]) * (1 - (1 - t) ** 1.15)];
  };
  // One edge is appended and the other put in front of its list, so that flattened they run down
  // one side and back up the other as a single outline.
  const sides: [number, number][][] = [[], []];
  for (let i = 0; i <= steps; i++) {
    const t = i / steps;
    const [x, y] = centre(t);
    const [nextX, nextY] = centre(t + 0.01);
    const length = Math.hypot(nextX - x, nextY - y) || 1;
    // Half the ribbon's width at t. It starts at 0.55 of its full value, swells, then thins: at t
    // = 0.5 a lock 60 wide has 30 x 0.835, about 25.
    const half = (width / 2) * Math.min(1, 0.55 + t * 1.6) * (1 - t ** 2.6);
    const [offX, offY] = [(-(nextY - y) / length) * half, ((nextX - x) / length) * half];
    sides[0]?.push([x + offX, y + offY]);
    sides[1]?.unshift([x - offX, y - offY]);
  }
  const points = sides.flat();
  // The outline's points serve as control points and the curves end halfway between neighbours, so
  // one curve runs into the next without a corner.
  const middle = (a: [number, number], b: [number, number]) => `${round((a[0] + b[0]) / 2)} ${round((a[1] + b[1]) / 2)}`;
  const first = points[0] ?? [0, 0];
  return `M${round(first[0])} ${round(first[1])}${points
    .slice(1)
    .map((point, i) => `Q${round(point[0])} ${round(point[1])} ${middle(point, points[i + 2] ?? first)}`)
    .join('')}Z`;
}

function eye(side: 1 | -1, { eyes, face }: Look) {
  const x = side * 33;
  if (face === 'calm' || face === 'singing' || face === 'smiling') {
    // A negative bow arches the closed lid upwards for a smile, a positive one lets it hang.
    // Scaling by side mirrors the left eye, so the flicks of the lashes point outwards on both.
    const bow = face === 'smiling' ? -13 : 13;
    const lash = `M-19 0Q0 ${bow} 19 ${face === 'smiling' ? 0 : -3}`;
    const flick = face === 'smiling' ? 'M18 0L25 3M16 -3L23 -4' : 'M17 -1L26 -3M14 3L22 6M8 6L13 12';
    return `<g transform="translate(${x} 26) scale(${side} 1)" fill="none" stroke="#2b2350" stroke-linecap="round"><path d="${lash}" stroke-width="4.4"/><path d="${flick}" stroke-width="2.4"/></g>`;
  }
  const iris = gradient([eyes[0], [eyes[0], 0.35], [eyes[1], 1]]);
  const clip = newId('e');
  // Only the eye's outline and lashes are mirrored by side. The highlights aren't, so both eyes
  // seem lit from the same direction.
  return `<g transform="translate(${x} 25) scale(1.14)"><defs>${iris.defs}<clipPath id="${clip}"><path d="M-18 3C-15 -17 13 -19 19 1C15 20 -11 22 -18 3Z" transform="scale(${side} 1)"/></clipPath></defs>
<g clip-path="url(#${clip})"><rect x="-22" y="-22" width="44" height="46" fill="#fff"/><ellipse cy="1" rx="14.5" ry="18.5" fill="${iris.fill}"/><ellipse cy="0" rx="6" ry="8.5" fill="#141233"/><ellipse cy="12" rx="9" ry="5" fill="#fff" opacity=".35"/>
<rect x="-22" y="-22" width="44" height="13" fill="#2b2350" opacity=".28"/>${sparkle(4, -5, 8, '#fff')}<circle cx="-5" cy="9" r="2.6" fill="#fff" opacity=".9"/></g>
<g transform="scale(${side} 1)" fill="#241d4a"><path d="M-20 4C-16 -19 13 -23 21 -1L27 -6L23 4L19 3C13 -15 -11 -14 -20 4Z"/></g><path d="M-7 18.5Q1 20.5 8 17" stroke="#8a5a6e" stroke-width="1.3" fill="none" stroke-linecap="round" opacity=".6"/></g>`;
}

const mouths: Record<Look['face'], string> = {
  calm: '<path d="M-8 72Q0 77 8 72" fill="none" stroke="#a8485c" stroke-width="2.6" stroke-linecap="round"/>',
  looking: '<path d="M-10 70Q0 78 10 70" fill="none" stroke="#a8485c" stroke-width="2.6" stroke-linecap="round"/>',
  smiling:
    '<path d="M-12 68Q0 71 12 68Q9 83 0 83Q-9 83 -12 68Z" fill="#9c3a52"/><path d="M-6 80Q0 75 6 80Q3 83 0 83Q-3 83 -6 80Z" fill="#f28a9a"/>',
  singing:
    '<path d="M-9 67Q0 63 9 67Q10 84 0 85Q-10 84 -9 67Z" fill="#8c3049"/><path d="M-5 81Q0 76 5 81Q3 85 0 85Q-3 85 -5 81Z" fill="#f28a9a"/>',
};

/**
 * Each ornament is placed in the head's coordinates and drawn last, over the fringe. Record
 * demands an entry for every value of "wears".
 */
const ornaments: Record<Look['wears'], (trim: string) => string> = {
  star: (trim) =>
    `<g transform="translate(68 -74) rotate(18)">${glow(0, 0, 44, trim, 0.7)}${sparkle(0, 0, 31, trim)}${sparkle(0, 0, 15, '#fff')}${sparkle(24, 26, 11, trim)}${sparkle(-22, 24, 8, '#fff')}</g>`,
  headset: (
    trim,
  ) => `<path d="M-97 6C-118 -186 118 -186 97 6" fill="none" stroke="#16243f" stroke-width="13"/><path d="M-97 6C-118 -186 118 -186 97 6" fill="none" stroke="${trim}" stroke-width="4"/>
${[-1, 1].map((s) => `<rect x="${s * 98 - 15}" y="-20" width="30" height="62" rx="15" fill="#16243f"/><rect x="${s * 98 - 8}" y="-9" width="16" height="40" rx="8" fill="${trim}"/>`).join('')}
<path d="M-98 36C-96 78 -66 92 -36 84" fill="none" stroke="#16243f" stroke-width="5" stroke-linecap="round"/><ellipse cx="-30" cy="82" rx="11" ry="8" fill="#16243f"/>${glow(98, 10, 40, trim, 0.8)}`,
  // The six beads follow a parabola along the head: at x = 37 the height is -112 + 11.6, about
  // -100, and at 74 it is about -66.
  crescent: (
    trim,
  ) => `${glow(0, -118, 60, trim, 0.8)}<path d="M-26 -140A28 28 0 1 0 26 -140A23 23 0 1 1 -26 -140Z" fill="${trim}"/>${sparkle(0, -136, 15, '#fff')}
${[-74, -56, -37, 37, 56, 74].map((x) => `<circle cx="${x}" cy="${round(-112 + (x * x) / 118)}" r="5" fill="${trim}"/><circle cx="${x - 1}" cy="${round(-113.5 + (x * x) / 118)}" r="1.8" fill="#fff"/>`).join('')}`,
  ribbon: (trim) =>
    `<g transform="translate(72 -92) rotate(24)"><path d="M0 0L-20 58L-4 50L4 62ZM0 0L24 52L12 50L8 62Z" fill="#b8743f"/><path d="M0 0C-16 -40 -62 -40 -58 -4C-60 30 -18 30 0 0C18 30 60 30 58 -4C62 -40 16 -40 0 0Z" fill="${trim}"/><path d="M0 0C-20 -14 -40 -14 -50 -6M0 0C20 -14 40 -14 50 -6" stroke="#b8743f" stroke-width="3" fill="none"/><circle r="11" fill="#b8743f"/>${sparkle(0, 0, 13, '#fff')}</g>`,
};

/** The singer from the waist up; her face is centred on 0,0 and about 145 wide. */
export function portrait(look: Look, seed = 3) {
  // All loose details share this one sequence, so an added or removed draw changes everything
  // drawn after it.
  const { between, next } = chance(seed);
  const id = newId('h');
  const [crown, deep, bright, tip] = look.hair;
  // Measured in drawing units rather than per shape, so all locks share one run of colour and a
  // short lock doesn't squeeze all four into its length. With a wind of 0.5 the lower end moves 65
  // to the right, and the colours slant with the hair.
  const hair = `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="-130" x2="${look.wind * 130}" y2="430"><stop offset="0" stop-color="${crown}"/><stop offset=".34" stop-color="${deep}"/><stop offset=".72" stop-color="${bright}"/><stop offset="1" stop-color="${tip}"/></linearGradient>`;
  const fill = `url(#${id})`;
  const skin = gradient(look.skin);
  const dress = gradient(look.dress);

  const back: string[] = [];
  const locks = 44;
  // Sides alternate while the distance shrinks from 1 to 1/44: place runs -1, 0.977, -0.955 and so
  // on. It never reaches 0, so each lock has a clear side.
  for (let i = 0; i < locks; i++) {
    // From the outside in, so that the locks beside the face lie on top.
    const place = (i % 2 ? 1 : -1) * (1 - i / locks);
    // Locks on the side the wind blows to reach further, 300 instead of 190, and end up to 90
    // higher, as if lifted. With a wind of 0 neither side counts as such.
    const withWind = Math.sign(place) === Math.sign(look.wind);
    const lock = {
      from: [place * 70, -84 + Math.abs(place) * 40] as [number, number],
      to: [
        place * (withWind ? 300 : 190) + look.wind * between(30, 130),
        between(300, 540) - (withWind ? Math.abs(place) * 90 : 0),
      ] as [number, number],
      width: between(52, 92),
      sway: between(26, 62),
      phase: place * 2.4 + between(-0.45, 0.45),
    };
    const path = lockPath(lock);
    // A faint light or dark film over each lock sets it apart from its neighbours, which share the
    // same gradient.
    const shade = next() > 0.5 ? '#fff' : '#0b0a2a';
    back.push(`<path d="${path}" fill="${fill}"/><path d="${path}" fill="${shade}" opacity="${round(between(0, 0.16))}"/>`);
  }
  let dust = '';
  for (let i = 0; i < 46; i++) {
    const t = next();
    // The dust widens from 60 to 190 on either side as it falls and drifts with the wind, like the
    // hair it lies on.
    const [x, y] = [between(-1, 1) * (60 + t * 130) + look.wind * 130 * t ** 1.4, -40 + t * 420];
    dust +=
      i % 9 === 0
        ? sparkle(x, y, between(6, 13), '#fff', 0.95)
        : `<circle cx="${round(x)}" cy="${round(y)}" r="${round(between(0.7, 2.2))}" fill="#fff" opacity="${round(between(0.4, 1))}"/>`;
  }

  let pleats = '';
  for (const x of [-150, -112, -74, 74, 112, 150])
    pleats += `<path d="M${x * 0.62} 268Q${x * 0.9} 400 ${x * 1.25} 640" stroke="${look.dress[1]}" stroke-width="3" fill="none" opacity=".6"/>`;
  for (let i = 0; i < 26; i++) {
    const [x, y] = [between(-140, 140), between(300, 560)];
    pleats +=
      i % 5
        ? `<circle cx="${round(x)}" cy="${round(y)}" r="${round(between(1, 2.6))}" fill="${look.trim}" opacity=".8"/>`
        : sparkle(x, y, between(7, 13), look.trim, 0.9);
  }

  // The two locks framing the face use no dice, so they depend on the look alone and stay the same
  // for every seed.
  const side = (s: 1 | -1) => {
    const long = lockPath({ from: [s * 74, -58], to: [s * 92 + look.wind * 22, 226], width: 34, sway: 16, phase: s + look.wind });
    const short = lockPath({ from: [s * 68, -56], to: [s * 66 + look.wind * 10, 118], width: 24, sway: 9, phase: s * 2 });
    return `<path d="${long}" fill="${fill}"/><path d="${long}" fill="#fff" opacity=".07"/><path d="${short}" fill="${fill}"/><path d="${short}" fill="#fff" opacity=".13"/>`;
  };

  // Used twice: moved down by 11 as a shadow on the skin, and later in hair colour. The eyes are
  // drawn between the two, so the shadow doesn't darken them, while the hair can still fall over
  // them.
  const fringe =
    'M-82 104C-100 60 -122 -139 4 -139C126 -138 102 60 84 104C75 50 80 -10 72 -48C74 -26 70 -8 61 8C59 -18 51 -38 41 -54C42 -28 33 -4 17 12C17 -14 12 -38 5 -58C-2 -34 -14 -6 -31 10C-30 -16 -31 -36 -35 -54C-43 -32 -53 -10 -64 6C-66 -14 -67 -32 -69 -48C-78 -10 -73 50 -82 104Z';
  const ring =
    'M-76 -56C-58 -98 -28 -108 2 -107C32 -107 62 -96 78 -54C68 -74 56 -84 44 -86Q40 -74 34 -89Q26 -72 19 -92Q8 -76 2 -93Q-8 -74 -15 -91Q-24 -74 -31 -88Q-38 -74 -45 -83C-58 -78 -68 -70 -76 -56Z';
  const soft = newId('b');

  // Later groups cover earlier ones: back hair and dust, then neck and dress, then the head. The
  // first and last use the same rotation about 0,0, so the hair stays attached when the head
  // tilts. The body is scaled on its own: its hem at 640 lands at 14 + 0.86 x 640, about 564, so
  // callers usually let the picture's edge cut it off.
  return `<defs>${hair}${skin.defs}${dress.defs}<filter id="${soft}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="7"/></filter></defs>
<g transform="rotate(${look.tilt})">${back.join('')}${dust}</g>
<g transform="translate(0 14) scale(.8 .86)"><path d="M-21 84C-20 118 -22 132 -36 142C-66 158 -112 158 -134 196C-146 224 -150 280 -152 360L152 360C150 280 146 224 134 196C112 158 66 158 36 142C22 132 20 118 21 84Z" fill="${skin.fill}"/>
<path d="M-21 96C-8 118 12 118 21 94L21 112C12 132 -12 134 -21 114Z" fill="#b9677a" opacity=".45"/>
<path d="M-40 160Q-14 170 -4 176M40 160Q14 170 4 176" stroke="#c98580" stroke-width="2" fill="none" opacity=".5" stroke-linecap="round"/>
<path d="M-150 226C-120 196 -66 214 0 246C66 214 120 196 150 226C168 300 170 420 190 640L-190 640C-170 420 -168 300 -150 226Z" fill="${dress.fill}"/>
<path d="M0 246C-20 300 -60 380 -84 640L84 640C60 380 20 300 0 246Z" fill="#fff" opacity=".16"/>${pleats}
<path d="M-150 226C-120 196 -66 214 0 246C66 214 120 196 150 226C158 250 120 232 78 246C44 258 18 272 0 290C-18 272 -44 258 -78 246C-120 232 -158 250 -150 226Z" fill="#fff" opacity=".55"/>
<path d="M-150 226C-120 196 -66 214 0 246C66 214 120 196 150 226" fill="none" stroke="${look.trim}" stroke-width="4"/>
${glow(0, 262, 60, look.trim, 0.8)}${sparkle(0, 262, 30, look.trim)}${sparkle(0, 262, 15, '#fff')}
<path d="M-23 118Q0 136 23 116" stroke="#2b2350" stroke-width="7" fill="none"/>${sparkle(0, 130, 12, look.trim)}</g>
<g transform="rotate(${look.tilt})"><path d="M-75 -20C-78 26 -70 56 -45 80C-27 96 -9 104 0 104C9 104 27 96 45 80C70 56 78 26 75 -20C74 -96 -74 -96 -75 -20Z" fill="${skin.fill}"/>
<path d="${fringe}" transform="translate(0 11)" fill="#b9677a" opacity=".28"/>
<g filter="url(#${soft})" fill="#ff8f9f" opacity=".5"><ellipse cx="-43" cy="52" rx="15" ry="7"/><ellipse cx="43" cy="52" rx="15" ry="7"/></g>
${eye(-1, look)}${eye(1, look)}<path d="M-48 -6Q-34 -13 -20 -8M48 -6Q34 -13 20 -8" stroke="${deep}" stroke-width="2.6" fill="none" opacity=".75" stroke-linecap="round"/>
<path d="M-2 50L2 52" stroke="#d08a86" stroke-width="2.4" stroke-linecap="round"/>${mouths[look.face]}
${side(-1)}${side(1)}
<path d="${fringe}" fill="${fill}"/><path d="${ring}" fill="${bright}" opacity=".5"/><path d="${ring}" fill="#fff" opacity=".22"/>
<path d="M5 -58C4 -78 6 -96 10 -112M41 -54C38 -76 33 -92 26 -104M-35 -54C-34 -76 -26 -94 -16 -106" stroke="${crown}" stroke-width="2" fill="none" opacity=".55" stroke-linecap="round"/>
${ornaments[look.wears](look.trim)}</g>`;
}
