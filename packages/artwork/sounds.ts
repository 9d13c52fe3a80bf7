/*
 * Computes sounds sample by sample, without recordings, and packs them as mono 16-bit WAV bytes.
 * The entries of sounds and song only build lists of notes; compose makes one buffer for the whole
 * piece, sing adds each note to it, and then echo, levelling and the file header follow in that
 * order. Nothing here is random, so the same notes give the same bytes. The ffmpeg helper stands
 * apart from this path and runs the outside program for callers who need another format.
 */
import { spawnSync } from 'node:child_process';

/**
 * Samples per second. Both the synthesis and the WAV header read it, so pitch and length stay
 * right if it changes.
 */
const rate = 44100;

/** A note: when it begins, its pitch in half tones from A4, how long it rings, how loud it is. */
type Note = [at: number, pitch: number, length: number, loud?: number];
/**
 * Each name needs its own list in the harmonics table of sing.
 */
type Timbre = 'bell' | 'pad' | 'voice' | 'bass';

/**
 * Twelve half tones double the frequency: 0 gives 440, 12 gives 880 and -12 gives 220.
 */
const hertz = (pitch: number) => 440 * 2 ** (pitch / 12);

/** "ah": the vowel's resonances, by which a tone sounds like a voice. */
const vowel = (frequency: number) =>
  [
    [800, 90, 1],
    [1150, 110, 0.5],
    [2900, 160, 0.16],
    [3900, 220, 0.08],
  ].reduce((sum, [middle = 0, width = 1, loud = 0]) => sum + loud * Math.exp(-(((frequency - middle) / width / 2) ** 2)), 0.03);

/**
 * Adds to the buffer and never replaces what is there, so notes and parts may overlap.
 */
function sing(sound: Float32Array, notes: Note[], timbre: Timbre) {
  for (const [at, pitch, length, loud = 1] of notes) {
    const first = Math.floor(at * rate);
    const base = hertz(pitch);
    // Pairs of frequency multiple and strength. The bell's uneven multiples sound metallic, and
    // the pad's 1 and 1.004 drift against each other, about 1.8 times a second at 440 Hz. The
    // voice weighs 20 harmonics by their real frequency, so its resonances stay in place while the
    // pitch moves.
    const harmonics = {
      bell: [
        [1, 1],
        [2.01, 0.42],
        [3.9, 0.2],
        [6.8, 0.07],
      ],
      pad: [
        [1, 0.6],
        [1.004, 0.6],
        [2, 0.22],
        [3, 0.08],
      ],
      bass: [
        [1, 1],
        [2, 0.28],
      ],
      voice: Array.from({ length: 20 }, (_, i) => [i + 1, (vowel(base * (i + 1)) * 1.3) / (1 + i * 0.05)]),
    }[timbre];
    let phase = 0;
    // A note that runs past the end of the piece is cut there.
    for (let i = 0; i < length * rate && first + i < sound.length; i++) {
      const t = i / rate;
      // The phase is summed step by step because the voice's frequency wavers; working it out from
      // t alone would make the wave jump. The waver reaches its full 0.9 percent after half a
      // second.
      phase += (2 * Math.PI * base * (timbre === 'voice' ? 1 + 0.009 * Math.sin(t * 35) * Math.min(1, t * 2) : 1)) / rate;
      // Ramps keep notes from clicking. A bell is struck within 1/300 of a second and has faded to
      // about 1.5 percent at its end; the others rise and fall in straight lines, the pad most
      // slowly.
      const shape =
        timbre === 'bell'
          ? Math.exp((-4.2 * t) / length) * Math.min(1, t * 300)
          : Math.min(1, t / (timbre === 'pad' ? 0.5 : 0.07)) * Math.min(1, (length - t) / (timbre === 'pad' ? 0.8 : 0.16));
      let value = 0;
      for (const [multiple = 1, strength = 0] of harmonics) value += Math.sin(phase * multiple) * strength;
      sound[first + i] = (sound[first + i] ?? 0) + value * shape * loud * 0.14;
    }
  }
}

/** Mixes the parts, lets them echo in a small hall and gives a WAV file. */
export function compose(seconds: number, parts: [Timbre, Note[]][]) {
  const sound = new Float32Array(Math.ceil(seconds * rate));
  for (const [timbre, notes] of parts) sing(sound, notes, timbre);
  for (const [delay, strength] of [
    [0.031, 0.3],
    [0.173, 0.3],
    [0.347, 0.24],
  ] as const) {
    const back = Math.floor(delay * rate);
    // Runs forward on purpose: it reads samples that already hold echo, so one delay repeats and
    // weakens, 0.3 and then 0.09. The later delays also repeat the earlier ones.
    for (let i = back; i < sound.length; i++) sound[i] = (sound[i] ?? 0) + (sound[i - back] ?? 0) * strength;
  }
  // The floor of 0.01 keeps a silent piece from being divided by zero.
  const peak = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0.01);
  const wav = Buffer.alloc(44 + sound.length * 2);
  wav.write('RIFF', 0);
  // Counts the bytes after this field: 36 of header and two for each sample.
  wav.writeUInt32LE(36 + sound.length * 2, 4);
  wav.write('WAVEfmt ', 8);
  wav.writeUInt32LE(16, 16);
  wav.writeUInt16LE(1, 20);
  wav.writeUInt16LE(1, 22);
  wav.writeUInt32LE(rate, 24);
  wav.writeUInt32LE(rate * 2, 28);
  wav.writeUInt16LE(2, 32);
  wav.writeUInt16LE(16, 34);
  wav.write('data', 36);
  wav.writeUInt32LE(sound.length * 2, 40);
  sound.forEach((value, i) => {
    // Fades in over 400 samples and out over the last 0.35 seconds, so that a cut note or echo
    // does not end in a click. The loudest sample reaches at most 27000, below the 16-bit limit of
    // 32767.
    const fade = Math.min(1, i / 400, (sound.length - i) / (rate * 0.35));
    wav.writeInt16LE(Math.round((value / peak) * 27000 * fade), 44 + i * 2);
  });
  return wav;
}

