/*
 * Draws short animations in a browser page, lets ffmpeg turn the frames into clips, films and
 * animated PNGs, and encodes a few sounds. The centre is record: it sends a painter to the page as
 * source text, with its SVG layers, steps through the time frame by frame and returns the images
 * in one buffer. Callers choose painter, layers and sound, encode that buffer and store the result
 * with keep. Frame rate and image format must agree between recording and encoding. Since
 * damagedClip reads a clip that drawClips stores, drawClips has to run first.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { Page } from '@playwright/test';
import { root } from '../../scripts/buildInput.ts';
import { reverse } from './cards.ts';
import { grounds } from './motifs.ts';
import { files } from './scenes.ts';
import { looks, portrait } from './singer.ts';
import { backdrop, type MoodName, moods } from './sky.ts';
import { ffmpeg, song, sounds } from './sounds.ts';
import { inStudio, keep, wrap } from './studio.ts';

/**
 * Layers by name, already turned into canvases so that no frame has to decode an SVG again.
 * Painters cast what they look up, so a layer missing here makes drawImage throw inside the page.
 */
type Pictures = Record<string, HTMLCanvasElement>;
/**
 * These values are serialised on their way into the page. Painters take them as a loose union and
 * wrap colours and titles in String().
 */
type Options = Record<string, string | number | boolean>;
/** Paints the moment `time` of a film. Runs in the browser, so it uses nothing from outside. */
type Painter = (paint: CanvasRenderingContext2D, pictures: Pictures, time: number, options: Options) => void;

/**
 * Width and height are canvas pixels. Each painter repeats its own size as constants, because it
 * can't see this object, so a change of size has to be made in both places.
 */
interface Film {
  width: number;
  height: number;
  /**
   * Multiplied by fps this gives the number of frames: 3 seconds at 30 make 90, with times from 0
   * to 89/30. The painter never sees the full 3.
   */
  seconds: number;
  fps: number;
  /**
   * SVG text by layer name; the painter finds the drawn canvas under the same name.
   */
  layers: Record<string, string>;
  painter: Painter;
  options?: Options;
  /**
   * Chooses PNG frames instead of JPEG. The ffmpeg call that reads the frames must name the
   * matching input codec, png or mjpeg.
   */
  lossless?: boolean;
}

/**
 * Runs in three steps that depend on each other: the painter and then the drawn layers are left as
 * globals in the page, and batches of frames are rendered from them. The result is plain image
 * files, one after another in order of time.
 */
async function record(page: Page, { width, height, seconds, fps, layers, painter, options = {}, lossless = false }: Film) {
  // Navigation replaces the document and its globals, so this comes before anything is set up in
  // the page.
  await page.goto('about:blank');
  // The compiler wraps named functions in a helper that the page doesn't have.
  await page.evaluate('globalThis.__name = (it) => it');
  // Only the source text travels, not the surrounding scope. Whatever differs between two films
  // with the same painter goes through the options.
  await page.evaluate(`globalThis.painter = ${painter.toString()}`);
  await page.evaluate(async (drawings) => {
    const pictures: Record<string, HTMLCanvasElement> = {};
    for (const [name, svg] of Object.entries(drawings)) {
      const image = new Image();
      // Escaping matters here: a bare # from an SVG colour would cut the data URL short.
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      // Until the image is decoded it has no reliable size and nothing to draw.
      await image.decode();
      const canvas = document.createElement('canvas');
      // The canvas takes the size of the SVG, not of the film, so a layer can hold more detail
      // than one frame shows. The singer is 600 wide in a film of 360.
      canvas.width = image.width;
      canvas.height = image.height;
      canvas.getContext('2d')?.drawImage(image, 0, 0);
      pictures[name] = canvas;
    }
    // Canvases can't be passed back through evaluate, so they stay in the page for the batches
    // below.
    Object.assign(globalThis, { pictures });
  }, layers);
  const frames: Buffer[] = [];
  const total = Math.round(seconds * fps);
  // Twelve frames at a time keep each answer from the page moderate. For 90 frames that makes
  // seven full batches and one of 6, which the Math.min below cuts to size.
  for (let from = 0; from < total; from += 12) {
    const part = await page.evaluate(
      (job) => {
        const world = globalThis as unknown as { painter: (...args: unknown[]) => void; pictures: unknown };
        const canvas = document.createElement('canvas');
        canvas.width = job.width;
        canvas.height = job.height;
        // Each frame is read back by toDataURL, and this hint lets the browser keep the canvas
        // where reading is cheap.
        const paint = canvas.getContext('2d', { willReadFrequently: true });
        return Array.from({ length: Math.min(12, job.total - job.from) }, (_, i) => {
          // Clears the pixels and also alpha, blending and transforms, so that nothing a painter
          // leaves set leaks into the next frame.
          paint?.reset();
          // The time comes from the frame number and not from a clock: frame 45 at 30 fps is 1.5
          // seconds, however long the drawing takes.
          world.painter(paint, world.pictures, (job.from + i) / job.fps, job.options);
          // Keeps the base64 part after the comma of the data URL. The quality counts for JPEG
          // only; PNG ignores it.
          return canvas.toDataURL(job.lossless ? 'image/png' : 'image/jpeg', 0.96).split(',')[1] ?? '';
        });
      },
      { width, height, total, from, fps, options, lossless },
    );
    frames.push(...part.map((frame) => Buffer.from(frame, 'base64')));
  }
  return Buffer.concat(frames);
}

