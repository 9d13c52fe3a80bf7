/*
 * Passes the `dialogs` part of what `useConnectWallet` returns to the wallet sheet; the open and
 * connecting state stays in that hook.
 */
import { CryptoWalletConnectSheet } from './CryptoWalletConnectSheet';
import type { ConnectWallet } from './useConnectWallet';

/** Everything that `useConnectWallet` asks. */
export function ConnectWalletDialogs({ connectWallet: { dialogs } }: { connectWallet: ConnectWallet }) {
  const { open, connecting, onClose, onConnectWallet } = dialogs;
  return <CryptoWalletConnectSheet open={open} connecting={connecting} onClose={onClose} onConnectWallet={onConnectWallet} />;
}
