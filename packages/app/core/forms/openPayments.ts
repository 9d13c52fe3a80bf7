import type { TypedDocumentNode } from '@apollo/client';
import { isTransportFailure } from '~/data/client/OperationError';
import { forgetRequest, keepRequest, type OpenRequest, readOpenRequests } from '~/data/client/openRequests';
import { openGraphqlClient } from '~/data/client/useGraphqlClient';
import { isSame } from './tries';
import { untilAnswered } from './untilAnswered';

/** What is bought. All buttons that buy the same thing wait for each other, on every screen and sheet. */
export type Bought = 'points' | 'tickets' | `${'gacha' | 'gift' | 'item' | 'membership'} ${string}`;

export interface Holdings<Data = unknown, Variables = object> {
  query: TypedDocumentNode<Data, Variables>;
  variables: Variables;
}

/** In milliseconds. The same purchase after this time is a new one, whatever has become of the first. */
export const longestDoubt = 15 * 60_000;

/** In milliseconds. Who buys again so soon after a new balance has come was on the way to it already, and hasn't read it. */
const longestOversight = 3000;

/**
 * A payment without an answer: the server may still be working on it. It is kept for `longestDoubt`, or until `longestOversight`
 * after the fan could read that it was done.
 */
interface OpenPayment extends OpenRequest {
  about: Bought;
  holdings: Holdings;
  /** What `holdings` said before it. Missing where a change of them may come from another payment. */
  before?: unknown;
  /** How many points it brings. */
  brings?: number;
}

export const readOpenPayments = () => readOpenRequests().filter((request): request is OpenPayment => 'holdings' in request);

export const isUnread = (payment: OpenPayment) => payment.keptFor === longestDoubt;

/** Another tab may have shown meanwhile that it was done. Whoever waited here hasn't read that. */
export function keepInDoubt(opened: OpenRequest) {
  const known = readOpenPayments().find(({ requestId }) => requestId === opened.requestId);
  keepRequest({ ...(known ?? opened), keptFor: longestDoubt });
}

export const nameAct = (about: Bought, input: unknown) => JSON.stringify([about, input]);

/** To be called when what was paid for has been found: the same once more is then meant so. */
export function endPayment(about: Bought, input: unknown) {
  for (const { act, requestId } of readOpenPayments()) if (act === nameAct(about, input)) forgetRequest(requestId);
}

/** Of what the fan holds, what is on screen: maybe a part. */
const readShown = (holdings: Holdings): unknown =>
  openGraphqlClient().cache.readQuery({ ...(holdings as object), returnPartialData: true } as never);

const isOther = (value: unknown, before: unknown) => value !== before;
const isLess = (value: unknown, before: unknown) => typeof value === 'number' && typeof before === 'number' && value < before;

/** Whether anything that is known of it has another value than before, or a smaller one. */
function isChanged(held: unknown, before: unknown, compare = isOther): boolean {
  if (held === null || held === undefined) return false;
  if (!(held instanceof Object) || !(before instanceof Object)) return compare(held, before);
  return Object.entries(held).some(([name, value]) => isChanged(value, before[name as keyof typeof before], compare));
}

interface Held {
  prepaidPointBalance?: { balance?: number | null } | null;
}

/** Whether both take points, or both bring some. */
export const isAlike = (one: Bought, other: Bought) => (one === 'points') === (other === 'points');

/** Whether what the fan holds tells that a payment was done. A bonus brings points and tickets, too, but fewer, and takes none. */
function isPaid(payment: OpenPayment, held: unknown) {
  if (!held || !payment.before) return false;
  const { prepaidPointBalance: was, ...othersBefore } = payment.before as Held;
  const { prepaidPointBalance: is, ...others } = held as Held;
  if (payment.about === 'points') return (is?.balance ?? Number.NaN) - (was?.balance ?? Number.NaN) >= (payment.brings ?? 1);
  const isTickets = payment.about === 'tickets' || payment.about.startsWith('gacha');
  return isChanged(held, payment.before, isLess) || (!isTickets && isChanged(others, othersBefore));
}

/** Where the fan can read now that something was paid: at the balance, or at what was bought. */
export const readers = new Map<object, Bought | 'balance'>();

function isReadable({ about }: OpenPayment) {
  const takesPoints = !about.startsWith('membership');
  const isTold = [...readers.values()].some((shown) => shown === about || (shown === 'balance' && takesPoints));
  return isTold && document.visibilityState !== 'hidden';
}

/** Waits until the fan can read what became of the open payments. Soon afterwards the same once more is meant so. */
export const followAll = () => readOpenPayments().forEach(follow);

async function follow(followed: OpenPayment) {
  const { requestId, holdings } = followed;
  const begunAt = Date.now();
  const shown = readShown(holdings);
  function noteReading(held: unknown, readAt = Date.now()) {
    if (!isReadable(followed)) return;
    const payment = readOpenPayments().find((open) => open.requestId === requestId);
    if (!payment) return stop();
    const keptFor = readAt - payment.sentAt + longestOversight;
    if (isPaid(payment, held) && keptFor < payment.keptFor) keepRequest({ ...payment, keptFor });
  }
  const stop = openGraphqlClient().cache.watch({
    ...holdings,
    returnPartialData: true,
    optimistic: false,
    callback: ({ result }) => isSame(result, shown) || noteReading(result),
  });
  // What was there from the start may be older than the payment, of another tab or of this page before it was loaded anew.
  if (!isPaid(followed, shown)) return;
  await untilAnswered(() => ask(holdings));
  const held = readShown(holdings);
  if (!isChanged(shown, held)) noteReading(held, begunAt);
}

/** Asks what the fan has now, for the cache that is on screen: each live stream starts with an empty one. */
export const ask = async (holdings: Holdings): Promise<unknown> =>
  (await openGraphqlClient().query({ ...holdings, fetchPolicy: 'network-only' } as never)).data;

/** Gives nothing where the server fails at this question, maybe for good: everything can be bought all the same. */
export async function askOnce(holdings: Holdings) {
  try {
    return await ask(holdings);
  } catch (error) {
    if (isTransportFailure(error)) throw error;
  }
}

/** Before something else than `tried` is paid. What was done, but hasn't been read yet, would be tried again. */
export async function forgetWhatIsRead(tried?: OpenPayment) {
  async function look(payment: OpenPayment) {
    const isOnScreen = isUnread(payment) && isPaid(payment, readShown(payment.holdings));
    if (isOnScreen && isPaid(payment, await askOnce(payment.holdings))) forgetRequest(payment.requestId);
  }
  const others = readOpenPayments().filter(({ requestId }) => requestId !== tried?.requestId);
  await Promise.all(others.map(look));
}