/**
 * Half tones from A4, lowest first. song takes the first as its bass and picks bells by index
 * modulo 4, so a chord needs four notes.
 */
const chords = [
  [-12, -8, -5, 2],
  [-14, -10, -7, -2],
  [-17, -12, -8, -5],
  [-19, -14, -10, -5],
];

/** A slow song: four chords, a bell that walks through them, and her voice. */
export function song(seconds: number, beat = 0.75, tune = [7, 4, 2, 4, 7, 9, 7, 4, 2, 0, 2, 4, -1, 0, 2, -1]) {
  const bells: Note[] = [];
  const pads: Note[] = [];
  const bass: Note[] = [];
  const voice: Note[] = [];
  // No beat starts in the last 0.4 seconds: 16 seconds at 0.75 give 21 beats, the last at 15.
  for (let at = 0, i = 0; at < seconds - 0.4; at += beat, i++) {
    const chord = chords[Math.floor(i / 4) % chords.length] ?? [];
    if (i % 4 === 0) {
      // At 4.4 beats a pad outlasts its four-beat chord and flows into the next.
      for (const pitch of chord) pads.push([at, pitch, beat * 4.4, 0.34]);
      bass.push([at, (chord[0] ?? 0) - 12, beat * 3.6, 0.7]);
    }
    for (const half of [0, 1])
      bells.push([at + (half * beat) / 2, 12 + (chord[(i * 2 + half * 3) % 4] ?? 0) + (half ? 12 : 0), 1.4, 0.34]);
    // The voice waits for the second chord and so enters at tune[4], sung five half tones lower: 7
    // becomes 2.
    if (i >= 4) voice.push([at, (tune[i % tune.length] ?? 0) - 5, beat * 1.04, 0.62]);
  }
  return compose(seconds, [
    ['pad', pads],
    ['bass', bass],
    ['bell', bells],
    ['voice', voice],
  ]);
}

/**
 * Functions, so that nothing is computed before it is asked for.
 */
export const sounds = {
  melody: () => song(16),
  night: () =>
    compose(16, [
      ['pad', chords.flatMap((chord, i) => chord.map((pitch): Note => [i * 4, pitch, 4.6, 0.5]))],
      [
        'bell',
        Array.from(
          { length: 22 },
          (_, i): Note => [i * 0.7 + (i % 3) * 0.11, [19, 12, 16, 24, 7, 14][(i * 5) % 6] ?? 12, 2.4, 0.3],
        ),
      ],
    ]),
  voice: () =>
    compose(3.4, [
      [
        'voice',
        [
          [0.05, -2, 0.42],
          [0.48, 2, 0.42],
          [0.92, 5, 0.5],
          [1.45, 10, 1.5],
        ],
      ],
      [
        'bell',
        [
          [1.45, 22, 1.8, 0.4],
          [1.6, 26, 1.7, 0.3],
          [1.75, 29, 1.6, 0.3],
        ],
      ],
    ]),
  /** For the draw: a star falls, lands and opens. */
  draw: (special: boolean) =>
    compose(3, [
      [
        'bell',
        [
          ...Array.from({ length: 12 }, (_, i): Note => [i * 0.08, 34 - i * 2, 0.6, 0.25]),
          ...(special ? [0, 4, 7, 12, 16, 19, 24, 28] : [0, 4, 7, 12]).map(
            (pitch, i): Note => [1 + i * 0.09, pitch + 7, 1.8, 0.5],
          ),
        ],
      ],
      ['pad', (special ? [-5, -1, 2, 7, 11] : [-5, 2, 7]).map((pitch): Note => [0.95, pitch, 2, 0.6])],
      ['bass', [[1, -29, 1.2, 1]]],
    ]),
};

/** Runs ffmpeg with the given input and returns what it writes, or throws its complaint. */
export function ffmpeg(args: string[], input?: Buffer) {
  // The large maxBuffer is needed because sound and pictures come back through stdout. If the
  // program cannot be started, status is null, so that throws as well.
  const { stdout, stderr, status } = spawnSync('ffmpeg', ['-v', 'error', '-y', ...args], { input, maxBuffer: 1e9 });
  if (status !== 0) throw new Error(`ffmpeg ${args.join(' ')}\n${stderr}`);
  return stdout;
}
