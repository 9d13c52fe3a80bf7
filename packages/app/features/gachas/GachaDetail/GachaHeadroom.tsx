import Box from '@mui/material/Box';
import { carouselHeight } from './GachaCarousel';

/** Room for what stands below the picture: the dates and the draw buttons, with the stock of a limited gacha. */
const belowPicture = '280px';

/**
 * Empty space at the top, which moves the draw buttons within reach of the thumb on a tall phone. It is the same for
 * every gacha, or the picture would jump while the fan swipes.
 */
export const GachaHeadroom = () => <Box sx={{ height: `max(0px, calc((100% - ${carouselHeight} - ${belowPicture}) * 0.5))` }} />;
