import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { awaitWalletAnswer, takeWalletAnswer } from '~/core/router/urlSecrets';
import { setRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { alreadyConnected, type InAppWalletService, type MakeInAppWalletService } from './InAppWalletService';
import { leaveMark, nameMark, removeMark, showMark } from './registrationMark';

/** The code behind it weighs more than a whole start. */
async function loadMaker(): Promise<MakeInAppWalletService> {
  const { inAppWallet } = EnvironmentConfig.standIns;
  return (await (inAppWallet ? import(/* @vite-ignore */ inAppWallet) : import('./makeInAppWalletService'))).default;
}

/** Somebody has agreed to a wallet on the service's page, and this page load has still to find it. */
let isAwaited = false;

function takeAnswer() {
  const answer = takeWalletAnswer();
  try {
    const told = new URLSearchParams(answer?.slice(1)).get('b64Params');
    isAwaited = !!told && !JSON.parse(atob(told.replaceAll('-', '+').replaceAll('_', '/'))).error;
  } catch {
    // An answer that only the service's own code can read.
  }
  return answer;
}

let service: InAppWalletService | undefined;
let starting: Promise<InAppWalletService> | undefined;

/** Once per page load; after a failure, say without a network, again. */
export function initInAppWallet(): Promise<InAppWalletService> {
  starting ??= start().catch((error: unknown) => {
    starting = undefined;
    throw error;
  });
  return starting;
}

async function start() {
  if (!service) {
    service = (await loadMaker())(takeAnswer);
    service.subscribe(showMark);
  }
  await service.init();
  return service;
}

/** The service with no session but this user's. Another one's wallet must neither be shown nor linked. */
async function getServiceFor(userId: string) {
  const started = await initInAppWallet();
  const session = started.provider();
  if (session && session.userId !== userId) await started.end();
  return started;
}

export interface WalletOwner {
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
 * Makes the wallet, or takes up the one that there is. The page may leave for the service's own and come back, so that
 * nothing after it is sure to run; `useInAppWalletRegistration` links the wallet.
 */
export async function connectInAppWallet(idToken: string, { userId, isArtist }: WalletOwner) {
  const started = await getServiceFor(userId);
  leaveMark(nameMark(userId, isArtist));
  try {
    await login(started, idToken);
  } catch (error) {
    removeMark();
    throw error;
  }
  if (started.provider()) showMark();
}

/** Shows the wallet that this user has. */
export async function openInAppWallet(idToken: string, userId: string) {
  const started = await getServiceFor(userId);
  if (!started.provider()) await login(started, idToken);
  // Else the page is on its way to the service's own.
  if (started.provider()) await started.open();
}

/** What signs for this user's wallet; null when nobody has agreed to have one. Rejects where one was agreed to and can't be reached. */
export async function getInAppWalletSigner(userId: string) {
  const session = (await getServiceFor(userId)).provider();
  const wasAwaited = isAwaited;
  isAwaited = false;
  if (!session && wasAwaited) throw new Error('NETWORK_ERROR');
  if (!session) return null;
  const { getWalletSigner } = await import('../walletSigner');
  return getWalletSigner(session.ethereum);
}
