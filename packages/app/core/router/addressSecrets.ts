import { keepDraft, takeDraft } from '../storage/drafts';
import { type EntryState, entryState } from './dialogHistory';

/*
 * Mails and services hand over secrets in the address. `location.ts` takes them out of it as it loads and with every
 * movement, before any other code can read the address.
 */

/**
 * Whoever reads the code of a reset mail can take the account. Page counts and crash reports copy the address bar, so
 * the code moves into the history entry, where only this application finds it, after a reload too.
 */
function hideResetCode() {
  const address = new URL(window.location.href);
  const resetCode = address.searchParams.get('oobCode');
  if (resetCode === null) return;
  address.searchParams.delete('oobCode');
  window.history.replaceState({ ...entryState(), resetCode } satisfies EntryState, '', address);
}

/** The query as pages know it, the hidden code included. */
export function readSearch() {
  const { search } = window.location;
  const { resetCode } = entryState();
  return resetCode ? `?${new URLSearchParams([...new URLSearchParams(search), ['oobCode', resetCode]])}` : search;
}

const awaitedAnswer = 'walletAnswer';

/** To be told as the page leaves for the in-app wallet's service, and when it stays after all. */
export function awaitWalletAnswer(isLeaving: boolean) {
  if (isLeaving) keepDraft(awaitedAnswer, undefined, true);
  else takeDraft(awaitedAnswer, undefined);
}

/** Anybody can send a link with an answer. So one counts only in the tab that left for it, and only with its next page load. */
let isAnswerAwaited = takeDraft(awaitedAnswer, undefined) === true;
// Back may bring the page as the browser had kept it: the tab has come home then, without a page load.
window.addEventListener('pageshow', ({ persisted }) => persisted && awaitWalletAnswer(false));

let walletAnswer: string | null = null;

/**
 * The page of the in-app wallet's service sends its answer back in the address, and whoever has that can restore the
 * wallet's key. It stays in memory alone, for the service's own code.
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

/** Gives the answer with its "#", and forgets it. */
export function takeWalletAnswer() {
  const answer = walletAnswer;
  walletAnswer = null;
  return answer;
}

export function hideSecrets() {
  hideResetCode();
  hideWalletAnswer();
}
