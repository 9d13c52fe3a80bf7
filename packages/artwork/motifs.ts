/*
 * Builds SVG fragments as plain strings: objects drawn around 0,0, and grounds that fill the lower
 * part of a picture of a given width and height. A motif takes its colours from the mood and, in
 * some cases, turns the seed into varied details. Nothing is painted here: the caller pastes the
 * string into an SVG and places it with a transform. Gradients come back as a pair, so a fragment
 * has to carry the defs as well as use the fill. SVG paints in text order, so the order within
 * each string decides what covers what.
 */
import { mark } from './brand.ts';
import { beams, chance, constellation, glow, gradient, type Mood, newId, round, sparkle } from './sky.ts';

/** Things around the music, each centred on 0,0 and about 320 wide. */
export type Motif = (mood: Mood, seed: number) => string;

/**
 * Gives back the gradient pair and not a colour: whoever uses it has to write its defs into the
 * same fragment, as the microphone and the headphones do.
 */
const metal = (mood: Mood) => gradient(['#ffffff', mood.light, mood.cloud, mood.sky[1]], { x2: 1, y2: 1 });

/**
 * The seed does nothing but turn the sign on the label: seed 4 gives 4 × 17 = 68 degrees.
 */
const record: Motif = (mood, seed) => {
  const disc = gradient(['#2c3358', '#0d1126', '#2a3157', '#0b0e1f', '#252c50'], { x2: 1, y2: 1 });
  const label = gradient([mood.accent, mood.cloud], { x2: 1, y2: 1 });
  // The radii run from 66 to 66 + 14 × 6.2 = 152.8, which keeps the grooves between the label (58)
  // and the rim (162). Grooves 0, 5 and 10 are stronger, at 0.3 instead of 0.1.
  const grooves = Array.from(
    { length: 15 },
    (_, i) => `<circle r="${66 + i * 6.2}" fill="none" stroke="#fff" stroke-width=".9" opacity="${i % 5 === 0 ? 0.3 : 0.1}"/>`,
  );
  // Each stop is colour, place and opacity. Both ends are at opacity 0, so the wedges of light
  // fade out at their sides instead of ending in a hard edge.
  const shine = gradient(
    [
      [mood.light, 0, 0],
      [mood.light, 0.5, 0.55],
      [mood.light, 1, 0],
    ],
    { x2: 1, y2: 0 },
  );
  // The second wedge is the first with all signs turned round, so the light lies on opposite sides
  // of the disc. The label comes after the wedges and hides the point where they meet. The mark's
  // shift of 34 is 50 × .68, which brings its point 50,50 to the centre; a new scale needs a new
  // shift.
  return `<defs>${disc.defs}${label.defs}${shine.defs}</defs>${glow(0, 0, 260, mood.light, 0.5)}
<circle r="162" fill="${disc.fill}"/>${grooves.join('')}
<g opacity=".8"><path d="M0 0L-46 -154A162 162 0 0 1 30 -159Z" fill="${shine.fill}"/><path d="M0 0L46 154A162 162 0 0 1 -30 159Z" fill="${shine.fill}"/></g>
<circle r="58" fill="${label.fill}"/><g transform="rotate(${seed * 17}) translate(-34 -34) scale(.68)">${mark('#fff', '#fff')}</g><circle r="5" fill="#0b0e1f"/>`;
};

const microphone: Motif = (mood) => {
  const body = metal(mood);
  // A url(#...) is looked up in the whole document, so a fixed id would clash as soon as two
  // microphones stood in one picture.
  const net = newId('m');
  // The head is drawn twice because a shape has one fill: first the metal, then the net over it.
  // The tile's lines run along its upper and left edges, where half their width is cut off, so 2.4
  // shows as 1.2. The 45 degree turn makes diamonds of the squares.
  return `<defs>${body.defs}<pattern id="${net}" width="12" height="12" patternUnits="userSpaceOnUse" patternTransform="rotate(45)"><rect width="12" height="12" fill="none"/><path d="M0 0H12M0 0V12" stroke="#141a38" stroke-width="2.4" opacity=".55"/></pattern></defs>
${glow(20, -60, 230, mood.light, 0.7)}<g transform="rotate(24)"><path d="M-26 10L26 10L13 196Q0 206 -13 196Z" fill="#1b2145"/><path d="M-26 10L-6 10L-5 200L-13 196Z" fill="${mood.cloud}" opacity=".5"/>
<rect x="-34" y="-12" width="68" height="26" rx="8" fill="${mood.accent}"/><circle cy="-70" r="68" fill="${body.fill}"/><circle cy="-70" r="68" fill="url(#${net})"/>
<rect x="-70" y="-78" width="140" height="14" rx="7" fill="${mood.accent}"/><path d="M-48 -104Q-30 -130 4 -130" stroke="#fff" stroke-width="7" stroke-linecap="round" fill="none" opacity=".85"/></g>${sparkle(-94, -104, 34, mood.light)}${sparkle(116, 40, 20, mood.accent)}`;
};

