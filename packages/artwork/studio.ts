/*
 * Turns SVG text into picture files by letting Chromium paint it. drawAll passes the drawings to
 * inStudio, which shares them among a few pages of one browser; draw loads a drawing, takes a
 * single screenshot and makes each output from it. A PNG at full width goes through withPalette,
 * while other formats and widths are redrawn on a canvas inside the page. keep then writes the
 * bytes below the project's root.
 */
import { spawnSync } from 'node:child_process';
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, resolve } from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { root } from '../../scripts/buildInput.ts';
import { findBrowser } from '../../scripts/findBrowser.ts';

export interface Output {
  /** Where the picture goes, from the project's root; the ending chooses the format. */
  file: string;
  /** Width in pixels; the drawing's own when left out. */
  width?: number;
  /**
   * From 0 to 1, and 0.82 when left out. It has no effect on PNG.
   */
  quality?: number;
}

export interface Drawing {
  /** What `<svg width height viewBox>` holds. */
  svg: string;
  width: number;
  height: number;
  /** Pixels per unit of the drawing, 1 when left out. */
  scale?: number;
  /**
   * They share one screenshot, so a width above width × scale only enlarges pixels.
   */
  outputs: Output[];
}

/**
 * draw writes a file with an ending not listed here as PNG.
 */
const types: Record<string, string> = { png: 'image/png', jpg: 'image/jpeg', webp: 'image/webp' };

/**
 * Only the outer size is scaled. The viewBox keeps the drawing's units, so 400 at scale 2 fills
 * 800 pixels with unchanged coordinates.
 */
export const wrap = (svg: string, width: number, height: number, scale = 1) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">${svg}</svg>`;

/**
 * Without margins, scroll bars and the gap below inline pictures, the drawing meets the viewport
 * exactly.
 */
export const blank = (content: string) =>
  `<style>*{margin:0}html,body{background:transparent;overflow:hidden}svg{display:block}</style>${content}`;

export async function keep(file: string, bytes: Buffer | string) {
  const path = resolve(root, file);
  await mkdir(dirname(path), { recursive: true });
  await writeFile(path, bytes);
}

/** Large opaque PNGs get a palette of 256 colours: a third of the bytes, and no visible difference. */
function withPalette(png: Buffer) {
  if (png.length < 90_000) return png;
  // The picture is split because one copy must be read for its palette before the other can be
  // painted with it.
  const filter = 'split[a][b];[a]palettegen=reserve_transparent=0:stats_mode=single[p];[b][p]paletteuse=dither=sierra2_4a';
  const { stdout, status } = spawnSync(
    'ffmpeg',
    ['-v', 'error', '-f', 'png_pipe', '-i', '-', '-vf', filter, '-pred', 'none', '-f', 'image2pipe', '-c:v', 'png', '-'],
    { input: png, maxBuffer: 1e8 },
  );
  // If ffmpeg fails, is absent or saves nothing, the first PNG is kept.
  return status === 0 && stdout.length < png.length ? stdout : png;
}

async function draw(page: Page, { svg, width, height, scale = 1, outputs }: Drawing) {
  const full = width * scale;
  await page.setViewportSize({ width: full, height: height * scale });
  await page.setContent(blank(wrap(svg, width, height, scale)));
  const png = await page.screenshot({ omitBackground: true });
  for (const { file, width: wanted = full, quality = 0.82 } of outputs) {
    const type = types[file.split('.').pop() ?? ''] ?? 'image/png';
    if (type === 'image/png' && wanted === full) {
      await keep(file, withPalette(png));
      continue;
    }
    // The code runs inside the page, so the picture travels both ways as base64. Height follows
    // the width: 1200 by 630 at 600 gives 315. JPEG has no transparency, and clear parts come out
    // black.
    const data = await page.evaluate(
      async ([source, size, format, wish]) => {
        const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${source}`)).blob());
        const canvas = document.createElement('canvas');
        canvas.width = size;
        canvas.height = Math.round((size * image.height) / image.width);
        const context = canvas.getContext('2d');
        if (context) context.imageSmoothingQuality = 'high';
        context?.drawImage(image, 0, 0, canvas.width, canvas.height);
        return canvas.toDataURL(format, wish).split(',')[1] ?? '';
      },
      [png.toString('base64'), wanted, type, quality] as const,
    );
    await keep(file, Buffer.from(data, 'base64'));
  }
}

/** Runs work in one browser, several pages at a time. */
export async function inStudio<Job>(jobs: Job[], work: (page: Page, job: Job) => Promise<unknown>, pages = 5) {
  const browser = await chromium.launch(findBrowser());
  // A copy, because the pages empty it and the caller's list must stay whole.
  const waiting = [...jobs];
  try {
    await Promise.all(
      Array.from({ length: Math.min(pages, jobs.length) }, async () => {
        const page = await browser.newPage();
        // shift runs without a pause, so two pages never take the same job. A failing job rejects
        // the whole run, and a job that counts as false would end its page's loop early.
        for (let job = waiting.shift(); job; job = waiting.shift()) await work(page, job);
      }),
    );
  } finally {
    await browser.close();
  }
}

export const drawAll = (drawings: Drawing[]) => inStudio(drawings, draw);
