interface WalletFailure {
  code?: unknown;
  message?: string;
}

/** Only the library's own errors carry these. */
interface LibraryFailure extends WalletFailure {
  error?: WalletFailure;
}

/** What the library says when a wallet doesn't give the account: it is locked again, or the site may no longer ask. */
const withheld = /^(invalid|no such) account$/;

const failure = (code: string | number, cause: unknown) => Object.assign(new Error(String(code), { cause }), { code });

/**
 * What the wallet or the chain itself said. The library around them wraps it in lines of English that hold the signed
 * data too, under a code of its own. Whoever calls a wallet or a chain throws this, and `showError` finds the text.
 */
export function walletError(error: unknown): unknown {
  const { code, message = '', error: inner } = (error ?? {}) as LibraryFailure;
  // Wallets have several numbers for a user's no; the library knows them all.
  if (code === 'ACTION_REJECTED') return failure(4001, error);
  if (code === 'UNKNOWN_ERROR' && typeof inner?.code === 'number') return failure(inner.code, error);
  // Where there is no contract the chain answers nothing, which can't be read: most likely it is another network.
  if (code === 'BAD_DATA') return failure('CALL_EXCEPTION', error);
  if (withheld.test(message)) return failure(4100, error);
  // A request that fails throws this type, in words of each browser's own.
  if (error instanceof TypeError) return failure('NETWORK_ERROR', error);
  return error;
}