const headphones: Motif = (mood) => {
  const shell = metal(mood);
  // Drawn for the right ear only. With s = -1 the scale mirrors it to the left, together with its
  // shading and sparkle, so both sides stay alike.
  const cup = (s: number) =>
    `<g transform="scale(${s} 1)"><rect x="92" y="6" width="56" height="126" rx="27" fill="${shell.fill}"/><rect x="78" y="20" width="30" height="98" rx="15" fill="#181d3d"/>${sparkle(122, 69, 22, mood.accent)}</g>`;
  // The band is stroked twice along the same path, 34 wide in dark and 19 wide in metal, which
  // leaves a dark rim of 7.5 on either side. The cups follow and cover its ends. The seven bars
  // are centred on y = 69, the middle of the cups: the third, 66 high, stands at x = -17 and runs
  // from 36 to 102.
  return `<defs>${shell.defs}</defs>${glow(0, 20, 250, mood.light, 0.55)}<path d="M-126 50C-136 -150 136 -150 126 50" fill="none" stroke="#181d3d" stroke-width="34"/><path d="M-126 50C-136 -150 136 -150 126 50" fill="none" stroke="${shell.fill}" stroke-width="19"/>${cup(1)}${cup(-1)}
<g stroke="${mood.accent}" stroke-width="6" stroke-linecap="round">${[18, 40, 66, 34, 58, 26, 46].map((h, i) => `<path d="M${(i - 3) * 17} ${69 - h / 2}V${69 + h / 2}"/>`).join('')}</g>`;
};

/**
 * The shift of -150 is 50 × 3 and centres the mark across; -160 instead of -150 lifts it by 10.
 */
const lyre: Motif = (mood) =>
  `${glow(0, 0, 270, mood.light, 0.8)}<g transform="translate(-150 -160) scale(3)">${mark(mood.light, mood.accent)}</g>`;

const moon: Motif = (mood, seed) => {
  const face = gradient(['#fffdf4', mood.light, mood.accent], { x2: 0.6, y2: 1 });
  // The shift gives the same seed another starting number here than in the melody or the film:
  // seed 2 becomes 42, 11 and 2.
  const { between } = chance(seed + 40);
  const cut = newId('c');
  // Both corner points lie 145 from the centre. The first arc goes the long way round on that
  // circle, the second comes back with radius 118 and hollows the shape out towards the upper
  // right. The path serves as the visible shape and as the clip, so the two can't drift apart.
  const crescent = 'M34 -141A145 145 0 1 0 141 34A118 118 0 1 1 34 -141Z';
  // The spots are strewn over a rectangle at the lower left, where the crescent is widest. Some
  // reach past its edge, for example a centre at -140,140, and the clip cuts them off.
  const spots = Array.from(
    { length: 22 },
    () =>
      `<circle cx="${round(between(-140, 40))}" cy="${round(between(-60, 140))}" r="${round(between(4, 17))}" fill="${mood.cloud}" opacity=".25"/>`,
  );
  return `<defs>${face.defs}<clipPath id="${cut}"><path d="${crescent}"/></clipPath></defs>${glow(-30, 30, 330, mood.light, 0.7)}<path d="${crescent}" fill="${face.fill}"/><g clip-path="url(#${cut})">${spots.join('')}</g>
<path d="M52 -240V-74" stroke="${mood.light}" stroke-width="2" opacity=".7"/>${sparkle(52, -32, 46, mood.accent)}${sparkle(52, -32, 22, '#fff')}${sparkle(112, -88, 15, '#fff')}`;
};

