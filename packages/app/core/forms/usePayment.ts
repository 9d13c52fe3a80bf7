import { useEffect, useRef, useSyncExternalStore } from 'react';
import { getCacheAccount, onAccountChange } from '~/data/client/account';
import { transportError } from '~/data/client/OperationError';
import { keepRequest, sendOnce } from '~/data/client/openRequests';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import {
  ask,
  askOnce,
  type Bought,
  followAll,
  forgetWhatIsRead,
  type Holdings,
  isAlike,
  isUnread,
  keepInDoubt,
  longestDoubt,
  nameAct,
  readers,
  readOpenPayments,
} from './openPayments';
import { untilAnswered } from './untilAnswered';

interface PaymentOptions<Input, Answer, Data, Variables> {
  about: Bought;
  /** Hand the `requestId` to the mutation. */
  pay: (input: Input, requestId: string) => Promise<Answer>;
  /**
   * A query for the fan's money and for what is bought, and for nothing else: if its answer has changed, the payment was done.
   * After a failure it is repeated until the server answers, and the screens that show these values follow.
   */
  holdings: Holdings<Data, Variables>;
  /** Where this screen tells that it was done. */
  readAt?: 'balance' | 'itself' | 'nowhere';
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

/** Learns what has become of the payments for one thing. Nothing of the kind can be bought until the server has answered. */
async function clearUp(about: Bought, holdings: Holdings) {
  const end = wait(about, 'inDoubt');
  followAll();
  await untilAnswered(() => ask(holdings), { isLocking: true });
  // Screens follow the cache with the next task: the old balance mustn't stand beside a button that buys again.
  setTimeout(end);
}

/** Says what the fan can read now. */
export function useReader(shown: Bought | 'balance' | undefined) {
  const client = useGraphqlClient();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each client begins with what the device remembers
  useEffect(() => {
    if (!shown) return;
    const reader = {};
    readers.set(reader, shown);
    followAll();
    return () => void readers.delete(reader);
  }, [client, shown]);
}

/**
 * Pays. After a lost answer it is never guessed that the payment was done, since the fan may want the same thing twice. It
 * rejects, and stays "inDoubt" until the server answers to what the fan has now, or that it can't tell; meanwhile all buttons
 * that buy the same thing wait. Until the fan can read that it was done, paying for the same is another try, also after the page
 * was loaded anew.
 */
export function usePayment<Input, Answer, Data, Variables>(options: PaymentOptions<Input, Answer, Data, Variables>) {
  const { about, pay, readAt = 'balance' } = options;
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
  useReader({ balance: 'balance' as const, itself: about, nowhere: undefined }[readAt]);

  /** What the fan holds before a payment, unless a change of it may come from another one. */
  async function readBefore(act: string) {
    const tried = readOpenPayments().find((payment) => payment.act === act);
    await forgetWhatIsRead(tried);
    // What counted as another try at the tap still does, however long the look has taken.
    if (tried) keepInDoubt(tried);
    const open = readOpenPayments();
    const earlier = open.find((payment) => payment.act === act);
    const others = open.filter((payment) => payment !== earlier && isUnread(payment));
    // This was the last look at them: from now on a change may come from this one, or be hidden by it.
    for (const { before, ...untold } of others) keepRequest(untold);

    if (earlier?.before || others.some((payment) => isAlike(payment.about, about))) return earlier?.before;
    const shown = client.readQuery(holdings as never);
    if (shown && !wasLeft.current) return shown;
    const held = await askOnce(holdings);
    wasLeft.current = false;
    return held ?? shown;
  }

  /** `brings` is the number of points that are bought. */
  async function payOnce(input: Input, brings?: number) {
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
      const request = { act, keptFor: longestDoubt, about, holdings, before, brings };
      const answer = await sendOnce(request, (requestId) => pay(input, requestId), keepInDoubt);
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
