import { makeVar, type TypedDocumentNode } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { onAccountChange } from '~/data/client/account';
import { isRefusal } from '~/data/client/OperationError';
import { forgetRequest, keepRequest, readOpenRequests, sendOnce, whenSeen } from '~/data/client/openRequests';
import { openGraphqlClient } from '~/data/client/useGraphqlClient';
import { useOnScreen } from '../router/useOnScreen';
import { untilAnswered } from './untilAnswered';

/** What is paid for. All buttons that pay for the same thing wait for each other, on every screen and sheet. */
export type PaidFor = 'points' | 'tickets' | `${'gacha' | 'gift' | 'item' | 'membership'} ${string}`;

interface PaymentOptions<Wish, Means, Answer, Data, Variables> {
  about: PaidFor;
  /** Hand the `requestId` to the mutation. */
  pay: (wish: Wish, requestId: string, means: Means) => Promise<Answer>;
  /** A query for the fan's money and for what is bought. It is asked after each payment, and the screens follow. */
  holdings: { query: TypedDocumentNode<Data, Variables>; variables: Variables };
  /** For an answer that the fan sees only later, say after a film. Calls `end` as soon as the fan has seen it. */
  whenTold?: (end: () => void) => void;
}

/** In milliseconds after the last try. After this time, buying the same again is a new purchase, whatever became of the first. */
const longestDoubt = 15 * 60_000;
/**
 * In milliseconds. When an answer is lost, the question closes, and an impatient thumb goes on tapping. Without this pause, it
 * would buy what lies below.
 */
const timeToNotice = 2000;

const underWay = makeVar<readonly { about: PaidFor }[]>([]);
onAccountChange(() => void underWay([]));

/**
 * Whether a payment is still open: under way here or on another screen, or without an answer, so that nobody knows whether it was
 * done.
 */
export const useIsPaying = (paidFor: PaidFor) => useReactiveVar(underWay).some(({ about }) => about === paidFor);

const nameAct = (about: PaidFor, wish: unknown) => JSON.stringify([about, wish]);

/** Call it when the screen has found and shown what was paid for: buying the same again is then a new purchase. */
export function endPayment(about: PaidFor, wish: unknown) {
  for (const { act, requestId } of readOpenRequests()) if (act === nameAct(about, wish)) forgetRequest(requestId);
}

/**
 * Pays. Until the fan has been told what became of a payment, another payment with the same `wish` is another try of it, even
 * after a reload: the server pays once, and the fan gets the answer of that payment. The `means` of payment may differ, since the
 * price may have changed.
 *
 * Rejects if no answer came. Until the server has told what the fan has now, nothing can be paid for the same thing.
 *
 * Before another try of what `readUntold` lists, compare no balance: the fan's last points may have paid for it.
 */
export function usePayment<Wish, Answer, Data, Variables, Means = void>(
  options: PaymentOptions<Wish, Means, Answer, Data, Variables>,
) {
  const { isOnScreen } = useOnScreen();
  // A fan who leaves while the payment is under way isn't told of its end, so buying the same again is still another try of it.
  const { about, pay, holdings, whenTold = (end) => void (isOnScreen() && whenSeen(end)) } = options;
  // Asks by the client of the screen, since each live stream starts with a client of its own.
  // A request that is under way already may bring the balance of before the payment.
  const context = { queryDeduplication: false };
  const look = () => openGraphqlClient().query({ ...holdings, fetchPolicy: 'network-only', context } as never);

  async function payOnce(wish: Wish, means: Means) {
    const payment = { about };
    const end = () => void underWay(underWay().filter((other) => other !== payment));
    underWay([...underWay(), payment]);
    const act = nameAct(about, wish);
    // The release before this one also stored the means of payment in `act`.
    for (const earlier of readOpenRequests())
      if (earlier.act.startsWith(`${act.slice(0, -2)},`)) keepRequest({ ...earlier, act });
    try {
      const answer = await sendOnce({ act, keptFor: longestDoubt, means }, (requestId) => pay(wish, requestId, means), whenTold);
      end();
      // If an earlier try was done, its answer has the balance of that time.
      void untilAnswered(look);
      return answer;
    } catch (error) {
      if (isRefusal(error)) end();
      void untilAnswered(look, { isLocking: true }).then(() => setTimeout(end, timeToNotice));
      throw error;
    }
  }

  /**
   * Purchases that may have been paid without the fan's knowing, with their means. Once the server has refused another try, a
   * purchase is no longer listed.
   */
  const readUntold = () =>
    readOpenRequests()
      .filter(({ act, isRefused }) => !isRefused && act.startsWith(`[${JSON.stringify(about)},`))
      .map(({ act, means }) => ({ wish: JSON.parse(act)[1] as Wish, means: means as Means }));

  return [payOnce, useIsPaying(about), readUntold] as const;
}
