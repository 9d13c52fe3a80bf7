/*
 * Centres the loading image in whatever height its parent gives it.
 */
import Box from '@mui/material/Box';
import { LoadingImage } from '~/core/widgets/LoadingImage';

export const NftCentredLoading = () => (
  <Box sx={{ display: 'grid', placeItems: 'center', height: '100%' }}>
    <LoadingImage />
  </Box>
);
