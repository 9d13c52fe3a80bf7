/*
 * Draws a warning row with a button that starts connecting a wallet. The button and the dialogs
 * are given the same `connectWallet` object, so a click here acts on the state that the dialogs
 * receive.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { ConnectWalletDialogs } from '../shared/wallet/ConnectWalletDialogs';
import type { ConnectWallet } from '../shared/wallet/useConnectWallet';

/** An NFT needs a wallet to go to. */
export function NftWalletConnectPrompt({ connectWallet }: { connectWallet: ConnectWallet }) {
  const { t } = useTranslator('nftItemDetail');
  // The text takes the free width and wraps, while `flexShrink: 0` keeps the button from being
  // squeezed.
  return (
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
      <Icons.Error color="error" />
      <Typography variant="caption" component="p" sx={{ flex: 1 }}>
        {t('walletConnectDescription')}
      </Typography>
      <Button size="small" aria-haspopup="dialog" onClick={connectWallet.onOpen} sx={{ flexShrink: 0 }}>
        {t('connect')}
      </Button>
      <ConnectWalletDialogs connectWallet={connectWallet} />
    </Stack>
  );
}