/** A star falls from the sky, lands, and one card or ten come out of its light. */
const fallingStar: Painter = (paint, pictures, time, { special, ten, colour, second, label }) => {
  const [w, h] = [360, 640];
  // The landing point, 180 by 294.4. Star, rays, ring, cards and sparks all share it.
  const [x, y] = [w / 2, h * 0.46];
  // A smooth step from 0 to 1, held at both ends outside the range. With from 0.95 and to 1.25,
  // time 1.1 gives t = 0.5 and the result 0.5.
  const ease = (from: number, to: number) => {
    const t = Math.min(1, Math.max(0, (time - from) / (to - from)));
    return t * t * (3 - 2 * t);
  };
  // A glow that adds to what lies beneath. The early return matters, as a negative radius makes
  // createRadialGradient throw; blending and alpha are set back for the caller.
  const light = (lx: number, ly: number, radius: number, tint: string, strength: number) => {
    if (radius <= 0 || strength <= 0) return;
    const ray = paint.createRadialGradient(lx, ly, 0, lx, ly, radius);
    ray.addColorStop(0, '#fff');
    ray.addColorStop(0.25, tint);
    ray.addColorStop(1, 'transparent');
    paint.globalAlpha = Math.min(1, strength);
    paint.globalCompositeOperation = 'lighter';
    paint.fillStyle = ray;
    paint.fillRect(lx - radius, ly - radius, radius * 2, radius * 2);
    paint.globalCompositeOperation = 'source-over';
    paint.globalAlpha = 1;
  };
  // A star with four points: eight corners alternate between the full size and 0.16 of it.
  const twinkle = (sx: number, sy: number, size: number, tint: string) => {
    paint.fillStyle = tint;
    paint.beginPath();
    for (let i = 0; i < 4; i++) {
      const turn = (i * Math.PI) / 2;
      paint.lineTo(sx + Math.cos(turn) * size, sy + Math.sin(turn) * size);
      paint.lineTo(sx + Math.cos(turn + Math.PI / 4) * size * 0.16, sy + Math.sin(turn + Math.PI / 4) * size * 0.16);
    }
    paint.fill();
  };
  paint.imageSmoothingQuality = 'high';
  // Grows from 1.06 to about 1.15 within the film. It stays above 1, so the sky always covers the
  // edges.
  const zoom = 1.06 + time * 0.03;
  paint.drawImage(pictures.sky as HTMLCanvasElement, x - (w * zoom) / 2, h / 2 - (h * zoom) / 2, w * zoom, h * zoom);

  const landed = ease(0.95, 1.25);
  if (time > 0.95) {
    // Rays behind the cards turn slowly; a special draw has them in all colours.
    paint.save();
    paint.translate(x, y);
    paint.rotate(time * 0.5);
    paint.globalCompositeOperation = 'lighter';
    for (let i = 0; i < 18; i++) {
      // The turns add up: 18 steps of 20 degrees close the circle. At 620 long, the rays reach
      // past the farthest corner, which is about 390 away.
      paint.rotate(Math.PI / 9);
      paint.fillStyle = special ? `hsl(${i * 40 + time * 160} 90% 68%)` : String(i % 2 ? colour : second);
      paint.globalAlpha = 0.3 * landed;
      paint.beginPath();
      paint.moveTo(0, 0);
      paint.lineTo(-34, -620);
      paint.lineTo(34, -620);
      paint.fill();
    }
    paint.restore();
    paint.globalAlpha = 1;
    light(x, y, 90 + 240 * landed, String(colour), 0.8);
    // The ring widens from radius 20 to 440 while it fades and thins from 15 pixels to 1.
    const ring = ease(0.95, 1.7);
    paint.strokeStyle = '#fff';
    paint.globalAlpha = 1 - ring;
    paint.lineWidth = 14 * (1 - ring) + 1;
    paint.beginPath();
    paint.arc(x, y, 20 + ring * 420, 0, Math.PI * 2);
    paint.stroke();
    paint.globalAlpha = 1;
  }
  if (time < 1.05) {
    // The path meets the landing point exactly at time 1, where fall is 1: 388.8 - 208.8 = 180.
    // The last frames before 1.05 run slightly past it, under the brightest part of the flash.
    const fall = Math.max(0, time) ** 1.25;
    const [sx, sy] = [w * 1.08 - w * 0.58 * fall, -40 + (y + 40) * fall];
    const tail = paint.createLinearGradient(sx, sy, sx + 150, sy - 210);
    tail.addColorStop(0, '#fff');
    tail.addColorStop(0.2, String(colour));
    tail.addColorStop(1, 'transparent');
    paint.strokeStyle = tail;
    paint.lineWidth = 7;
    paint.lineCap = 'round';
    paint.beginPath();
    paint.moveTo(sx, sy);
    paint.lineTo(sx + 150, sy - 210);
    paint.stroke();
    light(sx, sy, 70, String(colour), 1);
    twinkle(sx, sy, 26, '#fff');
  } else {
    const card = pictures.card as HTMLCanvasElement;
    const count = ten ? 10 : 1;
    // One value drives the whole unfolding: distance from the centre, size from 30 to 100 per
    // cent, and the end of the spinning.
    const open = ease(1.05, 1.9);
    for (let i = 0; i < count; i++) {
      const turn = (i / count) * Math.PI * 2 + time * 0.9;
      const away = ten ? 142 * open : 0;
      const size = (ten ? 64 : 170) * (0.3 + 0.7 * open);
      // A horizontal scale that imitates a turning card. A single card runs through three half
      // turns, from cos(3π) = -1 to 1. Ten cards wobble out of step, and the weight of open brings
      // them all to 1.
      const flip = ten ? Math.cos(Math.max(0, 1.9 - time) * 7 + i) * (1 - open) + open : Math.cos((1 - open) * Math.PI * 3);
      paint.save();
      paint.translate(x + Math.cos(turn) * away * 0.86, y + Math.sin(turn) * away * 1.3 + Math.sin(time * 4 + i) * 3);
      paint.rotate(ten ? Math.sin(turn) * 0.12 : Math.sin(time * 3) * 0.04);
      // Without the absolute value, half of each turn would show the lettering mirrored. The 0.02
      // leaves a thin edge when the card stands sideways.
      paint.scale(Math.abs(flip) + 0.02, 1);
      // The height is 1.6 times the width, the proportion of the 600 by 960 drawing from cardBack.
      paint.drawImage(card, -size / 2, -size * 0.8, size, size * 1.6);
      paint.restore();
    }
  }
  if (special && time > 1.7) {
    // She looks out of the light: something rare is coming.
    const shown = ease(1.7, 2.15);
    paint.globalAlpha = shown;
    const size = w * (1.1 + 0.08 * time);
    const singer = pictures.singer as HTMLCanvasElement;
    paint.drawImage(singer, x - size / 2, h * 0.2 + (1 - shown) * 46, size, (size * singer.height) / singer.width);
    paint.globalAlpha = 1;
  }
  for (let i = 0; i < 26; i++) {
    // Sparks start in five groups, from 1.0 to 1.24 seconds. Before its start a spark has a
    // negative age and is skipped.
    const born = time - 1 - (i % 5) * 0.06;
    if (born < 0) continue;
    // Steps of 2.4 radians, about 137.5 degrees, scatter the sparks around the circle without
    // visible spokes.
    const turn = i * 2.4;
    const far = (60 + (i % 7) * 34) * (1 - Math.exp(-born * 2.2));
    paint.globalAlpha = Math.max(0, 1 - born / 2);
    twinkle(
      x + Math.cos(turn) * far,
      y + Math.sin(turn) * far * 1.4 + born * born * 26,
      4 + (i % 4) * 3,
      special ? `hsl(${i * 37} 95% 78%)` : '#fff',
    );
  }
  paint.globalAlpha = 1;
  if (label) {
    paint.font = '700 40px "Noto Serif CJK JP", serif';
    paint.textAlign = 'center';
    paint.lineWidth = 8;
    paint.strokeStyle = '#0b1030';
    paint.strokeText(String(label), x, 84);
    paint.fillStyle = String(second);
    paint.fillText(String(label), x, 84);
  }
  // The first flash peaks at 1.02 and is still strong at 1.05, where the star gives way to the
  // cards, so the switch isn't noticed. The second rises from 2.45 and leaves the picture white at
  // 2.72, before the dark below sets in. The last frame, at about 2.97, is fully dark.
  const flash = Math.max(0, 1 - Math.abs(time - 1.02) / 0.13) * 0.8 + ease(2.45, 2.72);
  paint.fillStyle = `rgba(255,255,255,${Math.min(1, flash)})`;
  paint.fillRect(0, 0, w, h);
  // Ends in the dark of the page that follows.
  paint.fillStyle = `rgba(18,18,18,${ease(2.74, 2.95)})`;
  paint.fillRect(0, 0, w, h);
};

