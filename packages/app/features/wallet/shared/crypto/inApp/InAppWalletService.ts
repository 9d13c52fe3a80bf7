import type { Eip1193Provider } from 'ethers';

/** The service that creates and hosts wallets for users who have none. It asks for their consent on a page of its own. */
export interface InAppWalletService {
  /** Restores the session of an earlier visit, or reads the one that its page has just opened. */
  init: () => Promise<void>;
  /** Redirects to the service's page. Rejects with `alreadyConnected` where a session is open. */
  connect: (login: InAppWalletLogin) => Promise<unknown>;
  /** Shows the wallet itself. */
  open: () => Promise<unknown> | unknown;
  /** The open session; null without one. */
  provider: () => InAppWalletSession | null;
  /** Calls the listener for each session that opens. */
  subscribe: (listener: () => void) => void;
  /** Ends the session on this device. */
  end: () => Promise<unknown>;
}

interface InAppWalletLogin {
  idToken: string;
  /** Where the service's page redirects back to. */
  redirectUrl: string;
}

export interface InAppWalletSession {
  /** The wallet's owner. The session outlives a sign-out here by a day. */
  userId: string;
  ethereum: Eip1193Provider;
}

/** `takeAnswer` returns what the service's page has sent back in the URL, but only once. */
export type MakeInAppWalletService = (takeAnswer: () => string | null) => InAppWalletService;

export const alreadyConnected = 'Failed to connect with wallet. Already connected';
