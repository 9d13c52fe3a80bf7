import { getCacheAccount, onAccountChange } from './account';
import { isRefusal } from './OperationError';
import { createRequestId } from './requestId';

/**
 * A mutation that was sent and has no answer yet. The device remembers it, since people who have waited too long reload the page,
 * or open another tab, and do the same again.
 */
export interface OpenRequest {
  /** What the mutation does. If two say the same, the second is another try of the first. */
  act: string;
  requestId: string;
  account: string | null | undefined;
  /** When its last try was sent. */
  sentAt: number;
  /** For how many milliseconds another mutation with the same `act` counts as another try. */
  keptFor: number;
  /** What was to pay for it, for a purchase. */
  means?: unknown;
  /** The server has refused the last try, so no earlier try had been done by then. One may still arrive. */
  isRefused?: boolean;
}

const prefix = 'app.openRequest.';

/** For browsers that store nothing: the open requests of this page. */
const unstored = new Map<string, string>();

/** Each request has a key of its own, so that tabs that write at the same time don't overwrite each other's. */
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

/** The open requests of the present account. */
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

/**
 * Removes only the requests of the account that has ended: a tab that was asleep may learn of the end when the next account has
 * already paid.
 */
onAccountChange((_account, ended) => {
  for (const [key, text] of readTexts()) if (parse(text)?.account === ended) remove(key);
});

export function keepRequest(request: OpenRequest) {
  if (request.account === getCacheAccount()) store(prefix + request.requestId, JSON.stringify(request));
}

/** Remembers a request. If the same is open already, this is another try and takes the id of the first. */
function open(request: Omit<OpenRequest, 'account' | 'sentAt'>) {
  const earlier = readOpenRequests().find(({ act }) => act === request.act);
  const { requestId } = earlier ?? request;
  keepRequest({ ...request, account: getCacheAccount(), requestId, sentAt: Date.now() });
  return { requestId, isRepeated: !!earlier };
}

/** From the ids that forms have given to the ids with which the mutations are sent. */
const makings = new Map<string, string>();
const making = 'make ';

/** Call it once it is known what became of a request: doing the same again is then a new act. */
export function forgetRequest(requestId: string) {
  const key = prefix + (makings.get(requestId) ?? requestId);
  if (readTexts().some(([stored]) => stored === key)) remove(key);
}

/**
 * Runs `act` once the page is in sight. Phones throw away pages that are out of sight: the user has read no answer there, and
 * does the same again.
 */
export function whenSeen(act: () => void) {
  if (document.visibilityState !== 'hidden') act();
  else document.addEventListener('visibilitychange', () => whenSeen(act), { once: true });
}

/**
 * Sends a mutation that must not be done twice by mistake. Until the user has been told the answer, another try of the same takes
 * the same id, and the server does it once. An answer counts as told when it arrives on a page in sight, unless `whenTold` knows
 * better.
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
    // Only a refusal says that the mutation wasn't done. Even then an earlier request may still reach the server.
    const refused = isRefusal(error) && readOpenRequests().find((each) => each.requestId === requestId);
    if (refused && isRepeated) keepRequest({ ...refused, isRefused: true });
    else if (refused) forgetRequest(requestId);
    throw error;
  }
}

/**
 * Says that mutations with this id make something new. Until `forgetRequest`, but for two minutes at most, the same mutation from
 * another page or screen is another try of it.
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

/**
 * Call it when something was deleted or ended: a user who makes the same thing again wants a new one, not the first one's answer.
 */
export function forgetMakings() {
  for (const { act, requestId } of readOpenRequests()) if (act.startsWith(making)) remove(prefix + requestId);
  for (const given of makings.keys()) makings.set(given, createRequestId());
}