/** Twelve seconds on stage: swinging lights, a waving crowd, and the singer in the middle. */
const concert: Painter = (paint, pictures, time, { colour, title, curtain }) => {
  const [w, h] = [320, 568];
  // Never below 1.08, which leaves at least 12.8 pixels to spare on each side; the sideways drift
  // of 8 can't uncover an edge.
  const zoom = 1.12 + Math.sin(time * 0.25) * 0.04;
  paint.drawImage(
    pictures.sky as HTMLCanvasElement,
    (w - w * zoom) / 2 + Math.sin(time * 0.3) * 8,
    (h - h * zoom) / 2,
    w * zoom,
    h * zoom,
  );
  paint.globalCompositeOperation = 'lighter';
  for (let i = 0; i < 5; i++) {
    // The offset of 1.3 per lamp keeps the five beams from swinging in step.
    const lean = Math.sin(time * 1.05 + i * 1.3) * 0.42;
    const from = w * (0.1 + i * 0.2);
    const beam = paint.createLinearGradient(from, 0, from + Math.sin(lean) * h, h);
    beam.addColorStop(0, String(colour));
    beam.addColorStop(1, 'transparent');
    paint.globalAlpha = 0.3;
    paint.fillStyle = beam;
    paint.beginPath();
    paint.moveTo(from - 2, -6);
    paint.lineTo(from + 2, -6);
    paint.lineTo(from + Math.sin(lean) * h + 54, h);
    paint.lineTo(from + Math.sin(lean) * h - 54, h);
    paint.fill();
  }
  paint.globalCompositeOperation = 'source-over';
  paint.globalAlpha = 1;
  const singer = pictures.singer as HTMLCanvasElement;
  paint.save();
  // The absolute sine makes hops instead of a smooth wave, four for each sway from side to side.
  // The crowd uses the same 2.1 and sinks while the singer rises.
  paint.translate(w / 2 + Math.sin(time * 1.05) * 7, h * 0.66 + Math.abs(Math.sin(time * 2.1)) * -6);
  paint.rotate(Math.sin(time * 1.05) * 0.035);
  paint.drawImage(singer, -w * 0.56, -h * 0.48, w * 1.12, (w * 1.12 * singer.height) / singer.width);
  paint.restore();
  const crowd = pictures.crowd as HTMLCanvasElement;
  // Drawn 16 pixels wider than the film and shifted by 8, so that a swing of 5 either way leaves
  // no gap.
  paint.drawImage(crowd, Math.sin(time * 2.1) * 5 - 8, Math.abs(Math.sin(time * 2.1)) * 8 + 4, w + 16, h);
  for (let i = 0; i < 18; i++) {
    // The remainder sends a spark back to the bottom once it reaches the top. Its alpha is a half
    // sine over the same value, 0 at both ends, so the jump can't be seen.
    const rise = (time * (0.05 + (i % 5) * 0.012) + i * 0.137) % 1;
    const [sx, sy, size] = [((i * 67) % w) + Math.sin(time + i) * 8, h * (1 - rise), 2 + (i % 3) * 2];
    paint.globalAlpha = Math.sin(rise * Math.PI);
    paint.fillStyle = '#fff';
    paint.beginPath();
    for (let k = 0; k < 8; k++)
      paint.lineTo(
        sx + Math.cos((k * Math.PI) / 4) * size * (k % 2 ? 0.3 : 1.4),
        sy + Math.sin((k * Math.PI) / 4) * size * (k % 2 ? 0.3 : 1.4),
      );
    paint.fill();
  }
  if (curtain) {
    // Closed until 0.8 seconds and fully open at 2.8. The square makes it start slowly: halfway
    // through, only a quarter is open.
    const open = Math.min(1, Math.max(0, (time - 0.8) / 2)) ** 2;
    paint.globalAlpha = 1;
    for (const side of [-1, 1]) {
      for (let i = 0; i < 6; i++) {
        // Six folds of a twelfth each cover half the stage. Open, they keep 6 per cent of their
        // width and remain as a narrow strip at the side.
        const fold = (w / 12) * (1 - open * 0.94);
        paint.fillStyle = i % 2 ? '#5b1f3f' : '#7a2c54';
        const edge = side < 0 ? i * fold : w - (i + 1) * fold;
        // One extra pixel overlaps the neighbouring fold and hides the seam.
        paint.fillRect(edge, 0, fold + 1, h);
      }
    }
  }
  // The smallest value wins: the title fades in from 0.3 to 0.8 seconds and out from about 2.98 to
  // 3.6. It is painted after the curtain, so it stays readable in front of it.
  paint.globalAlpha = Math.max(0, Math.min(1, (time - 0.3) * 2, (3.6 - time) * 1.6));
  paint.font = '700 25px "Noto Serif CJK JP", serif';
  paint.textAlign = 'center';
  paint.lineWidth = 6;
  paint.strokeStyle = '#0b1030';
  paint.strokeText(String(title), w / 2, 92);
  paint.fillStyle = '#fff';
  paint.fillText(String(title), w / 2, 92);
  // Darkens from 11.2 to 11.9 seconds, so the last frame of a film of 12 seconds, at 11.95, is
  // plain dark.
  paint.globalAlpha = Math.min(1, Math.max(0, (time - 11.2) / 0.7));
  paint.fillStyle = '#0b0e1c';
  paint.fillRect(0, 0, w, h);
};

