import useEmblaCarousel, { type UseEmblaCarouselType } from 'embla-carousel-react';
import { landscapePhone } from 'morvel-ui';
import { useEffect, useEffectEvent } from 'react';

/** Embla options for a phone in landscape, where the finger that scrolls the rotated page would move the slides as well. */
export const noDragInLandscape = { breakpoints: { [landscapePhone]: { watchDrag: false } } };

/** Style for what holds the slides: a finger scrolls the page up and down, and moves the slides to the sides. */
export const slideRow = {
  display: 'flex',
  touchAction: 'pan-y pinch-zoom',
  [`@media ${landscapePhone}`]: { touchAction: 'auto' },
} as const;

/**
 * Whether a press may begin a swipe. On an arrow it may only while the slides are at rest: a press stops them, and would undo the
 * tap before it.
 */
function mayDrag(carousel: NonNullable<UseEmblaCarouselType[1]>, { target }: Event) {
  const snapPosition = carousel.scrollSnapList()[carousel.selectedScrollSnap()] ?? 0;
  return carousel.containerNode().contains(target as Node) || Math.abs(carousel.scrollProgress() - snapPosition) < 0.001;
}

/** An Embla carousel. `onSelect` is called as soon as the next slide is chosen, not when it has come to rest. */
export function useCarousel(options: Parameters<typeof useEmblaCarousel>[0], onSelect: (index: number) => void) {
  const [viewport, carousel] = useEmblaCarousel({
    ...options,
    watchDrag: options?.watchDrag !== false && mayDrag,
    ...noDragInLandscape,
  });
  const select = useEffectEvent(onSelect);

  useEffect(() => {
    if (!carousel) return;
    const handleSelect = () => select(carousel.selectedScrollSnap());
    carousel.on('select', handleSelect);
    return () => void carousel.off('select', handleSelect);
  }, [carousel]);

  return [viewport, carousel] as const;
}
