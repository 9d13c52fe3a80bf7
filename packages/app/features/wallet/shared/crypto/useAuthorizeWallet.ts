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

/** The wallet of an account, as a screen's own query tells it. */
export interface AccountWallet {
  /** The artist's wallet in place of the fan's; who is both has one as each. */
  isArtist?: boolean;
  /** Empty or missing: none is linked. */
  walletAddress: string | null | undefined;
  /** The server hasn't told yet, or couldn't be asked: that isn't the same as none. */
  loading: boolean;
  /** Asks the server anew. Resolves with the address. */
  refetch: () => Promise<string | null | undefined>;
}

/** Links a wallet to the account for good, by a text of the server's that the wallet signs. */
export function useAuthorizeWallet({ isArtist, refetch }: Pick<AccountWallet, 'isArtist' | 'refetch'>) {
  const { t } = useTranslator('wallet');
  const [askAsFan] = useMutation(GenerateWalletSignatureMessageDocument);
  const [askAsArtist] = useMutation(ArtistGenerateWalletSignatureMessageDocument);
  const [authorizeFan] = useMutation(AuthorizeWalletDocument);
  const [authorizeArtist] = useMutation(ArtistAuthorizeWalletDocument);

  async function getSignatureMessage(cryptoWalletType: CryptoWalletType) {
    const variables = { cryptoWalletType };
    const wallet = isArtist
      ? (await askAsArtist({ variables })).data.artistGenerateWalletSignatureMessage
      : (await askAsFan({ variables })).data.generateWalletSignatureMessage;
    const message = wallet?.authToken?.signatureMessage;
    if (!message) throw new Error(t('signatureError'));
    return message;
  }

  // The address goes as the wallet gives it: the library writes it in another way, and a server may compare texts.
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
