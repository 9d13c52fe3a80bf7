/*
 * Lays a bonus title over its background image, fading it in.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Fade } from 'morvel-ui';
import { StorageImage } from '~/core/widgets/StorageImage';

/**
 * The ratio reserves the height before the image has loaded: a width of 280 gives a height of 76.
 * `inset: 0` stretches the title's layer over the whole box.
 */
export const BonusTitleBanner = ({ title }: { title: string }) => (
  <Box sx={{ position: 'relative', width: '100%', aspectRatio: '280 / 76' }}>
    <StorageImage target="common" src="images/bonus/loginbonus_title_bg.svg" width="100%" height="100%" />
    <Fade in sx={{ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center', pb: '6px' }}>
      <Typography variant="h5" component="h2" color="white">
        {title}
      </Typography>
    </Fade>
  </Box>
);
