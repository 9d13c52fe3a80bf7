import { readDraft, removeDraft, saveDraft } from '../storage/drafts';
import { type EntryState, entryState } from './dialogHistory';

/*
 * Removes secrets from the URL: the code of a password-reset mail, and the answer of the in-app wallet's service. `location.ts`
 * calls `hideSecrets` as it loads and with every navigation, before any other code can read the URL.
 */

/**
 * Moves the code of a reset mail from the URL into the history entry's state, which survives a reload. Whoever has the code can
 * take the account, and analytics and crash reports copy the URL.
 */
function hideResetCode() {
  const address = new URL(window.location.href);
  const resetCode = address.searchParams.get('oobCode');
  if (resetCode === null) return;
  address.searchParams.delete('oobCode');
  window.history.replaceState({ ...entryState(), resetCode } satisfies EntryState, '', address);
}

/** The query string as pages expect it, with the hidden reset code put back. */
export function readSearch() {
  const { search } = window.location;
  const { resetCode } = entryState();
  return resetCode ? `?${new URLSearchParams([...new URLSearchParams(search), ['oobCode', resetCode]])}` : search;
}

const awaitedAnswer = 'walletAnswer';

/** Call with true just before the page leaves for the in-app wallet's service, and with false if it stays after all. */
export function awaitWalletAnswer(isLeaving: boolean) {
  if (isLeaving) saveDraft(awaitedAnswer, undefined, true);
  else removeDraft(awaitedAnswer);
}

/** Anybody can send a link with an answer, so one counts only in the tab that left for it, and only on its next page load. */
let isAnswerAwaited = readDraft(awaitedAnswer, undefined) === true;
removeDraft(awaitedAnswer);
// Back may restore the page from the back/forward cache: the tab has returned then without a page load.
window.addEventListener('pageshow', ({ persisted }) => persisted && awaitWalletAnswer(false));

let walletAnswer: string | null = null;

/**
 * Moves the wallet service's answer from the URL into memory, for the service's own code. Whoever has it can restore the wallet's
 * key.
 */
function hideWalletAnswer() {
  const { hash, pathname, search } = window.location;
  const isAwaited = isAnswerAwaited;
  isAnswerAwaited = false;
  if (!new URLSearchParams(hash.slice(1)).has('b64Params')) return;
  if (isAwaited) walletAnswer = hash;
  window.history.replaceState(window.history.state, '', pathname + search);
}

export const hasWalletAnswer = () => walletAnswer !== null;

/** Returns the answer with its "#", and clears it. */
export function takeWalletAnswer() {
  const answer = walletAnswer;
  walletAnswer = null;
  return answer;
}

export function hideSecrets() {
  hideResetCode();
  hideWalletAnswer();
}
