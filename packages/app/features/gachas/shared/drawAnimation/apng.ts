import type { RefObject } from 'react';

/** The size of the canvas for animated PNGs; CSS scales it. */
export const canvasSize = { width: 346, height: 614 };

const loadTimeout = 8000;
const stallTimeout = 5000;

async function importLibrary() {
  const { default: library } = await import('apng-js');
  // Some bundlers return the CommonJS module, which has the library as its `default`.
  return 'default' in library ? (library.default as typeof library) : library;
}

/** Preloads the player's code while the fan still looks at the gacha. */
export const prepareApngPlayer = () => void importLibrary().catch(() => undefined);

export async function loadApngAnimation(address: string) {
  const [parseAPNG, response] = await Promise.all([
    importLibrary(),
    fetch(address, { signal: AbortSignal.timeout(loadTimeout) }),
  ]);
  if (!response.ok) throw new Error(`The animation can't be had: ${response.status}`);
  const apng = parseAPNG(await response.arrayBuffer());
  if (apng instanceof Error) throw apng;
  // An image that loops forever would keep the fan from the result.
  apng.numPlays = 1;
  return apng;
}

type Apng = Awaited<ReturnType<typeof loadApngAnimation>>;

/** Plays an animated PNG once, scaled to cover the canvas. Resolves at once if there is no canvas. */
export async function playApngAnimation(canvasRef: RefObject<HTMLCanvasElement | null>, apng: Apng) {
  const context = canvasRef.current?.getContext('2d');
  // The player renders at the image's original size.
  const original = document.createElement('canvas');
  original.width = apng.width;
  original.height = apng.height;
  const originalContext = original.getContext('2d', { willReadFrequently: true });
  if (!context || !originalContext) return;

  const { width, height } = canvasSize;
  const scale = Math.max(width / apng.width, height / apng.height);
  const [shownWidth, shownHeight] = [apng.width * scale, apng.height * scale];
  const player = await apng.getPlayer(originalContext);

  await new Promise<void>((resolve, reject) => {
    const rejectStalled = () => reject(new Error('The animation stands still.'));
    let stallTimer = setTimeout(rejectStalled, stallTimeout);
    player.on('frame', () => {
      clearTimeout(stallTimer);
      stallTimer = setTimeout(rejectStalled, stallTimeout);
      context.clearRect(0, 0, width, height);
      context.drawImage(original, (width - shownWidth) / 2, (height - shownHeight) / 2, shownWidth, shownHeight);
    });
    player.once('end', () => {
      clearTimeout(stallTimer);
      // `end` fires when the last frame is rendered, not when its time is over.
      setTimeout(resolve, apng.frames.at(-1)?.delay ?? 0);
    });
    player.play();
  });
}
