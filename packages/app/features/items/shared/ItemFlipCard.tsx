import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { Icons, ItemImageArea, ItemImageAreaSkeleton } from 'morvel-ui';
import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import { isFocusLost } from '~/core/router/isFocusLost';
import { useTranslator } from '~/locales/useTranslator';

interface ThumbnailImage {
  uri?: string | null;
  mediumUri?: string | null;
}

export interface ItemFlipCardProps {
  loading?: boolean;
  imageAreaProps: Omit<ComponentProps<typeof ItemImageArea>, 'src'> & {
    thumbnail?: { front?: ThumbnailImage | null; back?: ThumbnailImage | null } | null;
  };
  flipProps: { isFlipped: boolean };
  /** Shows a play button on one of the faces. */
  btnPlay?: { type: 'front' | 'back'; onClick: () => void } | null;
}

const getImageUrl = (image?: ThumbnailImage | null) => image?.mediumUri ?? image?.uri;

/** An item's image as a card that flips over to show its back. */
export function ItemFlipCard({ loading, imageAreaProps: { thumbnail, ...area }, flipProps, btnPlay }: ItemFlipCardProps) {
  const { isFlipped } = flipProps;
  const { t } = useTranslator('iconButton');
  const card = useRef<HTMLDivElement>(null);
  const front = getImageUrl(thumbnail?.front) ?? '';
  const faces = [
    { side: 'front', src: front, turned: false },
    { side: 'back', src: getImageUrl(thumbnail?.back) ?? front, turned: true },
  ] as const;

  useLayoutEffect(() => {
    const visibleFace = card.current?.children[isFlipped ? 1 : 0];
    const [image, play] = visibleFace?.querySelectorAll<HTMLElement>(':scope > button') ?? [];
    // The button that flipped the card to play it is gone, and the focus with it.
    if (isFocusLost()) play?.focus({ preventScroll: true });
    // Moves the focus to the visible face, so that the keyboard can flip the card back.
    else if (card.current?.contains(document.activeElement)) image?.focus({ preventScroll: true });
  }, [isFlipped]);

  return (
    <Box ref={card} sx={{ display: 'grid', perspective: '1000px' }}>
      {faces.map(({ side, src, turned }) => (
        <Box
          key={side}
          // The hidden face must not be reachable by pointer, keyboard or screen reader.
          inert={turned !== isFlipped}
          sx={{ ...face, transform: `rotateY(${(turned ? 180 : 0) - (isFlipped ? 180 : 0)}deg)` }}
        >
          {loading ? <ItemImageAreaSkeleton size={area.size} /> : <ItemImageArea {...area} src={src} />}
          {btnPlay?.type === side && !loading && (
            <ButtonBase aria-label={t('VideoPlay')} onClick={btnPlay.onClick} sx={playButton}>
              <Icons.Play fontSize="xLarge" color="inherit" />
            </ButtonBase>
          )}
        </Box>
      ))}
    </Box>
  );
}

const face = {
  position: 'relative',
  gridArea: '1 / 1',
  backfaceVisibility: 'hidden',
  '@media (prefers-reduced-motion: no-preference)': { transition: 'transform 500ms' },
} as const;

const playButton = {
  position: 'absolute',
  inset: 0,
  m: 'auto',
  width: 72,
  height: 72,
  borderRadius: '50%',
  color: 'white',
  filter: 'drop-shadow(0 0 6px rgba(0, 0, 0, 0.6))',
  // It gets the focus as the card turns. iPhones take that for a keyboard's, and would draw a ring after each tap.
  '@media (pointer: coarse)': { '&.Mui-focusVisible': { outline: 0, boxShadow: 'none' } },
} as const;
