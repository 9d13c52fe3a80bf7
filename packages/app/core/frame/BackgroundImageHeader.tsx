import Box, { type BoxProps } from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import { keyframes } from '@mui/material/styles';
import { Fade } from 'morvel-ui';
import type { ReactNode, Ref } from 'react';
import { preload } from 'react-dom';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { styleMixins } from '../theme/styleMixins';
import { useImageRatio } from '../widgets/useImageRatio';

interface BackgroundImageHeaderProps extends Omit<BoxProps, 'ref'> {
  imageUri?: string | null;
  /** True while the image's URL is loading. Given at all, even as false, a placeholder is shown until the image is. */
  loading?: boolean;
  /** Height divided by width, until the image has loaded. */
  expectedRatio?: number;
  /** Keeps the content clear of the status bar. */
  hasSafeArea?: boolean;
  /** Background image of the page below, into which the header fades; without one, the page's colour. */
  bgImage?: string | null;
  gradationMask?: boolean;
  children?: ReactNode;
  /** The image's layer. */
  ref?: Ref<HTMLDivElement>;
}

/** A header as high as its image, which fades into the page below. */
export function BackgroundImageHeader(props: BackgroundImageHeaderProps) {
  const { imageUri, loading, expectedRatio, hasSafeArea, bgImage, gradationMask, children, ref, sx = [], ...section } = props;
  // Half of the first screen: it loads before all images below, and while these are still being rendered.
  if (imageUri) preload(imageUri, { as: 'image', fetchPriority: 'high' });
  const { image, isLoading, ratio } = useImageRatio(imageUri);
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
            maskImage: { xs: fadeOutMask('100vw', shownRatio), sm: fadeOutMask('600px', shownRatio) },
          }}
        />
      )}
      {children}
    </Box>
  );
}

const placeholder = { position: 'absolute', inset: 0, zIndex: -1, height: 'auto' } as const;

const vanish = keyframes({ to: { visibility: 'hidden' } });
/** The placeholder is hidden once the image has faded in over it, or it would show through transparent parts. */
const goneBehindPicture = { animation: `${vanish} 0s 600ms forwards` };

/**
 * A mask for the page's background, which covers the image's last 140 px. While the ratio is unknown, it covers the whole image.
 */
const fadeOutMask = (width: string, ratio = 0) =>
  `linear-gradient(to bottom, transparent calc(${width} * ${ratio} - 140px), black calc(${width} * ${ratio} - 24px))`;