/** Few colours and much darkness, so that it stays small as an animated PNG. */
const fireworks: Painter = (paint, _, time, { endless }) => {
  const [w, h] = [346, 614];
  paint.fillStyle = '#10162b';
  paint.fillRect(0, 0, w, h);
  const twinkle = (x: number, y: number, size: number, tint: string) => {
    paint.fillStyle = tint;
    paint.beginPath();
    for (let k = 0; k < 8; k++)
      paint.lineTo(
        x + Math.cos((k * Math.PI) / 4) * size * (k % 2 ? 0.2 : 1),
        y + Math.sin((k * Math.PI) / 4) * size * (k % 2 ? 0.2 : 1),
      );
    paint.fill();
  };
  // Positions and sizes follow from i alone, so these stars stand still from frame to frame.
  for (let i = 0; i < 46; i++) twinkle((i * 97) % w, (i * 61) % (h * 0.9), 1.5 + (i % 3), '#54688f');
  // Both branches call this last, so that the hills cover whatever was drawn low in the sky.
  const ground = () => {
    for (const [shade, top, wave] of [
      ['#1b2547', 0.84, 26],
      ['#0b0f20', 0.91, -18],
    ] as const) {
      paint.fillStyle = shade;
      paint.beginPath();
      paint.moveTo(0, h);
      paint.lineTo(0, h * top);
      paint.bezierCurveTo(w * 0.3, h * top - wave * 2, w * 0.6, h * top + wave, w, h * top - wave);
      paint.lineTo(w, h);
      paint.fill();
    }
  };
  if (endless) {
    for (let i = 0; i < 12; i++) {
      // In two seconds the ring turns by 2/24 of a circle, one place out of twelve, so the
      // positions at the end are those of the start.
      const turn = (i / 12 + time / 24) * Math.PI * 2;
      twinkle(
        w / 2 + Math.cos(turn) * 112,
        h / 2 + Math.sin(turn) * 112,
        8 + ((i * 5) % 12),
        ['#e0b36a', '#a9c8ff', '#7fc4b8'][i % 3] ?? '#fff',
      );
    }
    for (let i = 0; i < 24; i++) {
      const turn = (i / 24 - time / 48) * Math.PI * 2;
      twinkle(w / 2 + Math.cos(turn) * 158, h / 2 + Math.sin(turn) * 158, 3 + (i % 3) * 2, '#8f7ff0');
    }
    // The sine has a period of two seconds, the length of the film, so the pulse joins up when the
    // picture repeats.
    twinkle(w / 2, h / 2, 64 + Math.sin(time * Math.PI) * 12, '#e0b36a');
    twinkle(w / 2, h / 2, 34 + Math.sin(time * Math.PI) * 6, '#fff');
    ground();
    return;
  }
  // Each shot gives its place as shares of width and height, its start in seconds and its colour.
  // A rocket climbs for 0.25 seconds and bursts for 0.8.
  const shots = [
    [0.5, 0.36, 0, '#e0b36a'],
    [0.26, 0.26, 0.45, '#a9c8ff'],
    [0.76, 0.24, 0.75, '#f09ab8'],
    [0.5, 0.46, 1.05, '#ffe9b8'],
  ] as const;
  for (const [px, py, start, tint] of shots) {
    const age = time - start;
    if (age < 0) continue;
    const [x, y] = [w * px, h * py];
    if (age < 0.25) {
      twinkle(x, h - (h - y) * (age / 0.25), 10, '#fff');
      continue;
    }
    const burst = Math.min(1, (age - 0.25) / 0.8);
    // Fast at first, then slowing: at half the burst, 1 - 0.5³ = 0.875 of the reach is already
    // covered.
    const grown = 1 - (1 - burst) ** 3;
    paint.lineCap = 'round';
    for (let i = 0; i < 44; i++) {
      const reach = [132, 96, 62][i % 3] ?? 62;
      const turn = (i / 44) * Math.PI * 2;
      // The inner end of the streak trails the tip and catches up as the burst ages. At half the
      // burst it stands at 0.635 of the reach against 0.875 for the tip.
      const from = Math.max(0, grown - 0.42 * (1 - burst) - 0.03) * reach;
      const fall = burst * burst * 26;
      const [ex, ey] = [x + Math.cos(turn) * grown * reach, y + Math.sin(turn) * grown * reach + fall];
      paint.strokeStyle = i % 3 === 1 ? '#ffffff' : tint;
      paint.lineWidth = 3.4 * (1 - burst) + 0.6;
      paint.beginPath();
      paint.moveTo(x + Math.cos(turn) * from, y + Math.sin(turn) * from + fall * 0.6);
      paint.lineTo(ex, ey);
      paint.stroke();
      if (i % 2) twinkle(ex, ey, 13 * (1 - burst) + 2, tint);
    }
    if (burst < 0.3) twinkle(x, y, 70 * (1 - burst), '#fff');
  }
  ground();
};

