interface WalletFailure {
  code?: unknown;
  message?: string;
}

/** An error of ethers, which may contain the wallet's own. */
interface EthersFailure extends WalletFailure {
  error?: WalletFailure;
}

/** The message of ethers when a wallet doesn't give the account: it is locked again, or the site may no longer ask. */
const accountWithheld = /^(invalid|no such) account$/;

const failure = (code: string | number, cause: unknown) => Object.assign(new Error(String(code), { cause }), { code });

/**
 * Unwraps the error of a wallet or a chain. Ethers wraps it in several lines of English, which include the signed data, and gives
 * it a code of its own. All code that calls a wallet or a chain throws the unwrapped error, for which `showError` has a text.
 */
export function walletError(error: unknown): unknown {
  const { code, message = '', error: inner } = (error ?? {}) as EthersFailure;
  // Wallets have several codes for a user's refusal; ethers knows them all.
  if (code === 'ACTION_REJECTED') return failure(4001, error);
  if (code === 'UNKNOWN_ERROR' && typeof inner?.code === 'number') return failure(inner.code, error);
  // Without a contract at the address, the chain's answer is empty and can't be decoded: most likely it is another network.
  if (code === 'BAD_DATA') return failure('CALL_EXCEPTION', error);
  if (accountWithheld.test(message)) return failure(4100, error);
  // A request that fails throws this type, in words of each browser's own.
  if (error instanceof TypeError) return failure('NETWORK_ERROR', error);
  return error;
}
