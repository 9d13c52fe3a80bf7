import Box from '@mui/material/Box';
import { carouselHeight } from './GachaCarousel';

/** Dates, draw buttons with the stock of a limited gacha, and some air. */
const belowPicture = '280px';

/**
 * On a tall phone the draw buttons come down to the thumb. The room is the same for every gacha, or the picture would
 * jump while the fan swipes.
 */
export const GachaHeadroom = () => <Box sx={{ height: `max(0px, calc((100% - ${carouselHeight} - ${belowPicture}) * 0.5))` }} />;