const night = (width: number, height: number, mood: MoodName, seed: number) =>
  wrap(backdrop(width, height, moods[mood], seed, { lights: 110 }), width, height);
const singer = (look: keyof typeof looks, seed: number) =>
  wrap(`<g transform="translate(300 240) scale(1.45)">${portrait(looks[look], seed)}</g>`, 600, 900);
const cardBack = (rarity: 'common' | 'superrare') =>
  wrap(reverse({ name: '', title: 'LIREL', series: 'STARLIGHT', rarity, mood: 'violet', seed: 1 }), 600, 960);

interface Draw {
  name: string;
  ten: boolean;
  special: boolean;
  mood: MoodName;
  colour: string;
  second: string;
  label?: string;
}

/**
 * The name becomes the file name, while ten and special decide what is painted. The labelled draws
 * keep special false even where the name ends in special; they differ by colour and label.
 */
const draws: Draw[] = [
  { name: 'starlight-single-normal', ten: false, special: false, mood: 'midnight', colour: '#7fa8ff', second: '#cfe0ff' },
  { name: 'starlight-single-special', ten: false, special: true, mood: 'violet', colour: '#ffb8e0', second: '#ffe9b8' },
  { name: 'starlight-bulk-normal', ten: true, special: false, mood: 'sea', colour: '#7fd0ff', second: '#e2f5ff' },
  { name: 'starlight-bulk-special', ten: true, special: true, mood: 'rose', colour: '#ffd08a', second: '#fff0c4' },
  {
    name: 'colours-single-normal',
    ten: false,
    special: false,
    mood: 'sea',
    colour: '#5aa0ff',
    second: '#cfe6ff',
    label: '第一幕 青',
  },
  {
    name: 'colours-single-special',
    ten: false,
    special: false,
    mood: 'gold',
    colour: '#ffb84d',
    second: '#ffe9b8',
    label: '第二幕 金',
  },
  {
    name: 'colours-bulk-normal',
    ten: true,
    special: false,
    mood: 'aurora',
    colour: '#4de0b0',
    second: '#dcfff3',
    label: '第三幕 緑',
  },
  {
    name: 'colours-bulk-special',
    ten: true,
    special: false,
    mood: 'rose',
    colour: '#ff6f9f',
    second: '#ffe0ea',
    label: '第四幕 紅',
  },
];

