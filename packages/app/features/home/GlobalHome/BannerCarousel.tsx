/*
 * Shows banners as a swipeable row with dots below it. The outer component picks between
 * placeholder, nothing and carousel; the inner one connects Embla to the `selected` index. Props
 * are compared by content, so a reload that brings equal banners in a new array doesn't render the
 * carousel again.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { equal } from '@wry/equality';
import { memo, useEffect, useState } from 'react';
import { slideRow, useCarousel } from '~/core/widgets/useCarousel';
import { BannerLink } from '../shared/BannerLink';
import { BannerPlaceholder, bannerRatio, bannerWidth, dotsHeight } from './bannerFormat';
import type { BannerConnectionFragment } from './GlobalHome.generated';

interface BannerCarouselProps {
  loading: boolean;
  banners: readonly BannerConnectionFragment[];
  /** Of the signed-in user, empty for guests. */
  uid: string;
}

/** The tenant's banners. A single one can't be swiped. */
export const BannerCarousel = memo(function BannerCarousel({ loading, ...props }: BannerCarouselProps) {
  // Loading goes before the check for banners, so an empty list keeps its placeholder until the
  // answer is there.
  if (loading) return <BannerPlaceholder />;
  return props.banners.length ? <Banners {...props} /> : null;
}, equal);

/**
 * Kept apart from `BannerCarousel`, so that the carousel's hooks run only when there is at least
 * one banner.
 */
function Banners({ banners, uid }: Omit<BannerCarouselProps, 'loading'>) {
  const hasMore = banners.length > 1;
  // A tap on a dot doesn't set this index. It only scrolls, and the mark moves through the
  // `setSelected` given to `useCarousel`.
  const [selected, setSelected] = useState(0);
  // Returning to the home creates the carousel again, and it begins with the first banner.
  useEffect(() => () => setSelected(0), []);
  const [viewport, carousel] = useCarousel({ loop: hasMore, watchDrag: hasMore, containScroll: false }, setSelected);

  // The index in the key keeps two banners with the same picture apart; the URI mounts a slide
  // anew when its picture changes.
  return (
    <Box component="section">
      {/* Positioned, so that Embla measures all offsets from here, wherever the column is. */}
      <Box ref={viewport} sx={{ position: 'relative', overflow: 'hidden' }}>
        <Box sx={track}>
          {banners.map((banner, index) => (
            <Box key={`${index} ${banner.thumbnail?.uri}`} sx={slide}>
              <BannerLink link={banner.link} uid={uid}>
                <Box
                  component="img"
                  src={banner.thumbnail?.mediumUri ?? banner.thumbnail?.uri ?? undefined}
                  alt={banner.text ?? ''}
                  draggable={false}
                  sx={picture}
                />
              </BannerLink>
            </Box>
          ))}
        </Box>
      </Box>
      {hasMore && (
        <Box sx={{ display: 'flex', justifyContent: 'center', height: dotsHeight }}>
          {banners.map(({ text }, index) => (
            <ButtonBase
              key={index}
              aria-label={`${index + 1}/${banners.length} ${text ?? ''}`}
              aria-current={index === selected}
              onClick={() => carousel?.scrollTo(index)}
              sx={dot}
            />
          ))}
        </Box>
      )}
    </Box>
  );
}

/** Centres the first banner until Embla has measured it. */
const track = { ...slideRow, transform: 'translateX(5%)' } as const;
/**
 * The gap is a margin on every slide, the last included, so that it is also there where the loop
 * joins the last to the first. `minWidth: 0` keeps content from widening a slide beyond its basis.
 */
const slide = { flex: `0 0 ${bannerWidth}`, minWidth: 0, mr: '10px' } as const;

/**
 * The ratio reserves the height before the image has loaded, and `cover` crops pictures of another
 * shape.
 */
const picture = {
  display: 'block',
  width: '100%',
  aspectRatio: bannerRatio,
  objectFit: 'cover',
  borderRadius: 2,
  bgcolor: 'grey.100',
} as const;

/**
 * The button is 24 px wide around a dot of 8 px, which makes it easier to hit. The colour follows
 * `aria-current`, so what is seen and what is announced can't differ.
 */
const dot = {
  width: 24,
  '&::before': { content: '""', width: 8, height: 8, borderRadius: '50%', bgcolor: 'grey.200' },
  '&[aria-current=true]::before': { bgcolor: 'primary.main' },
} as const;
