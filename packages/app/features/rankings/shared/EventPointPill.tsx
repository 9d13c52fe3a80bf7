import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';

/** Points earned for a ranking. */
export const EventPointPill = ({ point }: { point?: number | null }) => (
  <Box sx={{ position: 'relative', flex: 'none', minWidth: 80, borderRadius: 5, bgcolor: 'grey.100' }}>
    <Icons.EventPoint sx={{ position: 'absolute', top: -4, left: -4, fontSize: 20 }} />
    <Typography
      variant="subtitle2"
      component="span"
      sx={{ display: 'block', lineHeight: '20px', p: '0 0.5em 0 1.5em', textAlign: 'center' }}
    >
      {point || '---'}
    </Typography>
  </Box>
);