const planet: Motif = (mood) => {
  const ball = gradient([mood.light, mood.cloud, mood.sky[1], mood.sky[0]], { x2: 0.8, y2: 1 });
  const ring = gradient(
    [
      [mood.accent, 0, 0.2],
      [mood.light, 0.5, 1],
      [mood.accent, 1, 0.2],
    ],
    { x2: 1, y2: 0 },
  );
  // R is a placeholder for the radius, so the path handed in may use that letter for nothing else.
  // The three rounds get 186, 173 and 162 with widths 9, 5 and 3; the height of 46 stays the same
  // for all.
  const round3 = (part: string) =>
    [0, 13, 24]
      .map(
        (off, i) =>
          `<path d="${part.replaceAll('R', String(186 - off))}" fill="none" stroke="${ring.fill}" stroke-width="${[9, 5, 3][i]}"/>`,
      )
      .join('');
  // The two halves of the ring differ only in the sweep flag: 1 runs over the top, 0 along the
  // bottom. The upper half is drawn before the ball and the lower half after it, which makes the
  // ring pass behind and in front.
  return `<defs>${ball.defs}${ring.defs}</defs>${glow(0, 0, 270, mood.cloud, 0.6)}<g transform="rotate(-19)">${round3('M-R 0A R 46 0 0 1 R 0')}<circle r="108" fill="${ball.fill}"/><path d="M-104 -28Q0 10 104 -28M-108 12Q0 52 108 12M-92 52Q0 86 92 52" stroke="#fff" stroke-width="7" opacity=".16" fill="none"/>${round3('M-R 0A R 46 0 0 0 R 0')}</g>${sparkle(-112, -112, 26, mood.accent)}`;
};

const penlights: Motif = (mood) => {
  const tints = [mood.accent, mood.light, mood.cloud, mood.accent, mood.light];
  return tints
    .map((tint, i) => {
      // i - 2 runs from -2 to 2, so the fan is symmetrical and the middle light stands upright.
      // The first has turn -38, is rotated by -30.4 degrees and has its foot at x = -44. The
      // rotation is applied before the shift, so each light turns about its own foot.
      const turn = (i - 2) * 19;
      return `<g transform="translate(${(i - 2) * 22} 150) scale(.86) rotate(${turn * 0.8})">${glow(0, -190, 96, tint, 0.95)}<rect x="-11" y="-270" width="22" height="190" rx="11" fill="${tint}"/><rect x="-4" y="-262" width="8" height="174" rx="4" fill="#fff" opacity=".9"/><rect x="-13" y="-86" width="26" height="92" rx="7" fill="#161b38"/></g>`;
    })
    .join('');
};

const melody: Motif = (mood, seed) => {
  const { between } = chance(seed + 9);
  // One curve for all five lines, moved only by y, so they stay 22 apart along their whole length.
  // The S takes over the direction of the C before it and joins without a kink.
  const wave = (y: number) => `M-230 ${y + 30}C-120 ${y - 70} -50 ${y + 80} 60 ${y - 6}S190 ${y - 70} 250 ${y - 30}`;
  const lines = [-44, -22, 0, 22, 44].map(
    (y) => `<path d="${wave(y)}" fill="none" stroke="${mood.light}" stroke-width="2.6" opacity=".75"/>`,
  );
  // The places across are fixed, so the notes keep their distance; only height and tilt vary. The
  // second and fourth note get a flag. The height is drawn before the tilt, and swapping the two
  // would deal out the numbers differently.
  const notes = [-150, -84, -10, 66, 134].map((x, i) => {
    const y = between(-46, 30);
    return `<g transform="translate(${x} ${round(y)}) rotate(${round(between(-14, 14))})">${glow(0, 0, 60, mood.accent, 0.7)}<ellipse rx="17" ry="12" transform="rotate(-24)" fill="#fff"/><path d="M15 -4V-84${i % 2 ? 'Q20 -56 42 -46' : ''}" stroke="#fff" stroke-width="5.5" fill="none" stroke-linecap="round"/></g>`;
  });
  return `${glow(0, 0, 280, mood.cloud, 0.5)}${lines.join('')}${notes.join('')}`;
};

