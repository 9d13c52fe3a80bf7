import type { TypedDocumentNode } from '@apollo/client';
import { useEffect, useRef, useSyncExternalStore } from 'react';
import { getCacheAccount, onAccountChange } from '~/data/client/account';
import { isTransportFailure, transportError } from '~/data/client/OperationError';
import { forgetRequest, type OpenRequest, readOpenRequests, sendOnce } from '~/data/client/openRequests';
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
  /** What `holdings` said before the payment. */
  before: unknown;
  holdings: Holdings;
}

/** The same purchase after this time is a new one, whatever the fan holds. */
const longestDoubt = 15 * 60_000;

const readOpenPayments = () => readOpenRequests().filter((request): request is OpenPayment => 'holdings' in request);

/** In milliseconds. Who buys again so soon after a new balance has come was on the way to it already, and hasn't read it. */
const longestOversight = 3000;

/** The ids of payments that were done, as the screen has just begun to show. */
const justTold = new Set<string>();

/**
 * Once what the fan holds has differed, the payment was done, even if the fan has spent it all again: the same once more is then
 * meant so, as soon as the fan can have read it.
 */
function follow({ requestId, holdings, before }: Pick<OpenPayment, 'requestId' | 'holdings' | 'before'>) {
  let stop = () => {};
  stop = openGraphqlClient().cache.watch({
    ...holdings,
    optimistic: false,
    immediate: true,
    callback({ complete, result }) {
      if (!complete || isSame(result, before)) return;
      stop();
      justTold.add(requestId);
      setTimeout(() => {
        justTold.delete(requestId);
        forgetRequest(requestId);
      }, longestOversight);
    },
  });
  return () => stop();
}

/** Asks what the fan has now, for the cache that is on screen: each live stream starts with an empty one. */
const ask = async (holdings: Holdings): Promise<unknown> =>
  (await openGraphqlClient().query({ ...holdings, fetchPolicy: 'network-only' } as never)).data;

/** Learns what has become of the payments for one thing. Nothing of the kind can be bought until the server has answered. */
async function clearUp(about: Bought, holdings: Holdings) {
  const end = wait(about, 'inDoubt');
  await untilAnswered(() => ask(holdings), { isLocking: true });
  // Screens follow the cache with the next task: the old balance mustn't stand beside a button that buys again.
  setTimeout(end);
}

/** Follows a payment of another tab, or of this page before it was loaded anew: this cache may be older than the payment. */
async function takeOver(payment: OpenPayment) {
  try {
    if (isSame(await ask(payment.holdings), payment.before)) follow(payment);
    else forgetRequest(payment.requestId);
  } catch (error) {
    // The server may fail at this one for good, and everything else can be bought all the same. It stays open.
    if (isTransportFailure(error)) throw error;
  }
}

/**
 * Pays. After a lost answer it is never guessed that the payment was done, since the fan may want the same thing twice. It
 * rejects, and stays "inDoubt" until the server has told what the fan has now; meanwhile all buttons that buy the same thing
 * wait. As long as the fan holds the same as before, paying for the same is another try, also after the page was loaded anew.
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
  // A page that was loaded anew may still show what was there before a payment without an answer, or nothing yet: after a new
  // release the device remembers no balance.
  useEffect(() => {
    const isUntold = ({ holdings, before }: OpenPayment) => isSame(client.readQuery(holdings as never) ?? before, before);
    const stops = readOpenPayments().filter(isUntold).map(follow);
    return () => stops.forEach((stop) => stop());
  }, [client]);

  async function payOnce(input: Input) {
    const end = wait(about, 'paying');
    const account = getCacheAccount();
    const nameAct = (held: unknown) => JSON.stringify([about, input, held]);
    let before: unknown;
    try {
      const shown = client.readQuery(holdings as never);
      // Who still sees what was there before a payment without an answer tries that one again, even if it was done by now.
      const earlier = readOpenPayments().find(
        ({ act, before: held, requestId }) => act === nameAct(held) && (isSame(held, shown) || justTold.has(requestId)),
      );
      if (earlier) before = earlier.before;
      else {
        await Promise.all(readOpenPayments().map(takeOver));
        before = (!wasLeft.current && client.readQuery(holdings as never)) || (await ask(holdings));
        wasLeft.current = false;
      }
      if (account !== getCacheAccount()) throw transportError(new Error('Nobody pays for the account before.'));
    } catch (error) {
      // Nothing was sent.
      end();
      throw error;
    }
    try {
      const answer = await sendOnce({ act: nameAct(before), keptFor: longestDoubt, about, before, holdings }, (requestId) => {
        follow({ requestId, holdings, before });
        return pay(input, requestId);
      });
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
