import { type MouseEvent, type PointerEvent, useRef } from 'react';

/** In pixels. */
const maxMovement = 10;

/** Event handlers to spread on an element. `onTap` isn't called for the clicks that browsers send after a drag or a pinch. */
export function useTap(onTap: () => void) {
  const start = useRef<{ x: number; y: number }>(null);
  return {
    onPointerDown({ isPrimary, clientX, clientY }: PointerEvent) {
      start.current = isPrimary ? { x: clientX, y: clientY } : null;
    },
    onClick({ clientX, clientY }: MouseEvent) {
      const from = start.current;
      if (from && Math.hypot(clientX - from.x, clientY - from.y) < maxMovement) onTap();
    },
  };
}