const figure: Motif = (mood, seed) => {
  const { between } = chance(seed * 7 + 3);
  const points: [number, number][] = [];
  // Draws points at random and keeps those less than 122 from the centre and more than 44 from
  // each point kept so far. Beside a point at 0,0 the candidate 30,30 fails (42.4) and 32,32
  // passes (45.3). The limit of 400 tries ends the loop even when no place is left, so fewer than
  // nine points are possible.
  for (let tries = 0; points.length < 9 && tries < 400; tries++) {
    const [x, y] = [between(-118, 118), between(-118, 118)];
    if (Math.hypot(x, y) < 122 && points.every(([a, b]) => Math.hypot(a - x, b - y) > 44)) points.push([x, y]);
  }
  // The middle circle becomes a scale through its dashes: 1.6 drawn and 12.7 left out make 14.3,
  // and a circumference of about 1030 gives some 72 ticks. Another radius needs other dashes to
  // close evenly.
  const dial = [150, 164, 186].map(
    (r, i) =>
      `<circle r="${r}" fill="none" stroke="${mood.light}" stroke-width="${i === 1 ? 9 : 1.6}" stroke-dasharray="${i === 1 ? '1.6 12.7' : 'none'}" opacity=".65"/>`,
  );
  return `${glow(0, 0, 260, mood.cloud, 0.6)}${dial.join('')}${constellation(points, mood.light, { size: 5, width: 2 })}`;
};

/** A small singer on her stage, seen against the light. */
const stage: Motif = (mood) => {
  const ink = '#0d1130';
  // The light is painted first, so the dark shapes stand out against it. The coloured strokes at
  // the end repeat the hem and the right side of the dress point by point; whoever changes the
  // dress has to change them too.
  return `${beams(0, -330, 560, [-26, -13, 0, 13, 26], mood.light, 0.4, 0.1)}${glow(0, -10, 220, mood.light, 1)}
<ellipse cy="176" rx="190" ry="24" fill="${mood.light}" opacity=".55"/><ellipse cy="176" rx="130" ry="14" fill="#fff" opacity=".7"/>
<g fill="${ink}"><path d="M-16 -96C-60 -60 -96 -20 -140 4C-100 4 -84 -6 -66 -18C-84 20 -108 40 -128 54C-84 50 -40 20 -14 -30Z"/><circle cy="-106" r="24"/><path d="M-7 -86L7 -86L9 -70C26 -66 30 -52 26 -30L18 4C38 30 62 50 82 74C30 96 -30 96 -82 74C-62 50 -38 30 -18 4L-25 -30C-30 -52 -26 -66 -9 -70Z"/>
<path d="M20 -66C40 -78 54 -104 66 -142L76 -138C70 -96 52 -62 26 -48Z"/><path d="M-22 -64C-44 -40 -40 -16 -12 -2L-8 -10C-26 -24 -24 -38 -12 -50Z"/><path d="M-19 90L-13 176L-4 176L-4 90ZM6 90L9 176L18 176L20 90Z"/></g>
<path d="M-82 74C-30 96 30 96 82 74" stroke="${mood.accent}" stroke-width="3.5" fill="none"/><path d="M26 -30L18 4C38 30 62 50 82 74" stroke="#fff" stroke-width="2.4" fill="none" opacity=".8"/>${sparkle(74, -152, 36, '#fff')}${sparkle(14, -126, 12, mood.accent)}`;
};

const ticket: Motif = (mood) => {
  const paper = gradient([mood.light, '#ffffff', mood.accent], { x2: 1, y2: 1 });
  // The two small arcs bend inwards and cut half-round notches between x = 70 and 98. The dashed
  // line at 84 runs through their middle, so notches and line have to move together. The bars
  // stand 11 apart and are at most 7 wide, which leaves a gap of at least 4.
  return `<defs>${paper.defs}</defs>${glow(0, 0, 270, mood.light, 0.6)}<g transform="rotate(-14)"><path d="M-170 -84H70A14 14 0 0 0 98 -84H170V84H98A14 14 0 0 0 70 84H-170Z" fill="${paper.fill}"/><path d="M84 -62V62" stroke="#2c3a66" stroke-width="3" stroke-dasharray="7 8" opacity=".6"/>
<rect x="-156" y="-70" width="212" height="140" fill="none" stroke="#2c3a66" stroke-width="2" opacity=".5"/><g transform="translate(-140 -50)">${mark('#2c3a66', '#a06a24')}</g>
<g fill="#2c3a66"><text x="4" y="-14" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="27" letter-spacing="3">LIVE</text><text x="4" y="14" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="12" letter-spacing="2">ADMIT ONE</text>
${[3, 6, 2, 4, 3, 7, 2, 5].map((bar, i) => `<rect x="${-40 + i * 11}" y="28" width="${bar}" height="26"/>`).join('')}</g>${sparkle(134, 0, 26, '#2c3a66')}</g>${sparkle(-150, -112, 26, mood.accent)}${sparkle(140, 106, 18, mood.light)}`;
};

