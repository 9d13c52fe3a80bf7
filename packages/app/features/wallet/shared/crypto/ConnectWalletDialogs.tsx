import { CryptoWalletConnectSheet } from './CryptoWalletConnectSheet';
import { InAppWalletCreateConfirmModal } from './InAppWalletCreateConfirmModal';
import type { ConnectWallet } from './useConnectWallet';

/** Everything that `useConnectWallet` asks. */
export const ConnectWalletDialogs = ({ connectWallet }: { connectWallet: ConnectWallet }) => (
  <>
    <CryptoWalletConnectSheet {...connectWallet.sheet} />
    <InAppWalletCreateConfirmModal {...connectWallet.confirmation} />
  </>
);
