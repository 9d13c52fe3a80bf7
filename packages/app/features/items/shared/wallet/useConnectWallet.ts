import { useState } from 'react';
import { captureError } from '~/core/device/captureError';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { loadBundle } from '~/core/router/loadBundle';
import { CryptoWalletType } from '~/data/types/schema.generated';
import { ensureMetaMask } from './metaMask';
import { type AccountWallet, useAuthorizeWallet } from './useAuthorizeWallet';

interface ConnectWalletOptions extends AccountWallet {
  /** Said once MetaMask is linked. */
  connectedText: string;
  /** Runs in the tap on MetaMask. False: something else has to be done first. */
  beforeMetaMask?: () => boolean;
  /** Makes the wallet in the application without asking again. */
  isCreatedAtOnce?: boolean;
  /** Leaves the sheet open once a wallet is linked. */
  staysOpen?: boolean;
  /** Failures go to the crash reports under this name, too. */
  crashTag?: string;
}

/** Linking a wallet to the account, from the tap that opens the sheet. `ConnectWalletDialogs` draws what it asks. */
export function useConnectWallet(options: ConnectWalletOptions) {
  const { walletAddress, connectedText, beforeMetaMask, staysOpen, crashTag } = options;
  const { showError, showMessage } = useMessage();
  const authorize = useAuthorizeWallet(options);
  const [open, setOpen] = useState(false);

  async function connectMetaMask() {
    // First of all, and in the tap: it may open a window.
    ensureMetaMask();
    const { getMetaMaskSigner } = await loadBundle(() => import('./metaMaskSigner'));
    const signer = await getMetaMaskSigner();
    // A sheet that stays open offers it once more.
    if (!walletAddress) await authorize(CryptoWalletType.Metamask, signer);
    showMessage(connectedText, 'success');
  }

  const [connect, connecting] = useOneAtATime(async (act: () => Promise<void>) => {
    try {
      await act();
    } catch (error) {
      if (crashTag) captureError(error, crashTag);
      showError(error);
    }
    if (!staysOpen) setOpen(false);
  });

  return {
    /** Opens the sheet that offers the wallets. */
    onOpen: () => setOpen(true),
    dialogs: {
      open,
      connecting,
      onClose: () => setOpen(false),
      onConnectWallet(kind: CryptoWalletType) {
        if (kind === CryptoWalletType.Metamask && beforeMetaMask?.() !== false) void connect(connectMetaMask);
      },
    },
  };
}

export type ConnectWallet = ReturnType<typeof useConnectWallet>;
