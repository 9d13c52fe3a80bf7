import { getCacheAccount, onAccountChange } from './account';
import { isRefusal } from './OperationError';
import { createRequestId } from './requestId';

/**
 * A mutation that was sent and has no answer yet. The device remembers it, since people who wait too long load the page anew, or
 * open another tab, and do the same again.
 */
export interface OpenRequest {
  /** What it does. Of two that say the same, the second is another try of the first. */
  act: string;
  requestId: string;
  account: string | null | undefined;
  /** By its last try. */
  sentAt: number;
  /** For how many milliseconds the same once more counts as another try. */
  keptFor: number;
  /** What was to pay for it. */
  means?: unknown;
  /** The server has refused its last try, and so knows of none that was done. An earlier one may still arrive. */
  isRefused?: boolean;
}

const prefix = 'app.openRequest.';

/** Where the browser stores nothing, this page remembers its own. */
const unstored = new Map<string, string>();

/** Each has a key of its own: tabs that write at the same time leave each other's alone. */
function readTexts(): [key: string, text: string][] {
  try {
    const keys = Object.keys(localStorage).filter((key) => key.startsWith(prefix));
    return [...unstored, ...keys.map((key): [string, string] => [key, localStorage.getItem(key) ?? ''])];
  } catch {
    return [...unstored];
  }
}

function store(key: string, text: string) {
  try {
    localStorage.setItem(key, text);
  } catch {
    unstored.set(key, text);
  }
}

function remove(key: string) {
  if (!unstored.delete(key)) localStorage.removeItem(key);
}

function parse(text: string): OpenRequest | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The present account's. */
export function readOpenRequests() {
  return readTexts().flatMap(([key, text]) => {
    const request = parse(text);
    // The clock may have been set back meanwhile.
    if (request && Math.abs(Date.now() - request.sentAt) < request.keptFor)
      return request.account === getCacheAccount() ? [request] : [];
    remove(key);
    return [];
  });
}

/** Only what belongs to the account that has ended: a tab that slept hears late of the end, when the next one may have paid. */
onAccountChange((_account, ended) => {
  for (const [key, text] of readTexts()) if (parse(text)?.account === ended) remove(key);
});

export function keepRequest(request: OpenRequest) {
  if (request.account === getCacheAccount()) store(prefix + request.requestId, JSON.stringify(request));
}

/** Remembers a request. Another try of one that is open goes by the id of that one. */
function open(request: Omit<OpenRequest, 'account' | 'sentAt'>) {
  const earlier = readOpenRequests().find(({ act }) => act === request.act);
  const { requestId } = earlier ?? request;
  keepRequest({ ...request, account: getCacheAccount(), requestId, sentAt: Date.now() });
  return { requestId, isRepeated: !!earlier };
}

/** The ids that forms have given to what they make, and those with which it is sent. */
const makings = new Map<string, string>();
const making = 'make ';

/** Call it once it is known what became of a request: the same once more is then meant so. */
export function forgetRequest(requestId: string) {
  const key = prefix + (makings.get(requestId) ?? requestId);
  if (readTexts().some(([stored]) => stored === key)) remove(key);
}

/** Phones throw pages away that are out of sight. Whoever comes back to such a page has read no answer, and does the same again. */
export function whenSeen(act: () => void) {
  if (document.visibilityState !== 'hidden') act();
  else document.addEventListener('visibilitychange', () => whenSeen(act), { once: true });
}

/**
 * Sends what must not be done twice by mistake. As long as a request for the same has no answer that was told, the next one takes
 * its id, and the server does it once. An answer is told when it comes to a page in sight, unless `whenTold` knows better.
 */
export async function sendOnce<Answer>(
  request: Pick<OpenRequest, 'act' | 'keptFor' | 'means'>,
  send: (requestId: string) => Promise<Answer>,
  whenTold: (end: () => void) => void = whenSeen,
) {
  const { requestId, isRepeated } = open({ ...request, requestId: createRequestId() });
  try {
    const answer = await send(requestId);
    whenTold(() => forgetRequest(requestId));
    return answer;
  } catch (error) {
    // Nothing but a refusal says that it wasn't done, and after one an earlier request may still reach the server.
    const refused = isRefusal(error) && readOpenRequests().find((each) => each.requestId === requestId);
    if (refused && isRepeated) keepRequest({ ...refused, isRefused: true });
    else if (refused) forgetRequest(requestId);
    throw error;
  }
}

/**
 * Says that requests of this id make something new. Until `forgetRequest`, but for two minutes at most, the same from another page
 * or screen is another try of it.
 */
export function markMaking(requestId: string) {
  if (!makings.has(requestId)) makings.set(requestId, requestId);
}

/** The id with which to send a mutation; `given` comes from its screen. */
export function nameRequest(mutation: string, given = createRequestId()) {
  const known = makings.get(given);
  if (!known) return given;
  const { requestId } = open({ act: making + mutation, requestId: known, keptFor: 120_000 });
  makings.set(given, requestId);
  return requestId;
}

/** Call it when something was deleted or ended: whoever makes the same again wants it anew, not the answer of back then. */
export function forgetMakings() {
  for (const { act, requestId } of readOpenRequests()) if (act.startsWith(making)) remove(prefix + requestId);
  for (const given of makings.keys()) makings.set(given, createRequestId());
}
