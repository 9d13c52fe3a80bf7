/*
 * Builds the cards for an account with a linked wallet and for one without. Both put their content
 * into the same frame, `WalletCard`. In the first, the address feeds the identicon, the copy
 * button and the balance hook, whose result goes on to `CryptoWalletBalance`. The second explains
 * why a wallet is needed and passes the tap to `onConnect`; it opens no dialog itself.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { CryptoWalletAddress } from './CryptoWalletAddress';
import { CryptoWalletBalance } from './CryptoWalletBalance';
import { useCryptoWalletBalance } from './useCryptoWalletBalance';
import { WalletIdenticon } from './WalletIdenticon';

/**
 * Shared by both cards below, so the heading and the layout stay the same whether or not a wallet
 * is linked.
 */
const WalletCard = ({ children }: { children: ReactNode }) => {
  const { t } = useTranslator('wallet');
  return (
    <Card component="section" sx={card}>
      <Typography variant="h6" component="h2">
        {t('connectWallet')}
      </Typography>
      {children}
    </Card>
  );
};

interface WalletCryptoCardProps {
  displayName: string;
  walletAddress: string;
  /** What can be done with this wallet. */
  children?: ReactNode;
}

/** The wallet that is linked to an account, and what it holds. */
export function WalletCryptoCard({ displayName, walletAddress, children }: WalletCryptoCardProps) {
  // Called here and not in the shared frame, so the card that only offers to link a wallet, and
  // has no address, looks up no balance.
  const balance = useCryptoWalletBalance(walletAddress);
  return (
    <WalletCard>
      <Stack spacing={2} sx={{ alignItems: 'center' }}>
        <WalletIdenticon walletAddress={walletAddress} />
        <Typography variant="subtitle1" component="p">
          {displayName}
        </Typography>
        <CryptoWalletAddress cryptoWalletAddress={walletAddress} />
      </Stack>
      <CryptoWalletBalance cryptoWalletBalance={balance} />
      {children}
    </WalletCard>
  );
}

/** Offers to link a wallet; `description` says what for. */
export function WalletConnectCard({ description, onConnect }: { description: string; onConnect: () => void }) {
  const { t } = useTranslator('wallet');
  return (
    <WalletCard>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', textAlign: 'start' }}>
        <Icons.Info sx={{ color: 'warning.main' }} />
        <Typography variant="caption" component="p">
          {description}
        </Typography>
      </Stack>
      <Button size="large" aria-haspopup="dialog" onClick={onConnect} sx={{ width: 244 }}>
        {t('connect')}
      </Button>
    </WalletCard>
  );
}

/**
 * `overflowWrap` lets a long display name without spaces break inside the card instead of running
 * over its edge.
 */
const card = {
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 4,
  m: 5,
  p: 6,
  borderRadius: 2,
  textAlign: 'center',
  overflowWrap: 'anywhere',
} as const;
