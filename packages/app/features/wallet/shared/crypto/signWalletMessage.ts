import type { Signer } from 'ethers';
import { walletError } from './walletError';

/** Exactly this text, line breaks and all: the server compares. */
export async function signWalletMessage(signer: Signer, message: string) {
  try {
    return await signer.signMessage(message);
  } catch (error) {
    throw walletError(error);
  }
}
