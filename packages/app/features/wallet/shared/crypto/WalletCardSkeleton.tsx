import Card from '@mui/material/Card';
import CircularProgress from '@mui/material/CircularProgress';

/** While nobody knows yet whether a wallet is linked, or while one is. */
export const WalletCardSkeleton = () => (
  <Card sx={{ display: 'grid', placeItems: 'center', height: 200, m: 5, borderRadius: 2 }}>
    <CircularProgress />
  </Card>
);
