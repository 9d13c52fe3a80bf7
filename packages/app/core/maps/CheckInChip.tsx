import Typography from '@mui/material/Typography';

/** Marks a gacha or mission that is only for fans who are at a certain place. */
export const CheckInChip = () => (
  <Typography
    variant="subtitle2"
    component="span"
    sx={{ px: 2, lineHeight: '20px', borderRadius: '2px', bgcolor: 'secondary.dark', color: 'white' }}
  >
    CHECK-IN
  </Typography>
);
