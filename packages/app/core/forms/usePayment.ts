import type { TypedDocumentNode } from '@apollo/client';
import { useSyncExternalStore } from 'react';
import { onAccountChange } from '~/data/client/account';
import { isTransportFailure } from '~/data/client/OperationError';
import { createRequestId } from '~/data/client/requestId';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { isSame, type Try } from './tries';
import { untilAnswered } from './untilAnswered';

/** What is bought. All buttons that buy the same thing wait for each other, on every screen and sheet. */
export type Bought = 'points' | 'tickets' | 'payout' | `${'gacha' | 'gift' | 'item' | 'membership'} ${string}`;

interface PaymentOptions<Input, Answer, Data, Variables> {
  about: Bought;
  /** Hand the `requestId` to the mutation. */
  pay: (input: Input, requestId: string) => Promise<Answer>;
  /**
   * A query for the fan's money and for what is bought, and for nothing else: if its answer has changed, the payment was done.
   * After a failure it is repeated until the server answers, and the screens that show these values follow.
   */
  holdings: { query: TypedDocumentNode<Data, Variables>; variables: Variables };
}

/** "inDoubt": there was no answer, so nobody knows yet whether it was paid. */
type Stage = 'paying' | 'inDoubt';

const waiting = new Map<Bought, { stage: Stage }>();

interface Payment extends Try<unknown> {
  /** What `holdings` said before the payment, as far as it was known. */
  before: unknown;
}

/** For each thing that is bought, the last payment whose answer never came: the server may still be working on it. */
const lost = new Map<Bought, Payment>();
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
  lost.clear();
  tellAll();
});

/**
 * Pays. After a lost answer it is never guessed that the payment was done, since the fan may want the same thing twice. It
 * rejects, and stays "inDoubt" until the server has told what the fan has now; meanwhile all buttons that buy the same thing
 * wait.
 */
export function usePayment<Input, Answer, Data, Variables>({
  about,
  pay,
  holdings,
}: PaymentOptions<Input, Answer, Data, Variables>) {
  const client = useGraphqlClient();
  const stage = usePaymentStage(about);
  const readHoldings = () => client.readQuery(holdings as never);

  async function payOnce(input: Input) {
    const before = readHoldings();
    const earlier = lost.get(about);
    // If the fan's holdings have changed since, the lost payment was done, and this one buys the same again.
    const isOpen = earlier && isSame(earlier.input, input) && (!earlier.before || isSame(earlier.before, before));
    const sent = isOpen ? earlier : { input, requestId: createRequestId(), before };
    const entry: { stage: Stage } = { stage: 'paying' };
    waiting.set(about, entry);
    tellAll();

    function end() {
      // Another account may have started a payment since.
      if (waiting.get(about) === entry) waiting.delete(about);
      tellAll();
    }
    try {
      const answer = await pay(input, sent.requestId);
      lost.delete(about);
      end();
      return answer;
    } catch (error) {
      // A refusal leaves an earlier lost payment open: that one may still reach the server, and the next try must meet it.
      if (isTransportFailure(error)) lost.set(about, sent);
      entry.stage = 'inDoubt';
      tellAll();
      // Screens follow the cache with the next task: the old balance mustn't stand beside a button that buys again.
      void untilAnswered(() => client.query({ ...holdings, fetchPolicy: 'network-only' } as never)).then(() => setTimeout(end));
      throw error;
    }
  }

  return [payOnce, stage] as const;
}
