import { useEffect, useState } from 'react';

/** The picture once it has loaded or is known to be lost; until then the one before it, so that nothing flashes. */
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
