/*
 * Links a crypto wallet to a fan or an artist once its owner proves control of it by signing a
 * text. `generate` writes such a message for the viewer, and `authorize` looks for an open message
 * that the signature fits, stores the wallet and uses the message up. Both come from one factory,
 * called once for each role.
 */
import { getAddress, verifyMessage } from 'ethers';
import { now } from '../world/clock.ts';
import { type Artist, artists, type User, users, type WalletType } from '../world/people.ts';
import { walletMessages, writeWalletMessage } from '../world/wallets.ts';
import { type Context, type Resolvers, viewer, viewerArtist } from './context.ts';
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

/** Whether the wallet has signed the text. */
function hasSigned(address: string, text: string, signature: string) {
  try {
    // `verifyMessage` recovers the signer's address from text and signature. Addresses may differ
    // in case, which carries only a checksum, so both are lowercased.
    return verifyMessage(text, signature).toLowerCase() === address.toLowerCase();
  } catch {
    return false; // Not a signature at all.
  }
}

/** Creates the mutations that link a wallet to a fan, or to an artist. An account with both roles has a wallet for each. */
function createWalletMutations(asArtist: boolean) {
  const findViewer = (context: Context): User | Artist => (asArtist ? viewerArtist(context) : viewer(context));

  return {
    generate(_: unknown, { inputs }: { inputs: { cryptoWalletType: WalletType } }, context: Context) {
      return { authToken: writeWalletMessage(findViewer(context).id, asArtist, inputs.cryptoWalletType) };
    },

    authorize(_: unknown, { inputs: { publicAddress, signature } }: Authorization, context: Context) {
      const { id, cryptoWallet } = findViewer(context);
      // The signature doesn't say which message it belongs to, so every unused, unexpired one of
      // this account and role is tried.
      const message = walletMessages
        .where((each) => each.userId === id && each.asArtist === asArtist && !each.used && each.expiredAt > now())
        .find(({ signatureMessage }) => hasSigned(publicAddress, signatureMessage, signature));
      if (!message) throw wrongSignature();
      // Comes after the signature check, so a wrong signature is reported as such even if a wallet
      // is linked. The message stays unused.
      if (cryptoWallet) throw alreadyLinked();
      // `getAddress` rejects mixed case with a wrong checksum; lowercasing first avoids that and
      // yields the standard spelling. The wallet type comes from the message, not from this call.
      const linked = { address: getAddress(publicAddress.toLowerCase()), walletType: message.walletType, connectedAt: now() };
      if (asArtist) artists.patch(id, { cryptoWallet: linked });
      else users.patch(id, { cryptoWallet: linked });
      // Marking the message as used keeps the same signature from being accepted again.
      return { ...linked, status: 'connected', authToken: walletMessages.patch(message.id, { used: true }) };
    },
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
