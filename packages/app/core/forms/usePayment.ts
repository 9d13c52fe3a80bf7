import type { TypedDocumentNode } from '@apollo/client';
import { useEffect, useRef, useSyncExternalStore } from 'react';
import { getCacheAccount, onAccountChange } from '~/data/client/account';
import { isTransportFailure, transportError } from '~/data/client/OperationError';
import { forgetRequest, keepRequest, type OpenRequest, readOpenRequests, sendOnce } from '~/data/client/openRequests';
import { openGraphqlClient, useGraphqlClient } from '~/data/client/useGraphqlClient';
import { isSame } from './tries';
import { untilAnswered } from './untilAnswered';

/** What is bought. All buttons that buy the same thing wait for each other, on every screen and sheet. */
export type Bought = 'points' | 'tickets' | `${'gacha' | 'gift' | 'item' | 'membership'} ${string}`;

interface Holdings<Data = unknown, Variables = object> {
  query: TypedDocumentNode<Data, Variables>;
  variables: Variables;
}

interface PaymentOptions<Input, Answer, Data, Variables> {
  about: Bought;
  /** Hand the `requestId` to the mutation. */
  pay: (input: Input, requestId: string) => Promise<Answer>;
  /**
   * A query for the fan's money and for what is bought, and for nothing else: if its answer has changed, the payment was done.
   * After a failure it is repeated until the server answers, and the screens that show these values follow.
   */
  holdings: Holdings<Data, Variables>;
}

/** "inDoubt": there was no answer, so nobody knows yet whether it was paid. */
type Stage = 'paying' | 'inDoubt';

const waiting = new Map<Bought, { stage: Stage }>();
const listeners = new Set<() => void>();

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const tellAll = () => listeners.forEach((tell) => tell());

/** The stage of a payment that hasn't ended yet. Buttons that buy the same thing show it, and wait. */
export const usePaymentStage = (about: Bought) => useSyncExternalStore(listen, () => waiting.get(about)?.stage);

/** Payments that were done, and of which the cache has still to learn what the fan has now. */
const unlearnt = new Set<object>();

onAccountChange(() => {
  waiting.clear();
  unlearnt.clear();
  tellAll();
});

/** Lets all buttons that buy the same thing wait until the function is called that this gives. */
function wait(about: Bought, stage: Stage) {
  const entry = { stage };
  waiting.set(about, entry);
  tellAll();
  return () => {
    // Another account may have started a payment since.
    if (waiting.get(about) === entry) waiting.delete(about);
    tellAll();
  };
}

/** In milliseconds. The same purchase after this time is a new one, whatever has become of the first. */
const longestDoubt = 15 * 60_000;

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
}

const readOpenPayments = () => readOpenRequests().filter((request): request is OpenPayment => 'holdings' in request);

const isUnread = (payment: OpenPayment) => payment.keptFor === longestDoubt;

/** Another tab may have shown meanwhile that it was done. Whoever waited here hasn't read that. */
function keepInDoubt(opened: OpenRequest) {
  const known = readOpenPayments().find(({ requestId }) => requestId === opened.requestId);
  keepRequest({ ...(known ?? opened), keptFor: longestDoubt });
}

const nameAct = (about: Bought, input: unknown) => JSON.stringify([about, input]);

/** To be called when what was paid for has been found: the same once more is then meant so. */
export function endPayment(about: Bought, input: unknown) {
  for (const { act, requestId } of readOpenPayments()) if (act === nameAct(about, input)) forgetRequest(requestId);
}

/** Of what the fan holds, what is on screen: maybe a part. */
const readShown = (holdings: Holdings): unknown =>
  openGraphqlClient().cache.readQuery({ ...(holdings as object), returnPartialData: true } as never);

/** Whether anything that is known of it has another value than before. */
function isChanged(held: unknown, before: unknown): boolean {
  if (held === null || held === undefined) return false;
  if (!(held instanceof Object) || !(before instanceof Object)) return held !== before;
  return Object.entries(held).some(([name, value]) => isChanged(value, before[name as keyof typeof before]));
}

interface Held {
  prepaidPointBalance?: { balance?: number | null } | null;
}

/** Whether both take points, or both bring some. */
const isAlike = (one: Bought, other: Bought) => (one === 'points') === (other === 'points');

/** Whether what the fan holds tells that a payment was done. No draw brings points, and buying points takes none. */
function isPaid(payment: OpenPayment, held: unknown) {
  if (!held || !payment.before) return false;
  const { prepaidPointBalance: was, ...othersBefore } = payment.before as Held;
  const { prepaidPointBalance: is, ...others } = held as Held;
  const rise = (is?.balance ?? Number.NaN) - (was?.balance ?? Number.NaN);
  return payment.about === 'points' ? rise > 0 : rise < 0 || isChanged(others, othersBefore);
}

