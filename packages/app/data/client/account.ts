type Listener = (account: string | null, previous: string | null | undefined) => Promise<void> | void;

let current: string | null | undefined;
const listeners = new Set<Listener>();

/** The account whose data is shown: its id, null for a guest, undefined until it is known who is signed in. */
export function getCacheAccount() {
  return current;
}

/**
 * Switches to another account, with a GraphQL client and cache of its own. Call it at each sign-in and sign-out, right before the
 * screens know of it.
 * At start it restores the account's stored data; the first screen waits for that (300 ms at most).
 */
export async function setCacheAccount(account: string | null) {
  if (account === current) return;
  const previous = current;
  current = account;
  await Promise.all([...listeners].map((listener) => listener(account, previous)));
}

export function onAccountChange(listener: Listener) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
