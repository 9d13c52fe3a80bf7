import { CryptoWalletConnectSheet } from './CryptoWalletConnectSheet';
import { InAppWalletCreateConfirmModal } from './InAppWalletCreateConfirmModal';
import type { ConnectWallet } from './useConnectWallet';

/** The dialogs of `useConnectWallet`. */
export const ConnectWalletDialogs = ({ connectWallet }: { connectWallet: ConnectWallet }) => (
  <>
    <CryptoWalletConnectSheet {...connectWallet.sheet} />
    <InAppWalletCreateConfirmModal {...connectWallet.confirmation} />
  </>
);
