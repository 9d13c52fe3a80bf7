import useEmblaCarousel from 'embla-carousel-react';
import { useEffect, useEffectEvent } from 'react';

/** Slides side by side. `onSelect` learns of the next one at once, and not when it has come to rest. */
export function useCarousel(options: Parameters<typeof useEmblaCarousel>[0], onSelect: (index: number) => void) {
  const [viewport, carousel] = useEmblaCarousel(options);
  const select = useEffectEvent(onSelect);

  useEffect(() => {
    if (!carousel) return;
    const tell = () => select(carousel.selectedScrollSnap());
    carousel.on('select', tell);
    return () => void carousel.off('select', tell);
  }, [carousel]);

  return [viewport, carousel] as const;
}