/**
 * The work must be synchronous and return what it has read, not a path or a promise: the folder is
 * gone as soon as it returns or throws.
 */
const inFolder = <Result>(work: (folder: string) => Result) => {
  const folder = mkdtempSync(join(tmpdir(), 'artwork-'));
  try {
    return work(folder);
  } finally {
    rmSync(folder, { recursive: true });
  }
};

/**
 * The pixel format yuv420p needs an even width and height, which both film sizes have. The
 * faststart flag puts the index first, so playback can begin before the whole file has arrived.
 */
const h264 = ['-c:v', 'libx264', '-profile:v', 'main', '-preset', 'veryslow', '-pix_fmt', 'yuv420p', '-movflags', '+faststart'];

/** Joins frames and sound into one file. */
function joinFilm(frames: Buffer, fps: number, sound: Buffer, encoding: string[]) {
  return inFolder((folder) => {
    // The frames already occupy standard input, so the sound goes through a file. The film does
    // too, because the MP4 index is completed after the streams.
    const [wav, out] = [join(folder, 'sound.wav'), join(folder, 'film.mp4')];
    writeFileSync(wav, sound);
    ffmpeg(
      [
        '-f',
        'image2pipe',
        '-c:v',
        'mjpeg',
        '-r',
        String(fps),
        '-i',
        '-',
        '-i',
        wav,
        '-vf',
        'scale=out_range=tv:out_color_matrix=bt709',
        ...encoding,
        '-c:a',
        'aac',
        '-b:a',
        '56k',
        '-ac',
        '1',
        '-shortest',
        out,
      ],
      frames,
    );
    return readFileSync(out);
  });
}

