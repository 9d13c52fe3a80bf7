import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';

/** Points earned for a ranking. */
export const EventPointPill = ({ point }: { point?: number | null }) => (
  <Box sx={{ position: 'relative', flex: 'none', width: 80, height: 20, borderRadius: 5, bgcolor: 'grey.100' }}>
    <Icons.EventPoint sx={{ position: 'absolute', top: -4, left: -4, fontSize: 20 }} />
    <Typography variant="subtitle2" component="span" sx={{ display: 'block', lineHeight: '20px', pl: 3, textAlign: 'center' }}>
      {point || '---'}
    </Typography>
  </Box>
);
