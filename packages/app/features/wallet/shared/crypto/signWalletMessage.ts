import type { Signer } from 'ethers';
import { walletError } from './walletError';

/** Signs exactly this text, with its line breaks: the server compares it. */
export async function signWalletMessage(signer: Signer, message: string) {
  try {
    return await signer.signMessage(message);
  } catch (error) {
    throw walletError(error);
  }
}
