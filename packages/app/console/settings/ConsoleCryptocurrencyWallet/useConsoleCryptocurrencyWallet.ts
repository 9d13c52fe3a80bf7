/*
 * Loads the artist's wallet and joins it with the shared connect flow, called with `isArtist`. The
 * page counts as loading until data arrives and again while a wallet is being registered.
 */
import { useMessage } from '~/core/messages/useMessage';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { useConnectWallet } from '~/features/wallet/shared/crypto/useConnectWallet';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistCryptoWalletDocument } from './ConsoleCryptocurrencyWallet.generated';

export function useConsoleCryptocurrencyWallet() {
  const { showError } = useMessage();
  const { t } = useTranslator('wallet');
  const answer = useQuery(ArtistCryptoWalletDocument, { onError: showError });
  const { data, refetch } = answer;
  const { displayName = '', cryptoWallet } = data?.artist ?? {};
  // Empty both before loading and without a wallet, so the connect flow also gets `loading` to
  // tell the two apart.
  const walletAddress = cryptoWallet?.address ?? '';

  const connectWallet = useConnectWallet({
    isArtist: true,
    walletAddress,
    loading: !data,
    // Returns the address from the fresh answer, since `walletAddress` in this closure still holds
    // the earlier one.
    refetch: async () => (await refetch()).data?.artist?.cryptoWallet?.address,
    connectedText: t('connected'),
    crashTag: 'ConsoleCryptocurrencyWalletTemplate',
  });

  return {
    state: {
      loading: !data || connectWallet.isRegistering,
      failure: getLoadFailure(answer, data),
      cryptoWallet: { displayName, walletAddress },
      connectWallet,
    },
    actions: {},
  };
}
