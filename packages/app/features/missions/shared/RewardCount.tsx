import Typography from '@mui/material/Typography';

/** How many of a reward there are, shown below its image. */
export const RewardCount = ({ sign, count }: { sign: 'x' | '×'; count: number | null | undefined }) => (
  <Typography variant="subtitle2" component="span" sx={{ px: 3, borderRadius: 5, bgcolor: 'grey.100' }}>
    {`${sign}${count ?? 0}`}
  </Typography>
);
