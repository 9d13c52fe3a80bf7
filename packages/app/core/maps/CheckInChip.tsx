import Typography from '@mui/material/Typography';

/** Marks what only counts for fans who are there. */
export const CheckInChip = () => (
  <Typography
    variant="subtitle2"
    component="span"
    sx={{ px: 2, height: 20, lineHeight: '20px', borderRadius: '2px', bgcolor: 'secondary.dark', color: 'white' }}
  >
    CHECK-IN
  </Typography>
);