const film: Motif = (mood, seed) => {
  const view = gradient([mood.sky[1], mood.cloud, mood.accent], { x2: 0.4 });
  const { between } = chance(seed);
  // Called once for each of the three frames, and each call draws new numbers for the disc and the
  // hill, so the frames differ. At 148 wide and 166 apart they leave 18 between them.
  const window = (x: number) =>
    `<g transform="translate(${x} 0)"><rect x="-74" y="-58" width="148" height="116" rx="8" fill="${view.fill}"/><circle cx="${round(between(-34, 34))}" cy="-10" r="22" fill="${mood.light}"/><path d="M-74 58V26Q-30 ${round(between(-10, 14))} 8 30T74 14V58Z" fill="${mood.sky[0]}" opacity=".8"/></g>`;
  // The last pair begins at -248 + 17 × 29 = 245 and ends at 260, just inside the strip's edge at
  // 262.
  const holes = Array.from(
    { length: 18 },
    (_, i) =>
      `<rect x="${-248 + i * 29}" y="-86" width="15" height="15" rx="4"/><rect x="${-248 + i * 29}" y="71" width="15" height="15" rx="4"/>`,
  );
  // The round button stands outside the rotated group and so stays upright on the tilted strip.
  return `<defs>${view.defs}</defs>${glow(0, 0, 260, mood.light, 0.6)}<g transform="rotate(-11)"><rect x="-262" y="-98" width="524" height="196" fill="#0d1126"/><g fill="${mood.light}" opacity=".85">${holes.join('')}</g>${[-166, 0, 166].map(window).join('')}</g>
<circle r="46" fill="#fff" opacity=".93"/><path d="M-13 -21L24 0L-13 21Z" fill="${mood.sky[1]}"/>`;
};

const magazine: Motif = (mood) => {
  const cover = gradient([mood.cloud, mood.sky[1], mood.sky[0]], { x2: 0.7 });
  // Has the same size as the cover and turns about the same centre. The sheets are laid from the
  // widest turn, 13 degrees, to the smallest, 3, getting lighter, so only their corners and edges
  // look out from under the cover.
  const page = (turn: number, shade: string) =>
    `<rect x="-104" y="-146" width="208" height="292" rx="5" transform="rotate(${turn})" fill="${shade}"/>`;
  return `<defs>${cover.defs}</defs>${glow(0, 0, 280, mood.light, 0.6)}${page(13, '#9fb0d4')}${page(8, '#d5def0')}${page(3, '#f6f8fd')}<g transform="rotate(-4)"><rect x="-104" y="-146" width="208" height="292" rx="5" fill="${cover.fill}"/><path d="M-96 -146V146" stroke="#fff" opacity=".25" stroke-width="3"/>
<text y="-98" text-anchor="middle" font-family="Noto Serif CJK JP" font-weight="700" font-size="46" letter-spacing="4" fill="#fff">LIREL</text><circle cy="16" r="66" fill="${mood.light}" opacity=".9"/><g transform="translate(-46 -32) scale(.92)">${mark(mood.sky[1], mood.sky[0])}</g>
<path d="M-74 106H74M-74 120H30" stroke="#fff" stroke-width="4" opacity=".7"/></g>${sparkle(124, -136, 26, mood.accent)}`;
};

