import { useEffect, useState } from 'react';

/** Loads an image, and returns it once it has loaded or failed; until then the previous one, so that nothing flickers. */
export function useImageLoad(src: string | null | undefined): HTMLImageElement | null {
  const [loaded, setLoaded] = useState<HTMLImageElement | null>(null);

  useEffect(() => {
    if (!src) return;
    const image = new Image();
    const show = () => setLoaded(image);
    image.addEventListener('load', show);
    image.addEventListener('error', show);
    image.src = src;
    return () => {
      image.removeEventListener('load', show);
      image.removeEventListener('error', show);
    };
  }, [src]);

  return loaded;
}
