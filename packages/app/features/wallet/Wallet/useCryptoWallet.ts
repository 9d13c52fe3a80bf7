import { useState } from 'react';
import { requestAccessToken } from '~/core/auth/getAccessToken';
import { hasPassword } from '~/core/auth/hasPassword';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { openExternalLink } from '~/core/links/useExternalLink';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { openInAppWallet } from '../shared/crypto/inApp/inAppWallet';
import { isMetaMaskInstalled } from '../shared/crypto/metaMask';
import { useConnectWallet } from '../shared/crypto/useConnectWallet';
import type { WalletQuery } from './Wallet.generated';

export interface CryptoWalletProps {
  /** Undefined until it is loaded. */
  account: WalletQuery['user'] | undefined;
  refetch: () => Promise<{ data?: WalletQuery }>;
}

/** The dialogs that may have to come before MetaMask, in their order. */
type Step = 'passwordRequired' | 'password' | 'guide';

/** Opens the crypto wallet that is linked to the fan's account, or links one. */
export function useCryptoWallet({ account, refetch }: CryptoWalletProps) {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { t } = useTranslator('wallet');
  const { routerPages } = useRouter();
  const [step, setStep] = useState<Step | null>(null);

  /** On a phone, MetaMask's own browser has to open this application, and knows no other sign-in than by password. */
  function beforeMetaMask() {
    const missing = !hasPassword(user) ? 'passwordRequired' : isMetaMaskInstalled() || getPlatform() === 'web' ? null : 'guide';
    setStep(missing);
    return missing === null;
  }

  const connectWallet = useConnectWallet({
    walletAddress: account?.cryptoWallet?.address,
    loading: !account,
    refetch: async () => (await refetch()).data?.user?.cryptoWallet?.address,
    connectedText: t('connected'),
    crashTag: 'walletTemplate',
    beforeMetaMask,
  });

  const [open, isOpening] = useAsyncAction(async () => {
    // The service's page can't redirect back into the phone app, so the wallet opens on the website.
    if (getPlatform() !== 'web') return openExternalLink(`https://${EnvironmentConfig.domain}${routerPages.Wallet}`);
    const idToken = await requestAccessToken({ forceUpdateToken: true });
    if (!user || !idToken) throw new Error('get jwtToke failed');
    await openInAppWallet(idToken, user.uid);
  });

  return {
    step,
    setStep,
    connectWallet,
    isOpening,
    onOpen: () => void open().catch(showError),
  };
}