/**
 * The argument is matched as part of a name: bulk, for example, redraws four of the eight clips.
 */
export async function drawClips(only = '') {
  await inStudio(
    draws.filter(({ name }) => name.includes(only)),
    async (page, { name, mood, ...options }) => {
      const layers = {
        sky: night(360, 640, mood, 7),
        card: cardBack(options.special ? 'superrare' : 'common'),
        singer: singer(options.ten ? 'rose' : 'star', 3),
      };
      const frames = await record(page, {
        width: 360,
        height: 640,
        seconds: 3,
        fps: 30,
        layers,
        painter: fallingStar,
        options: { ...options },
      });
      await keep(
        `${files}/animations/${name}.mp4`,
        joinFilm(frames, 30, sounds.draw(options.special), [...h264, '-crf', '28', '-maxrate', '900k', '-bufsize', '900k']),
      );
    },
    3,
  );
}

export async function animatedPictures() {
  await inStudio(
    [
      { name: 'fireworks', endless: false, plays: 1 },
      { name: 'endless', endless: true, plays: 0 },
    ],
    async (page, { name, endless, plays }) => {
      // Lossless, because JPEG noise would blur the flat colours that the small palette relies on.
      const frames = await record(page, {
        width: 346,
        height: 614,
        seconds: 2,
        fps: 15,
        layers: {},
        painter: fireworks,
        options: { endless },
        lossless: true,
      });
      // One copy of the stream yields a palette of 48 colours, the other is mapped onto it.
      // Without dithering, areas stay flat and compress well.
      const palette = 'split[a][b];[a]palettegen=max_colors=48:reserve_transparent=0[p];[b][p]paletteuse=dither=none';
      // Written to a file, because the number of frames is filled in at the end.
      const picture = inFolder((folder) => {
        ffmpeg(
          [
            '-f',
            'image2pipe',
            '-c:v',
            'png',
            '-r',
            '15',
            '-i',
            '-',
            '-vf',
            palette,
            '-f',
            'apng',
            '-plays',
            String(plays),
            '-pred',
            'none',
            join(folder, 'all.png'),
          ],
          frames,
        );
        return readFileSync(join(folder, 'all.png'));
      });
      await keep(`${files}/animations/${name}.png`, picture);
    },
  );
}

/** Id and key of each protected file; the licence service hands the key to its owners. */
export const keys = {
  film: { keyId: '6c6972656c2d66696c6d2d3030303031', key: '3f1c9a52e07b4d68a1f5c2309be47d16' },
  song: { keyId: '6c6972656c2d736f6e672d3030303031', key: '9d24b7c1f6803e5aa47c1b92d05fe863' },
};

