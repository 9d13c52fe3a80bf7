import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';

/** Leaves an edge of the neighbouring banners in view. */
export const bannerWidth = '90%';
export const bannerRatio = '335 / 184';
/** Below the banners. */
export const dotsHeight = 40;

/** The placeholder of the banners, as high as a carousel with dots. */
export const BannerPlaceholder = () => (
  <Box sx={{ pb: `${dotsHeight}px` }}>
    <Skeleton
      variant="rectangular"
      sx={{ width: bannerWidth, height: 'auto', aspectRatio: bannerRatio, mx: 'auto', borderRadius: 2 }}
    />
  </Box>
);
