import { awaitWalletAnswer, takeWalletAnswer } from '~/core/router/urlSecrets';
import { setRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { alreadyConnected, type InAppWalletService } from './InAppWalletService';
import { activateMark, createMark, removeMark, storeMark } from './registrationMark';

/** The user has agreed to a wallet on the service's page, and its session hasn't been read yet. */
let isSessionExpected = false;

function takeAnswer() {
  const answer = takeWalletAnswer();
  try {
    const params = new URLSearchParams(answer?.slice(1)).get('b64Params');
    isSessionExpected = !!params && !JSON.parse(atob(params.replaceAll('-', '+').replaceAll('_', '/'))).error;
  } catch {
    // An answer that only the service's own code can read.
  }
  return answer;
}

let service: InAppWalletService | undefined;
let starting: Promise<InAppWalletService> | undefined;

/** Starts the service once per page load. After a failure, such as without a network, the next call tries again. */
export function initInAppWallet(): Promise<InAppWalletService> {
  starting ??= start().catch((error: unknown) => {
    starting = undefined;
    throw error;
  });
  return starting;
}

async function start() {
  if (!service) {
    // Loaded on demand: this code is larger than everything else that loads at start-up.
    const { default: makeInAppWalletService } = await import('./makeInAppWalletService');
    service = makeInAppWalletService(takeAnswer);
    service.subscribe(activateMark);
  }
  await service.init();
  return service;
}

/** Starts the service, and ends the session of any other user, whose wallet must neither be shown nor linked. */
async function getServiceFor(userId: string) {
  const started = await initInAppWallet();
  const session = started.provider();
  if (session && session.userId !== userId) await started.end();
  return started;
}

interface WalletOwner {
  userId: string;
  isArtist?: boolean;
}

async function login(started: InAppWalletService, idToken: string) {
  const { origin, pathname, search } = window.location;
  await setRedirectAfterLogin(pathname);
  awaitWalletAnswer(true);
  try {
    // Without the hash: a link may have put somebody else's answer there.
    await started.connect({ idToken, redirectUrl: origin + pathname + search });
  } catch (error) {
    awaitWalletAnswer(false);
    if ((error as Error).message !== alreadyConnected) throw error;
  }
}

/**
 * Creates this user's wallet, or connects the existing one. This may redirect to the service's page and back, so code after the call
 * may never run; `useInAppWalletRegistration` links the wallet.
 */
export async function connectInAppWallet(idToken: string, { userId, isArtist }: WalletOwner) {
  const started = await getServiceFor(userId);
  storeMark(createMark(userId, isArtist));
  try {
    await login(started, idToken);
  } catch (error) {
    removeMark();
    throw error;
  }
  if (started.provider()) activateMark();
}

/** Shows the wallet that this user has. */
export async function openInAppWallet(idToken: string, userId: string) {
  const started = await getServiceFor(userId);
  if (!started.provider()) await login(started, idToken);
  // Otherwise the page is being redirected to the service.
  if (started.provider()) await started.open();
}

/** The signer for this user's wallet; null if the user hasn't agreed to one. Rejects if they have, and it can't be reached. */
export async function getInAppWalletSigner(userId: string) {
  const session = (await getServiceFor(userId)).provider();
  const wasExpected = isSessionExpected;
  isSessionExpected = false;
  if (!session && wasExpected) throw new Error('NETWORK_ERROR');
  if (!session) return null;
  const { getWalletSigner } = await import('../walletSigner');
  return getWalletSigner(session.ethereum);
}
