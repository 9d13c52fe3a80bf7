import type { Signer } from 'ethers';
import { retryUntilAnswered } from '~/data/client/retryUntilAnswered';
import { useMutation } from '~/data/client/useMutation';
import type { CryptoWalletType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import {
  ArtistAuthorizeWalletDocument,
  ArtistGenerateWalletSignatureMessageDocument,
  AuthorizeWalletDocument,
  GenerateWalletSignatureMessageDocument,
} from './AuthorizeWallet.generated';
import { signWalletMessage } from './signWalletMessage';

/** The wallet of an account, as the screen's own query returns it. */
export interface AccountWallet {
  /** The artist's wallet instead of the fan's; somebody who is both has one as each. */
  isArtist?: boolean;
  /** Empty or missing: none is linked. */
  walletAddress: string | null | undefined;
  /** Also true if the wallet couldn't be loaded: that isn't the same as none. */
  loading: boolean;
  /** Refetches the wallet. Resolves with its address. */
  refetch: () => Promise<string | null | undefined>;
}

/** Links a wallet to the account, which can't be undone: the wallet signs a message of the server. */
export function useAuthorizeWallet({ isArtist, refetch }: Pick<AccountWallet, 'isArtist' | 'refetch'>) {
  const { t } = useTranslator('wallet');
  const [generateFanMessage] = useMutation(GenerateWalletSignatureMessageDocument);
  const [generateArtistMessage] = useMutation(ArtistGenerateWalletSignatureMessageDocument);
  const [authorizeFan] = useMutation(AuthorizeWalletDocument);
  const [authorizeArtist] = useMutation(ArtistAuthorizeWalletDocument);

  async function getSignatureMessage(cryptoWalletType: CryptoWalletType) {
    const variables = { cryptoWalletType };
    const wallet = isArtist
      ? (await generateArtistMessage({ variables })).data.artistGenerateWalletSignatureMessage
      : (await generateFanMessage({ variables })).data.generateWalletSignatureMessage;
    const message = wallet?.authToken?.signatureMessage;
    if (!message) throw new Error(t('signatureError'));
    return message;
  }

  // `publicAddress` is sent as the wallet gives it: ethers changes its letter case, and a server may compare strings.
  return async (cryptoWalletType: CryptoWalletType, signer: Signer, publicAddress: string) => {
    const signature = await signWalletMessage(signer, await getSignatureMessage(cryptoWalletType));
    const variables = { inputs: { publicAddress, signature } };
    try {
      await (isArtist ? authorizeArtist({ variables }) : authorizeFan({ variables }));
    } catch (error) {
      // The signature is another one each time, so another try would be refused if this one was done.
      const linked = await refetch().catch(() => undefined);
      if (linked?.toLowerCase() !== publicAddress.toLowerCase()) throw error;
    }
    // The wallet is linked, even if this fails: an error message would say the opposite.
    await refetch().catch(() => void retryUntilAnswered(refetch));
  };
}
