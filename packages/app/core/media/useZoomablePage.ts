import { useLayoutEffect } from 'react';

const zoomable = 'width=device-width, initial-scale=1.0, viewport-fit=cover, minimum-scale=1.0';

/** Allows pinch zoom, up to `maxScale` times, as long as `allowed` is true. Otherwise the page's viewport meta tag forbids it. */
export function useZoomablePage(allowed: boolean, maxScale?: number) {
  useLayoutEffect(() => {
    const viewportMeta = allowed && document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
    if (!viewportMeta) return;
    const previousContent = viewportMeta.content;
    viewportMeta.content = maxScale ? `${zoomable}, maximum-scale=${maxScale.toFixed(1)}` : zoomable;
    return () => {
      viewportMeta.content = previousContent;
    };
  }, [allowed, maxScale]);
}