/** Waits until the fan can read what became of the open payments. Soon afterwards the same once more is meant so. */
const followAll = () => readOpenPayments().forEach(follow);

async function follow(followed: OpenPayment) {
  const { requestId, holdings } = followed;
  const begunAt = Date.now();
  const shown = readShown(holdings);
  function noteReading(held: unknown, readAt = Date.now()) {
    if (document.visibilityState === 'hidden') return;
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
const ask = async (holdings: Holdings): Promise<unknown> =>
  (await openGraphqlClient().query({ ...holdings, fetchPolicy: 'network-only' } as never)).data;

/** Gives nothing where the server fails at this question, maybe for good: everything can be bought all the same. */
async function askOnce(holdings: Holdings) {
  try {
    return await ask(holdings);
  } catch (error) {
    if (isTransportFailure(error)) throw error;
  }
}

/** Learns what has become of the payments for one thing. Nothing of the kind can be bought until the server has answered. */
async function clearUp(about: Bought, holdings: Holdings) {
  const end = wait(about, 'inDoubt');
  followAll();
  await untilAnswered(() => ask(holdings), { isLocking: true });
  // Screens follow the cache with the next task: the old balance mustn't stand beside a button that buys again.
  setTimeout(end);
}

/** Before something is paid. What was done, but hasn't been read yet, would be tried again. */
async function forgetWhatIsRead() {
  async function look(payment: OpenPayment) {
    const isOnScreen = isUnread(payment) && isPaid(payment, readShown(payment.holdings));
    if (isOnScreen && isPaid(payment, await askOnce(payment.holdings))) forgetRequest(payment.requestId);
  }
  await Promise.all(readOpenPayments().map(look));
}

/**
 * Pays. After a lost answer it is never guessed that the payment was done, since the fan may want the same thing twice. It
 * rejects, and stays "inDoubt" until the server answers to what the fan has now, or that it can't tell; meanwhile all buttons
 * that buy the same thing wait. Until the fan can read that it was done, paying for the same is another try, also after the page
 * was loaded anew.
 */
export function usePayment<Input, Answer, Data, Variables>(options: PaymentOptions<Input, Answer, Data, Variables>) {
  const { about, pay } = options;
  const holdings = options.holdings as unknown as Holdings;
  const client = useGraphqlClient();
  const stage = usePaymentStage(about);
  /** Whoever was elsewhere may have paid there, in another tab or on another phone. */
  const wasLeft = useRef(false);
  useEffect(() => {
    function note() {
      wasLeft.current = true;
      followAll();
    }
    document.addEventListener('visibilitychange', note);
    return () => document.removeEventListener('visibilitychange', note);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each client begins with what the device remembers
  useEffect(followAll, [client]);

  /** What the fan holds before a payment, unless a change of it may come from another one. */
  async function readBefore(act: string) {
    await forgetWhatIsRead();
    const open = readOpenPayments();
    const earlier = open.find((payment) => payment.act === act);
    const others = open.filter((payment) => payment !== earlier && isUnread(payment));
    // This was the last look at them: from now on a change may come from this one, or be hidden by it.
    for (const { before, ...untold } of others) keepRequest(untold);

    if (earlier?.before || others.some((payment) => isAlike(payment.about, about))) return earlier?.before;
    const shown = client.readQuery(holdings as never);
    if (shown && !wasLeft.current && !unlearnt.size) return shown;
    const held = await askOnce(holdings);
    wasLeft.current = false;
    return held ?? shown;
  }

  async function payOnce(input: Input) {
    const end = wait(about, 'paying');
    const account = getCacheAccount();
    const act = nameAct(about, input);
    let before: unknown;
    try {
      // The release before this one named a payment by what was held, too.
      for (const payment of readOpenPayments())
        if (payment.act.startsWith(`${act.slice(0, -1)},{`)) keepRequest({ ...payment, act });
      before = await readBefore(act);
      if (account !== getCacheAccount()) throw transportError(new Error('Nobody pays for the account before.'));
    } catch (error) {
      // Nothing was sent.
      end();
      throw error;
    }
    try {
      const request = { act, keptFor: longestDoubt, about, holdings, before };
      const answer = await sendOnce(request, (requestId) => pay(input, requestId), keepInDoubt);
      end();
      unlearnt.add(request);
      // The answer may have gone into a cache that is no longer on screen, or into one that had learnt of the payment already.
      void untilAnswered(() => ask(holdings)).then(() => unlearnt.delete(request));
      return answer;
    } catch (error) {
      void clearUp(about, holdings);
      throw error;
    }
  }

  return [payOnce, stage] as const;
}
