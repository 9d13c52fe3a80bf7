import Box from '@mui/material/Box';
import { carouselHeight } from './GachaCarousel';

/** The height of what follows the image: the dates and the draw buttons, with the stock of a limited gacha. */
const heightBelowImage = '280px';

/**
 * Empty space at the top, which moves the draw buttons within reach of the thumb on a tall phone. It is the same for
 * every gacha, or the image would jump while the fan swipes.
 */
export const GachaHeadroom = () => (
  <Box sx={{ height: `max(0px, calc((100% - ${carouselHeight} - ${heightBelowImage}) * 0.5))` }} />
);
