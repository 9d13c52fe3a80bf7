import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { hasWalletAnswer } from '~/core/router/urlSecrets';
import { onAccountChange } from '~/data/client/account';
import { CryptoWalletType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { type AccountWallet, useAuthorizeWallet } from '../useAuthorizeWallet';
import { getInAppWalletSigner, initInAppWallet } from './inAppWallet';
import { activeMark, createMark, removeMark } from './registrationMark';

/** One at a time, whichever screen began it. */
let isRegistering = false;
onAccountChange(() => void (isRegistering = false));

/** Links the wallet that this user has just created in the application, also after the redirect to the service's page and back. */
export function useInAppWalletRegistration(wallet: AccountWallet) {
  const { loading, walletAddress, isArtist } = wallet;
  const { user } = useCurrentUser();
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('wallet');
  const authorize = useAuthorizeWallet(wallet);
  const mark = useReactiveVar(activeMark);
  const isOwn = !!user && mark === createMark(user.uid, isArtist);
  const web3authWalletLoading = isOwn && !loading && !walletAddress;

  const register = useEffectEvent(async () => {
    if (!user || isRegistering) return;
    isRegistering = true;
    try {
      const signer = await getInAppWalletSigner(user.uid);
      if (signer) {
        await authorize(CryptoWalletType.Web3auth, signer, signer.address);
        showMessage(t('walletCreated'), 'success');
      }
    } catch (error) {
      showError(error);
    }
    // After a refusal too: only another tap may ask again.
    removeMark();
    isRegistering = false;
  });

  useEffect(() => {
    if (web3authWalletLoading) void register();
    else if (isOwn && walletAddress) removeMark();
  }, [web3authWalletLoading, isOwn, walletAddress]);

  // The user may come back from the service's page after only looking at the wallet. That session, too, must be read from
  // the address.
  useEffect(() => {
    if (hasWalletAnswer()) initInAppWallet().catch(() => undefined);
  }, []);

  return { web3authWalletLoading };
}
