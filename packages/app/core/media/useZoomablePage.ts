import { useLayoutEffect } from 'react';

const zoomable = 'width=device-width, initial-scale=1.0, viewport-fit=cover, minimum-scale=1.0';

/** Allows pinch zoom, up to `maxScale` times, as long as `allowed` is true. Otherwise the page's viewport meta tag forbids it. */
export function useZoomablePage(allowed: boolean, maxScale?: number) {
  useLayoutEffect(() => {
    const entry = allowed && document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
    if (!entry) return;
    const usual = entry.content;
    entry.content = maxScale ? `${zoomable}, maximum-scale=${maxScale.toFixed(1)}` : zoomable;
    return () => {
      entry.content = usual;
    };
  }, [allowed, maxScale]);
}
