import Box, { type BoxProps } from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import { keyframes } from '@mui/material/styles';
import { Fade } from 'morvel-ui';
import type { ReactNode, Ref } from 'react';
import { preload } from 'react-dom';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { styleMixins } from '../theme/styleMixins';
import { usePictureRatio } from '../widgets/usePictureRatio';

interface BackgroundImageHeaderProps extends Omit<BoxProps, 'ref'> {
  imageUri?: string | null;
  /** True while the picture's address is loading. Given at all, even as false, a placeholder stands until the picture shows. */
  loading?: boolean;
  /** Height divided by width, until the picture is there. */
  expectedRatio?: number;
  /** Keeps the content clear of the status bar. */
  hasSafeArea?: boolean;
  /** Colour of the page below, into which the picture fades. */
  bgImage?: string | null;
  gradationMask?: boolean;
  children?: ReactNode;
  /** The picture's layer. */
  ref?: Ref<HTMLDivElement>;
}

/** A header as high as its picture, which fades into the page below. */
export function BackgroundImageHeader(props: BackgroundImageHeaderProps) {
  const { imageUri, loading, expectedRatio, hasSafeArea, bgImage, gradationMask, children, ref, sx = [], ...section } = props;
  // Half of the first screen: it comes before all the pictures below, and while these are still being drawn.
  if (imageUri) preload(imageUri, { as: 'image', fetchPriority: 'high' });
  const { image, isLoading, ratio } = usePictureRatio(imageUri);
  const shownRatio = image ? ratio : undefined;
  const hasPlaceholder = loading !== undefined && (loading || isLoading);

  return (
    <Box
      component="section"
      {...section}
      sx={[
        { position: 'relative', isolation: 'isolate', overflow: 'hidden', boxSizing: 'border-box', maxHeight: 768 },
        styleMixins.bgImageHeight(ratio ?? expectedRatio),
        { pt: hasSafeArea ? safeAreaStyles.safeAreaTop : 0 },
        sx,
      ].flat()}
    >
      {(hasPlaceholder || (loading !== undefined && image)) && (
        <Skeleton
          variant="rectangular"
          animation={hasPlaceholder && 'pulse'}
          sx={[placeholder, !hasPlaceholder && goneBehindPicture]}
        />
      )}
      {image && (
        <Fade in sx={{ position: 'absolute', inset: 0, zIndex: -1 }}>
          <Box ref={ref} sx={{ height: '100%', background: `url(${JSON.stringify(image.src)}) center / cover` }} />
        </Fade>
      )}
      {gradationMask && !hasPlaceholder && (
        <Box
          sx={{
            position: 'absolute',
            top: 0,
            insetInline: 0,
            height: '100vh',
            pointerEvents: 'none',
            bgcolor: 'background.default',
            ...(bgImage && { background: `url(${JSON.stringify(bgImage)}) center / cover` }),
            maskImage: { xs: runOut('100vw', shownRatio), sm: runOut('600px', shownRatio) },
          }}
        />
      )}
      {children}
    </Box>
  );
}

const placeholder = { position: 'absolute', inset: 0, zIndex: -1, height: 'auto' } as const;

const vanish = keyframes({ to: { visibility: 'hidden' } });
/** The placeholder goes once the picture has faded in over it, or it would show through a picture with transparent parts. */
const goneBehindPicture = { animation: `${vanish} 0s 600ms forwards` };

/**
 * A mask for the page's colour, which covers the picture's last 140 px. While the ratio is unknown, it covers the whole
 * picture.
 */
const runOut = (width: string, ratio = 0) =>
  `linear-gradient(to bottom, transparent calc(${width} * ${ratio} - 140px), black calc(${width} * ${ratio} - 24px))`;
