import Card from '@mui/material/Card';
import CircularProgress from '@mui/material/CircularProgress';

/** Shown while the account's wallet loads, or while one is being linked. */
export const WalletCardSkeleton = () => (
  <Card sx={{ display: 'grid', placeItems: 'center', height: 200, m: 5, borderRadius: 2 }}>
    <CircularProgress />
  </Card>
);
