/*
 * Shows gachas as full-width slides and keeps the carousel and the initialSlide prop in step in
 * both directions. A swipe reaches the parent through onAfterChange, while a changed prop scrolls
 * the carousel. The chosen ref holds the slide both sides last agreed on, so that neither
 * direction echoes back into the other. Images load in stages: the current one first, then its
 * neighbours, and those further away lazily.
 */
import Box from '@mui/material/Box';
import { Fade, IconButton } from 'morvel-ui';
import { useEffect, useRef, useState } from 'react';
import { slideRow, useCarousel } from '~/core/widgets/useCarousel';
import type { GachaDetailNodeFragment } from '~/data/documents/fragments/GachaDetailNode.generated';
import { useTranslator } from '~/locales/useTranslator';

/** Three quarters of the column's width. */
export const carouselHeight = 'min(75vw, 450px)';

interface GachaCarouselProps {
  gachas: readonly GachaDetailNodeFragment[];
  initialSlide: number;
  onAfterChange: (index: number) => void;
}

/** The artist's gachas, one image at a time. */
export function GachaCarousel({ gachas, initialSlide, onAfterChange }: GachaCarouselProps) {
  const { t } = useTranslator('gachaDetail');
  const hasMore = gachas.length > 1;
  // A ref and not state: the callback and the effect must read the latest index at once, and a
  // change of it needs no render.
  const chosen = useRef(initialSlide);
  // A single slide has nothing to loop to or to be dragged towards.
  const options = { startIndex: initialSlide, loop: hasMore, watchDrag: hasMore, duration: 22 };
  const [viewport, carousel] = useCarousel(options, (index) => {
    // A report of the slide already chosen, such as one that follows scrollTo in the effect below,
    // must not reach the parent again.
    if (index === chosen.current) return;
    chosen.current = index;
    onAfterChange(index);
  });
  /** The other images load only after the current one: on a slow line they would delay it. */
  const [neighboursMayLoad, setNeighboursMayLoad] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a longer list re-initialises the carousel
  useEffect(() => {
    // After a swipe the carousel already shows this slide. Any other change of the URL has to move it.
    if (!carousel || chosen.current === initialSlide) return;
    // Set before scrolling, so that the callback above already knows the new index and doesn't
    // call onAfterChange.
    chosen.current = initialSlide;
    carousel.scrollTo(initialSlide, true);
  }, [carousel, initialSlide, gachas.length]);

  // Runs on an error too, or a broken current image would keep each of the others from loading
  // until it became current itself.
  const letNeighboursLoad = () => setNeighboursMayLoad(true);
  // Steps from the current slide by the shorter way round the loop. Of 10 gachas with index 0
  // current, index 9 gives min(9, 10 - 9) = 1 and loads eagerly, while index 5 gives 5 and stays
  // lazy.
  const distance = (index: number) => {
    const steps = Math.abs(index - initialSlide);
    return Math.min(steps, gachas.length - steps);
  };

  return (
    <Fade in>
      <Box sx={{ position: 'relative' }}>
        <Box ref={viewport} sx={{ overflow: 'hidden', bgcolor: 'grey.100' }}>
          <Box sx={slideRow}>
            {gachas.map(({ id, name, thumbnail, isSoldOut }, index) => (
              <Box
                key={id}
                aria-hidden={index !== initialSlide}
                sx={{ position: 'relative', flex: '0 0 100%', minWidth: 0, height: carouselHeight }}
              >
                <Box
                  component={thumbnail ? 'img' : 'div'}
                  src={(neighboursMayLoad || index === initialSlide ? thumbnail?.mediumUri : null) ?? undefined}
                  alt={name}
                  draggable={false}
                  decoding="async"
                  loading={distance(index) > 1 ? 'lazy' : 'eager'}
                  fetchPriority={index === initialSlide ? 'high' : 'low'}
                  onLoad={letNeighboursLoad}
                  onError={letNeighboursLoad}
                  // Until the large image has loaded, the small one is shown, which the list has loaded already.
                  style={
                    index === initialSlide && thumbnail?.smallUri
                      ? { backgroundImage: `url("${thumbnail.smallUri}")` }
                      : undefined
                  }
                  sx={{ display: 'block', width: '100%', height: '100%', objectFit: 'cover', background: 'center / cover' }}
                />
                {isSoldOut && <Box sx={soldOutLabel}>{t('soldOutLabel')}</Box>}
              </Box>
            ))}
          </Box>
          {hasMore && (
            <>
              <IconButton.ChevronLeft color="white" onClick={() => carousel?.scrollPrev()} sx={{ ...arrow, left: 0 }} />
              <IconButton.ChevronRight color="white" onClick={() => carousel?.scrollNext()} sx={{ ...arrow, right: 0 }} />
            </>
          )}
        </Box>
      </Box>
    </Fade>
  );
}

/**
 * The 28 px are half the button's height, which centres it vertically.
 */
const arrow = {
  position: 'absolute',
  top: 'calc(50% - 28px)',
  width: 56,
  height: 56,
  filter: 'drop-shadow(0 0 3px rgb(0 0 0 / 60%))',
  '& svg': { fontSize: 52 },
} as const;

const soldOutLabel = {
  position: 'absolute',
  top: 0,
  right: 0,
  px: 4,
  py: 1,
  bgcolor: 'error.main',
  color: 'white',
  typography: 'subtitle1',
} as const;
