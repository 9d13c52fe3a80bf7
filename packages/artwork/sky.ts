/** Repeatable chance: the same seed draws the same picture. */
export function chance(seed: number) {
  // Shifting and xoring zero gives zero for ever, so the state must not start there: seed 0
  // multiplies to 0 and begins from 1 instead.
  let state = (seed * 2654435761) >>> 0 || 1;
  const next = () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    // The xors leave a signed number. Made unsigned again, and never zero, it divides to a value
    // above 0 and below 1, which pick relies on to stay inside its list.
    state >>>= 0;
    return state / 4294967296;
  };
  // Eight values are thrown away so that the seed's bits are well mixed before a caller sees one.
  // Another count would change each seeded picture.
  for (let i = 0; i < 8; i++) next();
  return {
    next,
    between: (from: number, to: number) => from + (to - from) * next(),
    // An empty list gives undefined, although the type says T.
    pick: <T>(list: readonly T[]) => list[Math.floor(next() * list.length)] as T,
  };
}

export const colours = {
  deep: '#10162b',
  night: '#1b2547',
  tenant: '#374763',
  ice: '#a9c8ff',
  gold: '#e0b36a',
  teal: '#7fc4b8',
  rose: '#f09ab8',
  violet: '#8f7ff0',
  milk: '#fff6e9',
};

/** A sky from top to bottom, and the colour of its clouds and lights. */
export interface Mood {
  /**
   * backdrop hands these to gradient as plain colours, so they land at 0, 0.5 and 1 of the height.
   */
  sky: [string, string, string];
  /**
   * Needs the full #rrggbb form, because nebula cuts the channels out by position.
   */
  cloud: string;
  light: string;
  accent: string;
}

/**
 * satisfies checks the entries against Mood but keeps their keys, from which MoodName is made.
 */
export const moods = {
  midnight: { sky: ['#0d1330', '#243463', '#5b74ad'], cloud: '#6d8be0', light: '#cfe0ff', accent: '#e0b36a' },
  dawn: { sky: ['#1a1d4a', '#6b4f96', '#f0a08c'], cloud: '#f2a2c0', light: '#ffe6cf', accent: '#ffd08a' },
  aurora: { sky: ['#0a1a33', '#14506a', '#6fcbb4'], cloud: '#58d6b8', light: '#dcfff3', accent: '#a9f0d8' },
  violet: { sky: ['#170f3a', '#4a3590', '#b78be8'], cloud: '#b58cff', light: '#efe2ff', accent: '#ffc2e2' },
  rose: { sky: ['#2a1238', '#8c3b72', '#f7a3a8'], cloud: '#ff9fc0', light: '#ffe9ee', accent: '#ffe0a3' },
  gold: { sky: ['#1c1530', '#6b4a54', '#eebc78'], cloud: '#ffcf8c', light: '#fff2d6', accent: '#ffe2a6' },
  sea: { sky: ['#0b1838', '#1f4f8f', '#7cc4ea'], cloud: '#7fc0ff', light: '#e2f5ff', accent: '#ffe2a6' },
  ink: { sky: ['#0b0e1c', '#1a2138', '#374763'], cloud: '#54688f', light: '#c9d6ee', accent: '#e0b36a' },
} satisfies Record<string, Mood>;

export type MoodName = keyof typeof moods;

/**
 * Shared by whatever this process draws and never set back: newId('g') and then newId('n') give g1
 * and n2. The numbers therefore depend on the order of the calls.
 */
let lastId = 0;
/** Names inside one drawing must differ. */
export const newId = (name: string) => `${name}${++lastId}`;

export const round = (value: number) => Math.round(value * 10) / 10;

/**
 * Plain colours are spread evenly and need at least two, since one alone would divide zero by
 * zero. The caller must put defs into the same drawing as fill, or the reference finds nothing.
 */
export function gradient(stops: (string | [string, number, number?])[], { x2 = 0, y2 = 1, radial = '' } = {}) {
  const id = newId('g');
  const marks = stops.map((stop, index) => {
    const [colour, at, opacity] = typeof stop === 'string' ? [stop, index / (stops.length - 1), 1] : stop;
    return `<stop offset="${at}" stop-color="${colour}" stop-opacity="${opacity ?? 1}"/>`;
  });
  const kind = radial ? 'radialGradient' : 'linearGradient';
  // A radial text replaces the direction, so x2 and y2 then have no effect. With x2 at 1 and y2
  // left alone, the colours run from the top left corner to the bottom right.
  const place = radial || `x1="0" y1="0" x2="${x2}" y2="${y2}"`;
  return { id, fill: `url(#${id})`, defs: `<${kind} id="${id}" ${place}>${marks.join('')}</${kind}>` };
}

/** A star with four long points. */
export function sparkle(x: number, y: number, size: number, fill = '#fff', opacity = 1, turn = 0) {
  const s = size;
  // The curves are pulled to within 9 percent of the centre, which makes the points thin: size 100
  // puts the control points 9 units out.
  const w = size * 0.09;
  return `<path transform="translate(${round(x)} ${round(y)})${turn ? ` rotate(${turn})` : ''}" d="M0 ${-s}Q${w} ${-w} ${s} 0Q${w} ${w} 0 ${s}Q${-w} ${w} ${-s} 0Q${-w} ${-w} 0 ${-s}Z" fill="${fill}" opacity="${opacity}"/>`;
}

export function glow(x: number, y: number, radius: number, colour: string, strength = 0.8) {
  // The light falls quickly and then slowly, so no rim shows: strength 0.8 becomes 0.28 at 35
  // percent of the radius and 0 at the edge.
  const light = gradient(
    [
      [colour, 0, strength],
      [colour, 0.35, strength * 0.35],
      [colour, 1, 0],
    ],
    { radial: 'cx="50%" cy="50%" r="50%"' },
  );
  return `<defs>${light.defs}</defs><circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${light.fill}" style="mix-blend-mode:screen"/>`;
}

