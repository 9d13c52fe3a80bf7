import { useLayoutEffect } from 'react';

const zoomable = 'width=device-width, initial-scale=1.0, viewport-fit=cover, minimum-scale=1.0, maximum-scale=2.0';

/** Lets two fingers enlarge the page, which its fixed frame forbids otherwise. */
export function useZoomablePage(allowed: boolean) {
  useLayoutEffect(() => {
    const entry = allowed && document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
    if (!entry) return;
    const usual = entry.content;
    entry.content = zoomable;
    return () => {
      entry.content = usual;
    };
  }, [allowed]);
}