const shirt: Motif = (mood) => {
  const cloth = gradient(['#ffffff', mood.light, mood.cloud], { x2: 0.3 });
  // The collar and sleeve strokes repeat points of the outline, so a new cut has to be entered in
  // both places.
  return `<defs>${cloth.defs}</defs>${glow(0, 0, 290, mood.light, 0.55)}<path d="M-50 -142Q0 -104 50 -142L104 -122L172 -34L118 6L96 -22V150H-96V-22L-118 6L-172 -34L-104 -122Z" fill="${cloth.fill}"/><path d="M-50 -142Q0 -104 50 -142" fill="none" stroke="${mood.sky[1]}" stroke-width="7" opacity=".5"/>
<path d="M-96 -22L-90 -72M96 -22L90 -72" stroke="${mood.sky[1]}" stroke-width="3" opacity=".35"/><g transform="translate(-56 -62) scale(1.12)">${mark(mood.sky[1], '#b27a2c')}</g><text y="92" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="18" letter-spacing="8" fill="${mood.sky[1]}">STARLIGHT</text>`;
};

const towel: Motif = (mood) => {
  const cloth = gradient([mood.accent, mood.light, '#ffffff', mood.light, mood.accent], { x2: 1, y2: 0 });
  // Thirteen threads at heights from -54 to 54. The sign of x decides the direction, so they point
  // outwards at both ends.
  const fringe = (x: number) =>
    Array.from(
      { length: 13 },
      (_, i) => `<path d="M${x} ${i * 9 - 54}h${x < 0 ? -20 : 20}" stroke="${mood.light}" stroke-width="4"/>`,
    );
  // Each T mirrors the bend before it, which turns one curve into a wave. Upper and lower edge
  // bend the same way, so the cloth stays 124 high throughout.
  return `<defs>${cloth.defs}</defs>${glow(0, 0, 290, mood.light, 0.55)}<g transform="rotate(-13) scale(.84)">${fringe(-196).join('')}${fringe(196).join('')}
<path d="M-196 -62Q-98 -84 0 -62T196 -62V62Q98 84 0 62T-196 62Z" fill="${cloth.fill}"/><path d="M-196 -42Q-98 -64 0 -42T196 -42M-196 42Q-98 20 0 42T196 42" fill="none" stroke="${mood.sky[1]}" stroke-width="4" opacity=".55"/>
<text x="26" y="18" text-anchor="middle" font-family="Noto Serif CJK JP" font-weight="700" font-size="54" letter-spacing="16" fill="${mood.sky[1]}">LIREL</text><g transform="translate(-176 -34) scale(.66)">${mark(mood.sky[1], '#b27a2c')}</g></g>${sparkle(-140, -128, 26, mood.accent)}${sparkle(150, 118, 20, '#fff')}`;
};

const bag: Motif = (mood) => {
  const cloth = gradient(['#fdf9f0', '#efe6d3', '#d6c8ac'], { x2: 0.4 });
  // A curve with both control points 128 higher than its ends rises by three quarters of that, so
  // the handle is 96 high.
  const handle = (y: number, colour: string) =>
    `<path d="M-58 ${y}C-58 ${y - 128} 58 ${y - 128} 58 ${y}" fill="none" stroke="${colour}" stroke-width="15"/>`;
  // One handle comes before the bag and one after it. The cloth begins at -80 and hides the ends
  // of the rear handle at -72, while the front one lies on top.
  return `<defs>${cloth.defs}</defs>${glow(0, 10, 290, mood.light, 0.55)}${handle(-72, '#b9aa8b')}<path d="M-124 -80H124L140 150Q0 168 -140 150Z" fill="${cloth.fill}"/>${handle(-46, '#f6efe0')}
<path d="M-122 -60H122" stroke="#b9aa8b" stroke-width="2.5" stroke-dasharray="8 6"/><g transform="translate(-58 -44) scale(1.16)">${mark(mood.sky[1], '#b27a2c')}</g><text y="116" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="700" font-size="18" letter-spacing="8" fill="${mood.sky[1]}">STARLIGHT</text>`;
};

