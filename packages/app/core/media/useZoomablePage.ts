import { useLayoutEffect } from 'react';

const zoomable = 'width=device-width, initial-scale=1.0, viewport-fit=cover, minimum-scale=1.0';

/** Allows pinch zoom, up to `most` times, as long as `allowed` is true. Otherwise the page's viewport meta tag forbids it. */
export function useZoomablePage(allowed: boolean, most?: number) {
  useLayoutEffect(() => {
    const entry = allowed && document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
    if (!entry) return;
    const usual = entry.content;
    entry.content = most ? `${zoomable}, maximum-scale=${most.toFixed(1)}` : zoomable;
    return () => {
      entry.content = usual;
    };
  }, [allowed, most]);
}
