import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';

const delay = 1000;
const burst = { particleCount: 150, startVelocity: 30, spread: 360, ticks: 60, zIndex: 0, disableForReducedMotion: true };

const randomBetween = (from: number, to: number) => from + Math.random() * (to - from);

/** A layer over its parent, on which confetti bursts a moment after `start()`. */
export function ConfettiBurst({ ref }: { ref: Ref<{ start: () => void }> }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const timer = useRef<number>(undefined);

  useImperativeHandle(ref, () => ({
    start() {
      const library = import('canvas-confetti').catch(() => null);
      window.clearTimeout(timer.current);
      timer.current = window.setTimeout(async () => {
        const confetti = (await library)?.default;
        // The library may have failed to load, or the canvas be gone by now: confetti is only decoration.
        if (!confetti || !canvas.current) return;
        const fire = confetti.create(canvas.current, { resize: true });
        void fire({ ...burst, origin: { x: randomBetween(0.1, 0.3), y: randomBetween(-0.2, 0.8) } });
        void fire({ ...burst, origin: { x: randomBetween(0.7, 0.9), y: randomBetween(-0.2, 0.8) } });
      }, delay);
    },
  }));

  useEffect(() => () => window.clearTimeout(timer.current), []);

  return (
    <canvas
      ref={canvas}
      aria-hidden
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', pointerEvents: 'none' }}
    />
  );
}