/** A figure of clear plastic on its foot. */
const stand: Motif = (mood) => {
  // The third number is the opacity: the plate stays see-through, most of all in the middle, and
  // shows what was painted before it.
  const plate = gradient(
    [
      ['#ffffff', 0, 0.75],
      [mood.light, 0.5, 0.35],
      ['#ffffff', 1, 0.6],
    ],
    { x2: 1, y2: 1 },
  );
  return `<defs>${plate.defs}</defs>${glow(0, 0, 290, mood.light, 0.6)}<ellipse cy="158" rx="126" ry="24" fill="${mood.light}" opacity=".5"/><ellipse cy="150" rx="126" ry="24" fill="${plate.fill}" stroke="#fff" stroke-width="3"/>
<path d="M-26 148V116C-150 96 -140 -60 -92 -112C-50 -170 50 -170 92 -112C140 -60 150 96 26 116V148Z" fill="${plate.fill}" stroke="#fff" stroke-width="4"/><circle cy="-18" r="92" fill="${mood.sky[1]}"/><g transform="translate(-76 -96) scale(1.52)">${mark('#fff', mood.accent)}</g>
<path d="M-92 -78Q-72 -124 -30 -138" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".85"/>${sparkle(112, -132, 28, mood.accent)}`;
};

const badges: Motif = (mood) => {
  const shine = gradient(['#ffffff', mood.light, mood.cloud], { x2: 1, y2: 1 });
  // The sign has to be centred on 0,0, as the group carries it to its place. The face of 72 on a
  // disc of 82 leaves a rim of 10. The gloss comes last, so it runs over the sign too.
  const badge = (x: number, y: number, colour: string, sign: string) =>
    `<g transform="translate(${x} ${y})"><circle cx="5" cy="9" r="82" fill="#0a0d20" opacity=".4"/><circle r="82" fill="${shine.fill}"/><circle r="72" fill="${colour}"/>${sign}<path d="M-52 -34A62 62 0 0 1 -8 -60" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".8"/></g>`;
  // The centres are about 176 apart and two radii make 164, so the discs leave a gap of about 12.
  return `<defs>${shine.defs}</defs>${glow(0, 0, 290, mood.light, 0.5)}${badge(0, -88, mood.sky[1], `<g transform="translate(-50 -52)">${mark('#fff', mood.accent)}</g>`)}${badge(-88, 64, mood.accent, sparkle(0, 2, 52, '#fff'))}
${badge(88, 64, mood.cloud, `<path d="M14 -42A44 44 0 1 0 42 16A36 36 0 1 1 14 -42Z" fill="#fff"/>`)}`;
};

/**
 * The flap's tip at 0,30 lies under the seal, and the lower folds stop at the flap's edges.
 */
const letter: Motif = (mood) =>
  `${glow(0, 0, 270, mood.light, 0.7)}<g transform="rotate(-7)"><rect x="-150" y="-98" width="300" height="200" rx="10" fill="#fbf7ee"/><path d="M-150 -92L0 30L150 -92" fill="#efe6d3"/><path d="M-150 -92L0 30L150 -92M-150 100L-36 2M150 100L36 2" stroke="#cdbb98" stroke-width="3" fill="none"/><circle cy="24" r="34" fill="${mood.accent}"/>${sparkle(0, 24, 25, '#fff')}</g>${sparkle(126, -126, 22, mood.accent)}`;

/**
 * With satisfies each entry is checked as a Motif while the names remain known one by one. An
 * annotation as a Record would make MotifName a mere string.
 */
export const motifs = {
  record,
  microphone,
  headphones,
  lyre,
  moon,
  planet,
  penlights,
  melody,
  figure,
  stage,
  ticket,
  film,
  magazine,
  shirt,
  towel,
  bag,
  stand,
  badges,
  letter,
} satisfies Record<string, Motif>;
export type MotifName = keyof typeof motifs;

