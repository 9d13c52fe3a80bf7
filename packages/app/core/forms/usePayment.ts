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

onAccountChange(() => {
  waiting.clear();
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

/** A payment without an answer: the server may still be working on it. */
interface OpenPayment extends OpenRequest {
  about: Bought;
  holdings: Holdings;
  /** What `holdings` said before it. Missing where something else was paid that changes them, too. */
  before?: unknown;
}

/** In milliseconds. The same purchase after this time is a new one, whatever has become of the first. */
const longestDoubt = 15 * 60_000;

/** In milliseconds. Who buys again so soon after a new balance has come was on the way to it already, and hasn't read it. */
const longestOversight = 3000;

const readOpenPayments = () => readOpenRequests().filter((request): request is OpenPayment => 'holdings' in request);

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

async function isDone(payment: OpenPayment) {
  try {
    return isPaid(payment, await ask(payment.holdings));
  } catch (error) {
    if (isTransportFailure(error)) throw error;
    // The server may fail at this one for good, and everything else can be bought all the same.
    return false;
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
    const note = () => void (wasLeft.current = true);
    document.addEventListener('visibilitychange', note);
    return () => document.removeEventListener('visibilitychange', note);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each client begins with what the device remembers
  useEffect(followAll, [client]);

  /** What the fan holds before a payment, unless a change of it may come from another one. */
  async function readBefore(act: string) {
    // The release before this one named a payment by what was held, too.
    for (const payment of readOpenPayments())
      if (payment.act.startsWith(`${act.slice(0, -1)},{`)) keepRequest({ ...payment, act });

    // Who hasn't read yet that one was done would try it again.
    const isRead = (payment: OpenPayment) => payment.keptFor === longestDoubt && isPaid(payment, readShown(payment.holdings));
    await Promise.all(
      readOpenPayments().map(async (payment) => {
        if (isRead(payment) && (await isDone(payment))) forgetRequest(payment.requestId);
      }),
    );
    const open = readOpenPayments();
    const earlier = open.find((payment) => payment.act === act);
    const others = open.filter((payment) => payment !== earlier);
    // From now on a change tells nothing about these.
    for (const { before, ...untold } of others) keepRequest({ ...untold, keptFor: longestDoubt });

    if (earlier?.before) return { before: earlier.before };
    if (others.some((payment) => (payment.about === 'points') === (about === 'points'))) return {};
    const before = (!wasLeft.current && client.readQuery(holdings as never)) || (await ask(holdings));
    wasLeft.current = false;
    return { before };
  }

  async function payOnce(input: Input) {
    const end = wait(about, 'paying');
    const account = getCacheAccount();
    const act = nameAct(about, input);
    let known: { before?: unknown };
    try {
      known = await readBefore(act);
      if (account !== getCacheAccount()) throw transportError(new Error('Nobody pays for the account before.'));
    } catch (error) {
      // Nothing was sent.
      end();
      throw error;
    }
    try {
      const request = { act, keptFor: longestDoubt, about, holdings, ...known };
      // Another tab may have shown meanwhile that it was done. Whoever waited here hasn't read that.
      const answer = await sendOnce(request, (requestId) => pay(input, requestId), keepRequest);
      end();
      // The answer may have gone into a cache that is no longer on screen, or into one that had learnt of the payment already.
      void untilAnswered(() => ask(holdings));
      return answer;
    } catch (error) {
      void clearUp(about, holdings);
      throw error;
    }
  }

  return [payOnce, stage] as const;
}
