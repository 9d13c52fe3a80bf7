import { useState } from 'react';
import { requestAccessToken } from '~/core/auth/getAccessToken';
import { hasPassword } from '~/core/auth/hasPassword';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { CryptoWalletType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { connectInAppWallet } from './inApp/inAppWallet';
import { useInAppWalletRegistration } from './inApp/useInAppWalletRegistration';
import { getMetaMaskProvider, needsMetaMaskApp, requestWalletAccount } from './metaMask';
import { type AccountWallet, useAuthorizeWallet } from './useAuthorizeWallet';

interface ConnectWalletOptions extends AccountWallet {
  /** The message once MetaMask is linked. */
  connectedText: string;
  /** Runs in the tap on MetaMask. False: something else has to be done first. */
  beforeMetaMask?: () => boolean;
  /** Makes the wallet in the application without asking again. */
  createsAtOnce?: boolean;
  /** Leaves the sheet open once a wallet is linked. */
  staysOpen?: boolean;
  /** Failures go to the crash reports under this name, too. */
  crashTag?: string;
}

const loadWalletSigner = () => import('./walletSigner');

/** Links a wallet to the account, from the tap that opens the sheet. `ConnectWalletDialogs` renders its dialogs. */
export function useConnectWallet(options: ConnectWalletOptions) {
  const { walletAddress, isArtist, connectedText, beforeMetaMask, createsAtOnce, staysOpen, crashTag } = options;
  const { user } = useCurrentUser();
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('wallet');
  const authorize = useAuthorizeWallet(options);
  const { web3authWalletLoading } = useInAppWalletRegistration(options);
  const [open, setOpen] = useState(false);
  const [isConfirming, setConfirming] = useState(false);

  async function connectMetaMask() {
    if (needsMetaMaskApp() && !hasPassword(user)) throw new Error(t('passwordRequireModalContent'));
    // Before any other `await`: it may open a window, which browsers block later.
    const account = await requestWalletAccount();
    const { getWalletSigner } = await loadWalletSigner();
    const signer = await getWalletSigner(getMetaMaskProvider(), account);
    // Already linked when the sheet stayed open after the first time.
    if (!walletAddress) await authorize(CryptoWalletType.Metamask, signer, account);
    showMessage(connectedText, 'success');
  }

  /** Redirects to the service; `useInAppWalletRegistration` links the wallet afterwards. */
  async function createInAppWallet() {
    const idToken = await requestAccessToken({ forceUpdateToken: true });
    if (!user || !idToken) throw new Error('get jwtToke failed');
    await connectInAppWallet(idToken, { userId: user.uid, isArtist });
  }

  const [connect, connecting] = useAsyncAction(async (act: () => Promise<void>) => {
    try {
      await act();
    } catch (error) {
      if (crashTag) captureError(error, crashTag);
      showError(error);
    }
    setConfirming(false);
    if (!staysOpen) setOpen(false);
  });

  function onConnectWallet(kind: CryptoWalletType) {
    if (kind === CryptoWalletType.Web3auth) {
      if (createsAtOnce) void connect(createInAppWallet);
      else setConfirming(true);
    } else if (beforeMetaMask?.() !== false) {
      void connect(connectMetaMask);
    }
  }

  return {
    /** A wallet made in the application is being linked: the screen shows its placeholder. */
    isRegistering: web3authWalletLoading,
    /** Opens the sheet that offers the wallets. */
    onOpen() {
      setOpen(true);
      // Preloaded while the fan chooses. If it fails, the error is shown when the code is needed.
      loadWalletSigner().catch(() => undefined);
    },
    sheet: { open, connecting, onClose: () => setOpen(false), onConnectWallet },
    confirmation: {
      open: isConfirming,
      loading: connecting,
      onClose: () => setConfirming(false),
      onCreate: () => void connect(createInAppWallet),
    },
  };
}

export type ConnectWallet = ReturnType<typeof useConnectWallet>;
