import type { RefObject } from 'react';

/** The canvas on which animated pictures are drawn; the page scales it. */
export const canvasSize = { width: 346, height: 614 };

const longestLoad = 8000;
const longestStandstill = 5000;

async function importLibrary() {
  const { default: library } = await import('apng-js');
  // Some bundlers hand over the old-style module around it.
  return 'default' in library ? (library.default as typeof library) : library;
}

/** Fetches the player's code while the fan still looks at the gacha. */
export const prepareApngPlayer = () => void importLibrary().catch(() => undefined);

export async function loadApngAnimation(address: string) {
  const [parseAPNG, response] = await Promise.all([
    importLibrary(),
    fetch(address, { signal: AbortSignal.timeout(longestLoad) }),
  ]);
  if (!response.ok) throw new Error(`The animation can't be had: ${response.status}`);
  const apng = parseAPNG(await response.arrayBuffer());
  if (apng instanceof Error) throw apng;
  // A picture that repeats for ever would keep the fan from the result.
  apng.numPlays = 1;
  return apng;
}

type Apng = Awaited<ReturnType<typeof loadApngAnimation>>;

/** Plays a picture once, scaled to cover the canvas. Without a canvas there is nothing to wait for. */
export async function playApngAnimation(canvasRef: RefObject<HTMLCanvasElement | null>, apng: Apng) {
  const context = canvasRef.current?.getContext('2d');
  // The player draws in the picture's own size.
  const original = document.createElement('canvas');
  original.width = apng.width;
  original.height = apng.height;
  const originalContext = original.getContext('2d', { willReadFrequently: true });
  if (!context || !originalContext) return;

  const { width, height } = canvasSize;
  const scale = Math.max(width / apng.width, height / apng.height);
  const [shownWidth, shownHeight] = [apng.width * scale, apng.height * scale];
  const player = await apng.getPlayer(originalContext);

  await new Promise<void>((done, fail) => {
    const fadeAway = () => fail(new Error('The animation stands still.'));
    let standstill = setTimeout(fadeAway, longestStandstill);
    player.on('frame', () => {
      clearTimeout(standstill);
      standstill = setTimeout(fadeAway, longestStandstill);
      context.clearRect(0, 0, width, height);
      context.drawImage(original, (width - shownWidth) / 2, (height - shownHeight) / 2, shownWidth, shownHeight);
    });
    player.once('end', () => {
      clearTimeout(standstill);
      // The end is told as the last frame is drawn, which wants its time too.
      setTimeout(done, apng.frames.at(-1)?.delay ?? 0);
    });
    player.play();
  });
}