/** Encrypts the streams of a film or song. The packer is large: it comes for this one run only. */
async function encrypt(
  name: string,
  source: Buffer,
  streams: ('video' | 'audio')[],
  { keyId, key }: { keyId: string; key: string },
) {
  const made = inFolder((folder) => {
    writeFileSync(join(folder, 'in.mp4'), source);
    // One output per stream, as in film-encrypted-video.mp4. The relative names work because the
    // packager runs inside the folder.
    const parts = streams.map((stream) => `in=in.mp4,stream=${stream},output=${name}-${stream}.mp4`);
    const secret = [
      '--enable_raw_key_encryption',
      '--keys',
      `label=:key_id=${keyId}:key=${key}`,
      '--protection_scheme',
      'cenc',
      '--clear_lead',
      '0',
    ];
    const run = (program: string, args: string[]) => spawnSync(program, args, { cwd: folder, encoding: 'utf8' });
    run('npm', ['install', '--no-save', '--prefix', folder, 'shaka-packager@3.4.2']);
    const { status, stderr, stdout } = run('node', [
      'node_modules/shaka-packager/index.js',
      ...parts,
      ...secret,
      '--mpd_output',
      `${name}.mpd`,
    ]);
    // Also catches a program that couldn't start, as its status is null and not 0.
    if (status !== 0) throw new Error(stderr + stdout);
    return [`${name}.mpd`, ...streams.map((stream) => `${name}-${stream}.mp4`)].map(
      (file) => [file, readFileSync(join(folder, file))] as const,
    );
  });
  // Storing is asynchronous, so it waits until the bytes have left the temporary folder.
  for (const [file, bytes] of made) await keep(`${files}/media/${file}`, bytes);
}

const stageFilm = (page: Page, mood: MoodName, look: keyof typeof looks, title: string, curtain: boolean) =>
  record(page, {
    width: 320,
    height: 568,
    seconds: 12,
    fps: 20,
    painter: concert,
    layers: {
      sky: night(320, 568, mood, 9),
      singer: singer(look, 5),
      crowd: wrap(grounds.crowd(320, 568, moods[mood]), 320, 568),
    },
    options: { colour: moods[mood].light, title, curtain },
  });

export async function films() {
  // The plain film is H.264 without a curtain; the other is VP9 with one, and goes through encrypt
  // instead of keep.
  await inStudio(['plain', 'encrypted'], async (page, kind) => {
    if (kind === 'plain') {
      const frames = await stageFilm(page, 'sea', 'sea', 'リハーサルの光', false);
      await keep(
        `${files}/media/film.mp4`,
        joinFilm(frames, 20, song(12), [...h264, '-crf', '30', '-maxrate', '150k', '-bufsize', '300k']),
      );
    } else {
      const frames = await stageFilm(page, 'rose', 'rose', '舞台袖の十二秒', true);
      const source = joinFilm(frames, 20, song(12, 0.6), [
        '-c:v',
        'libvpx-vp9',
        '-pix_fmt',
        'yuv420p',
        '-b:v',
        '120k',
        '-g',
        '60',
        '-row-mt',
        '1',
        '-cpu-used',
        '1',
      ]);
      await encrypt('film-encrypted', source, ['video', 'audio'], keys.film);
    }
  });
}

export async function audio() {
  const mp3 = (sound: Buffer) => ffmpeg(['-f', 'wav', '-i', '-', '-c:a', 'libmp3lame', '-b:a', '80k', '-f', 'mp3', '-'], sound);
  for (const name of ['melody', 'night', 'voice'] as const) await keep(`${files}/media/${name}.mp3`, mp3(sounds[name]()));
  // The MP3s above are piped straight out, but this MP4 is written to a file, since its index
  // needs output that can be rewound.
  const source = inFolder((folder) => {
    ffmpeg(
      ['-f', 'wav', '-i', '-', '-c:a', 'aac', '-b:a', '80k', join(folder, 'song.mp4')],
      song(14, 0.9, [0, 4, 7, 9, 7, 4, 2, 0]),
    );
    return readFileSync(join(folder, 'song.mp4'));
  });
  await encrypt('song-encrypted', source, ['audio'], keys.song);
}

/** A clip whose middle is noise: browsers begin to load it and give up. */
export async function damagedClip() {
  const bytes = Buffer.from(readFileSync(resolve(root, `${files}/animations/colours-single-normal.mp4`)).subarray(0, 60_000));
  // The first 24 bytes stay, so the file still starts like the real clip. The rest follows from
  // the position alone, byte 24 becoming 1752 & 255 = 216, so repeated runs give the same damage.
  for (let i = 24; i < bytes.length; i++) bytes[i] = (i * 73 + (i >> 5)) & 255;
  await keep(`${files}/animations/damaged.mp4`, bytes);
}