/** What can lie along the lower edge of a picture. */
export const grounds = {
  // Gives an empty string, so it can be pasted in like the others and adds nothing.
  none: () => '',
  sea: (width: number, height: number, mood: Mood) => {
    // The grounds use fixed seeds of their own and take none from the caller.
    const { between } = chance(77);
    const water = gradient([
      [mood.sky[0], 0, 0.75],
      [mood.sky[0], 1, 0.98],
    ]);
    const top = height * 0.74;
    let out = `<defs>${water.defs}</defs><rect y="${top}" width="${width}" height="${height - top}" fill="${water.fill}"/>`;
    for (let i = 0; i < 90; i++) {
      // The power pushes the values towards 0, so the ripples crowd near the horizon: 0.5 becomes
      // about 0.35.
      const depth = between(0, 1) ** 1.5;
      const span = 20 + depth * 90;
      // Place, length and thickness grow with depth, which makes a path of light that widens
      // towards the viewer. With width 480 and depth 0.25 a ripple lies up to 100 from the middle,
      // is 42.5 long and 2 high.
      out += `<rect x="${round(width / 2 + between(-1, 1) * (40 + depth * width * 0.5) - span / 2)}" y="${round(top + 4 + depth * (height - top))}" width="${round(span)}" height="${round(1.4 + depth * 2.4)}" rx="2" fill="${mood.light}" opacity="${round(between(0.2, 0.8) * (1 - depth * 0.5))}"/>`;
    }
    return out;
  },
  city: (width: number, height: number, mood: Mood) => {
    const { between, next } = chance(21);
    let out = '';
    // The taller, farther row comes first and the lower one covers its feet. Without as const the
    // pairs would lose their fixed order of number and string.
    for (const [depth, shade] of [
      [0.3, mood.sky[1]],
      [0.22, mood.sky[0]],
    ] as const) {
      // The step is at the end of the body. A house is at least 26 wide and overlaps its neighbour
      // by at most 6, so x grows by 20 or more and the loop ends.
      for (let x = -10; x < width; ) {
        const [w, h] = [between(26, 62), height * depth * between(0.5, 1)];
        out += `<rect x="${round(x)}" y="${round(height - h)}" width="${round(w)}" height="${round(h)}" fill="${shade}"/>`;
        // One try for every 16 of height, rounded up: a house 102 high gets 7, and not each try
        // lights a window. Across, a margin of 6 is kept on both sides.
        for (let i = 0; i < h / 16; i++)
          if (next() > 0.45)
            out += `<rect x="${round(x + 6 + next() * (w - 16))}" y="${round(height - h + 10 + next() * (h - 12))}" width="4" height="6" fill="${mood.accent}" opacity="${round(between(0.4, 1))}"/>`;
        x += w + between(-6, 8);
      }
    }
    return out;
  },
  hills: (width: number, height: number, mood: Mood) => {
    // The path goes down to the lower edge and back, so the hill is filled to the bottom. A
    // negative bend turns crests into hollows, which keeps the ridges from running alike.
    const hill = (y: number, colour: string, opacity: number, bend: number) =>
      `<path d="M0 ${y}C${width * 0.25} ${y - bend} ${width * 0.45} ${y + bend * 0.6} ${width * 0.65} ${y - bend * 0.3}S${width * 0.9} ${y - bend} ${width} ${y - bend * 0.4}V${height}H0Z" fill="${colour}" opacity="${opacity}"/>`;
    // From far to near, each starting lower than the last: at height 680 at about 490, 544 and
    // 612. The opacity below 1 lets the one behind shine through.
    return (
      hill(height * 0.72, mood.sky[1], 0.8, 70) +
      hill(height * 0.8, mood.sky[0], 0.75, -50) +
      hill(height * 0.9, '#0c1024', 0.9, 40)
    );
  },
  crowd: (width: number, height: number, mood: Mood) => {
    const { between, pick } = chance(13);
    let out = '';
    for (const row of [0, 1, 2]) {
      // Each row starts at a random place, so the heads don't line up. Nearer rows stand lower,
      // with wider steps and bigger heads.
      for (let x = between(-10, 10); x < width + 20; x += between(24, 40) + row * 5) {
        const y = height * (0.8 + row * 0.07) + between(-8, 8);
        // Turn and tint are drawn even for those who hold no light. Each person thus uses up the
        // same draws, and another threshold below changes who has a light but moves nobody.
        const [turn, tint] = [between(-24, 24), pick([mood.accent, mood.light, mood.cloud])];
        if (between(0, 1) > 0.35)
          out += `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(turn)})">${glow(0, -44, 26, tint, 0.9)}<rect x="-3" y="-62" width="6" height="38" rx="3" fill="${tint}"/><path d="M-4 -28H4L7 30H-7Z" fill="#0a0d20"/></g>`;
        // The shoulders reach from x - 12 to x + 40, with the head above their middle at x + 14.
        // They come after the light and are painted over it.
        out += `<circle cx="${round(x + 14)}" cy="${round(y + 16)}" r="${13 + row * 2}" fill="#0a0d20"/><path d="M${round(x - 12)} ${round(y + 66)}q26 -66 52 0V${height}H${round(x - 12)}Z" fill="#0a0d20"/>`;
      }
    }
    return out;
  },
};
export type Ground = keyof typeof grounds;
