/*
 * Shows a coin's picture beside a balance that arrives as text. The entry of `sizes` gives the
 * picture's measure, which is also the text's line height, and the rest of that entry styles the
 * text.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { StorageImage } from '~/core/widgets/StorageImage';

interface CryptoWalletBalanceProps {
  /** In whole coins; empty until it is known. */
  cryptoWalletBalance: string;
  size?: 'large';
  /**
   * Part of the picture's path: 'polygon' loads `images/nft/polygon.png`.
   */
  cryptoCurrency?: 'polygon';
}

/**
 * While the balance is empty, `minWidth` already holds its place, so the centred picture doesn't
 * jump when a short number arrives.
 */
const sizes = { large: { picture: 40, fontSize: 32, minWidth: 120 } };

export function CryptoWalletBalance(props: CryptoWalletBalanceProps) {
  const { cryptoWalletBalance, size = 'large', cryptoCurrency = 'polygon' } = props;
  const { picture, ...text } = sizes[size];
  return (
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center', justifyContent: 'center' }}>
      <StorageImage target="common" src={`images/nft/${cryptoCurrency}.png`} alt="" width={picture} height={picture} />
      <Typography component="p" sx={{ fontFamily: 'Oswald', lineHeight: `${picture}px`, textAlign: 'start', ...text }}>
        {cryptoWalletBalance.slice(0, 8)}
      </Typography>
    </Stack>
  );
}
