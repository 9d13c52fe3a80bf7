import { getAddress, isAddress, isHex, recoverMessageAddress } from 'viem';
import { now } from '../world/clock.ts';
import { type Artist, artists, type User, users, type WalletType } from '../world/people.ts';
import { type WalletMessage, walletMessages, writeWalletMessage } from '../world/wallets.ts';
import { asyncMutation, type Context, type Resolvers, viewer, viewerArtist } from './context.ts';
import { Refusal } from './refusal.ts';

const wrongSignature = () =>
  new Refusal(
    { ja: '署名を確認できませんでした。もう一度お試しください。', en: 'The signature could not be verified. Please try again.' },
    { errorCode: 'WRONG_SIGNATURE' },
  );

const alreadyLinked = () =>
  new Refusal(
    { ja: 'すでにウォレットが連携されています。', en: 'A wallet has been connected already.' },
    { errorCode: 'WALLET_ALREADY_LINKED' },
  );

interface Authorization {
  inputs: { publicAddress: string; signature: string };
}

const isUsable = ({ used, expiredAt }: WalletMessage) => !used && expiredAt > now();

async function recoverSigner(message: string, signature: string) {
  if (!isHex(signature)) return undefined;
  return recoverMessageAddress({ message, signature }).catch(() => undefined);
}

/** Creates the mutations that link a wallet to a fan, or to an artist. An account with both roles has a wallet for each. */
function createWalletMutations(asArtist: boolean) {
  const findViewer = (context: Context): User | Artist => (asArtist ? viewerArtist(context) : viewer(context));

  return {
    generate(_: unknown, { inputs }: { inputs: { cryptoWalletType: WalletType } }, context: Context) {
      return { authToken: writeWalletMessage(findViewer(context).id, asArtist, inputs.cryptoWalletType) };
    },

    authorize: asyncMutation(
      async ({ inputs: { publicAddress, signature } }: Authorization, context) => {
        const { id } = findViewer(context);
        if (!isAddress(publicAddress, { strict: false })) throw wrongSignature();
        const address = getAddress(publicAddress);
        for (const message of walletMessages.where((each) => each.userId === id && each.asArtist === asArtist && isUsable(each)))
          if ((await recoverSigner(message.signatureMessage, signature)) === address) return { address, messageId: message.id };
        throw wrongSignature();
      },
      ({ address, messageId }, context) => {
        const { id, cryptoWallet } = findViewer(context);
        const message = walletMessages.get(messageId);
        if (!message || !isUsable(message)) throw wrongSignature();
        if (cryptoWallet) throw alreadyLinked();
        const linked = { address, walletType: message.walletType, connectedAt: now() };
        if (asArtist) artists.patch(id, { cryptoWallet: linked });
        else users.patch(id, { cryptoWallet: linked });
        return { ...linked, status: 'connected', authToken: walletMessages.patch(messageId, { used: true }) };
      },
    ),
  };
}

const fanWallets = createWalletMutations(false);
const artistWallets = createWalletMutations(true);

export const walletResolvers: Resolvers = {
  Mutation: {
    generateWalletSignatureMessage: fanWallets.generate,
    authorizeWallet: fanWallets.authorize,
    artistGenerateWalletSignatureMessage: artistWallets.generate,
    artistAuthorizeWallet: artistWallets.authorize,
  },
};
