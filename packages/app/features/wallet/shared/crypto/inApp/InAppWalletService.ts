import type { Eip1193Provider } from 'ethers';

/** The service that keeps wallets for people who have none of their own. It asks them on a page of its own. */
export interface InAppWalletService {
  /** Takes up the session of an earlier visit, or the one that its page has just opened. */
  init: () => Promise<void>;
  /** Leaves for the service's page. Rejects with `alreadyConnected` where a session is open. */
  connect: (login: InAppWalletLogin) => Promise<unknown>;
  /** Shows the wallet itself. */
  open: () => Promise<unknown> | unknown;
  /** The open session; null without one. */
  provider: () => InAppWalletSession | null;
  /** Tells each session that opens. */
  subscribe: (listener: () => void) => void;
  /** Ends the session on this device. */
  end: () => Promise<unknown>;
}

export interface InAppWalletLogin {
  idToken: string;
  /** Where its page leads back to. */
  redirectUrl: string;
}

export interface InAppWalletSession {
  /** Whose wallet it is. It outlives the sign-out here by a day. */
  userId: string;
  ethereum: Eip1193Provider;
}

/** `takeAnswer` gives what the service's page has sent back in the address, once. */
export type MakeInAppWalletService = (takeAnswer: () => string | null) => InAppWalletService;

export const alreadyConnected = 'Failed to connect with wallet. Already connected';