export function stars(width: number, height: number, seed: number, amount: number, colour = '#fff') {
  const { between, next } = chance(seed);
  let out = '';
  for (let i = 0; i < amount; i++) {
    // The fifth power keeps large stars rare: a chance of 0.5 gives a radius of about 0.58, and
    // the limit is 2.9. One star uses four chances, in the order size, x, y, opacity; another
    // order would move the stars.
    const size = next() ** 5 * 2.4 + 0.5;
    out += `<circle cx="${round(between(0, width))}" cy="${round(between(0, height))}" r="${round(size)}" fill="${colour}" opacity="${round(between(0.25, 1))}"/>`;
  }
  // One sparkle for each 45 stars, rounded up: 240 stars bring 6. They keep to the upper 80
  // percent.
  for (let i = 0; i < amount / 45; i++) {
    const [x, y, size] = [between(0, width), between(0, height * 0.8), between(5, 15)];
    out += sparkle(x, y, size, colour, 0.9);
  }
  return out;
}

/** Soft coloured clouds of the night sky. */
export function nebula(width: number, height: number, seed: number, colour: string, strength = 0.9, scale = 1) {
  const id = newId('n');
  // Turns hex channels into parts of 1 with two decimals: 6d is 109, which becomes 0.43. A short
  // form such as #fff would end in NaN.
  const [r, g, b] = [1, 3, 5].map((at) => round(parseInt(colour.slice(at, at + 2), 16) / 25.5) / 10);
  // The filter ignores the rectangle's own paint. It makes noise, sets one flat colour and takes
  // the opacity from the noise, 2.6 × red + 1.4 × green − 1.75, so weak noise stays clear. The
  // lower frequency across makes clouds wider than tall, and a larger scale stretches them.
  return `<defs><filter id="${id}" x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB">
<feTurbulence type="fractalNoise" baseFrequency="${0.0022 / scale} ${0.0042 / scale}" numOctaves="4" seed="${seed}"/>
<feColorMatrix values="0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} 2.6 ${1.4} 0 0 -1.75"/></filter></defs>
<rect width="${width}" height="${height}" filter="url(#${id})" opacity="${strength}" style="mix-blend-mode:screen"/>`;
}

export function beams(x: number, y: number, length: number, angles: number[], colour: string, opacity = 0.35, spread = 0.11) {
  const light = gradient(
    [
      [colour, 0, 1],
      [colour, 1, 0],
    ],
    { x2: 0, y2: 1 },
  );
  const rays = angles.map((angle) => {
    // Half the width at the far end: length 1200 with spread 0.11 gives 132. A ray points down
    // before it is turned, and a positive angle swings it to the left.
    const w = length * spread;
    return `<path transform="translate(${x} ${y}) rotate(${angle})" d="M-2 0L2 0L${w} ${length}L${-w} ${length}Z" fill="${light.fill}" opacity="${opacity}"/>`;
  });
  return `<defs>${light.defs}</defs><g style="mix-blend-mode:screen">${rays.join('')}</g>`;
}

/** Stars joined by thin lines, each to the nearest one that is already part of the figure. */
export function constellation(points: [number, number][], colour = '#fff', { size = 4, width = 1.4 } = {}) {
  // After slice(1), index i belongs to point i + 1, so slice(0, i + 1) holds just the points
  // before it. With 0, 10 and 12 on one line, the third joins the second. On a tie the earlier
  // point wins.
  const lines = points.slice(1).map(([x, y], i) => {
    const [a, b] = points
      .slice(0, i + 1)
      .reduce((best, point) => (Math.hypot(point[0] - x, point[1] - y) < Math.hypot(best[0] - x, best[1] - y) ? point : best));
    return `M${round(a)} ${round(b)}L${round(x)} ${round(y)}`;
  });
  const lights = points.map(
    ([x, y], i) =>
      `${i % 3 === 0 ? sparkle(x, y, size * 3.4, colour) : ''}<circle cx="${round(x)}" cy="${round(y)}" r="${i % 3 === 0 ? size : size * 0.75}" fill="${colour}"/>`,
  );
  return `<path d="${lines.join('')}" fill="none" stroke="${colour}" stroke-width="${width}" opacity=".6"/>${lights.join('')}`;
}

/**
 * Paints the opaque sky first, then clouds, then stars, since the clouds blend with what lies
 * below them. Clouds at 0 leave the nebula out.
 */
export function backdrop(width: number, height: number, mood: Mood, seed: number, { clouds = 0.85, lights = 240 } = {}) {
  const sky = gradient(mood.sky);
  return `<defs>${sky.defs}</defs><rect width="${width}" height="${height}" fill="${sky.fill}"/>
${clouds ? nebula(width, height, seed, mood.cloud, clouds) : ''}${stars(width, height * 0.86, seed, lights, mood.light)}`;
}

/** Fine grain, so that soft gradients look printed and not plastic. */
export function grain(width: number, height: number, opacity = 0.09) {
  // White specks whose opacity comes from the noise, with a fixed seed so the grain repeats. It
  // blends with what is already painted, so it belongs after the layers it should touch.
  const id = newId('r');
  return `<defs><filter id="${id}" x="0" y="0" width="100%" height="100%"><feTurbulence type="fractalNoise" baseFrequency=".8" numOctaves="2" seed="4"/><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 1.1 0 0 -.35"/></filter></defs><rect width="${width}" height="${height}" filter="url(#${id})" opacity="${opacity}" style="mix-blend-mode:overlay"/>`;
}
