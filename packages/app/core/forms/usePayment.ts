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
  /** For an answer that takes more than its arrival until the fan has seen it. Calls what it is given as soon as they have. */
  whenTold?: (end: () => void) => void;
}

/** In milliseconds after the last try. The same purchase after this time is a new one, whatever has become of the first. */
const longestDoubt = 15 * 60_000;

const underWay = makeVar<readonly { about: PaidFor }[]>([]);
onAccountChange(() => void underWay([]));

/** Whether a payment has still to end: here, on another screen, or without an answer, so that nobody knows what became of it. */
export const useIsPaying = (paidFor: PaidFor) => useReactiveVar(underWay).some(({ about }) => about === paidFor);

const nameAct = (about: PaidFor, wish: unknown) => JSON.stringify([about, wish]);

/** To be called when what was paid for has been found, and shown: the same once more is then meant so. */
export function endPayment(about: PaidFor, wish: unknown) {
  for (const { act, requestId } of readOpenRequests()) if (act === nameAct(about, wish)) forgetRequest(requestId);
}

/**
 * Pays. Until the fan has been told what became of it, the same `wish` once more is another try, also after the page was loaded
 * anew: the server does it once, and its answer is told. What pays for it, the `means`, may differ: the price may have changed.
 *
 * Rejects after a lost answer. Until the server has told what the fan has now, nothing can be paid for the same thing.
 *
 * Before another try of what `readUntold` lists, compare no balance: the fan's last points may have paid for it.
 */
export function usePayment<Wish, Answer, Data, Variables, Means = void>(
  options: PaymentOptions<Wish, Means, Answer, Data, Variables>,
) {
  const { isOnScreen } = useOnScreen();
  // Who has left while it was being paid hears nothing, and may do the same again.
  const { about, pay, holdings, whenTold = (end) => void (isOnScreen() && whenSeen(end)) } = options;
  // By the client that is on screen: each live stream starts with one of its own.
  const look = () => openGraphqlClient().query({ ...holdings, fetchPolicy: 'network-only' } as never);

  async function payOnce(wish: Wish, means: Means) {
    const payment = { about };
    const end = () => void underWay(underWay().filter((other) => other !== payment));
    underWay([...underWay(), payment]);
    const act = nameAct(about, wish);
    // The release before this one also named what pays for it.
    for (const earlier of readOpenRequests())
      if (earlier.act.startsWith(`${act.slice(0, -2)},`)) keepRequest({ ...earlier, act });
    try {
      const answer = await sendOnce({ act, keptFor: longestDoubt, means }, (requestId) => pay(wish, requestId, means), whenTold);
      end();
      // What was done by an earlier try is answered with the balance of back then.
      void untilAnswered(look);
      return answer;
    } catch (error) {
      if (isRefusal(error)) end();
      // Screens follow the cache with the next task: the old balance mustn't stand beside a button that pays again.
      void untilAnswered(look, { isLocking: true }).then(() => setTimeout(end));
      throw error;
    }
  }

  /** What may be paid without the fan's knowing, and by what means. Once the server has refused another try, it isn't. */
  const readUntold = () =>
    readOpenRequests()
      .filter(({ act, isRefused }) => !isRefused && act.startsWith(`[${JSON.stringify(about)},`))
      .map(({ act, means }) => ({ wish: JSON.parse(act)[1] as Wish, means: means as Means }));

  return [payOnce, useIsPaying(about), readUntold] as const;
}
