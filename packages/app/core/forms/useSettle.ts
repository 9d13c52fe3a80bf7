import { isTransportFailure } from '~/data/client/OperationError';
import { closeTry, openTry, type Try, useTries } from './tries';
import { untilAnswered } from './untilAnswered';

interface Settlement<Input> {
  /** Names what the tries belong to, when that is more than this screen. See `useTries`. */
  about?: string;
  /** Hand the `requestId` to the mutation. */
  act: (input: Input, requestId: string) => Promise<unknown>;
  /** Asks the server, and lets the cache know. */
  isDone: (input: Input) => Promise<boolean>;
}

/**
 * Brings something about that either holds or doesn't: deleted, claimed, accepted, blocked. Rejects only while it doesn't hold:
 * an answer may have been lost, of this try or one before a reload, and the next one is refused since it is done.
 */
export function useSettle<Input = void>({ about, act, isDone }: Settlement<Input>) {
  const getTries = useTries<Try<Input>>(about);

  return async (input: Input) => {
    const tries = getTries();
    if (!tries.length || !(await isDone(input))) {
      const tried = openTry(tries, input, {});
      try {
        await act(input, tried.requestId);
      } catch (error) {
        // Where it can't be told now, the screens learn of it as soon as there is a connection.
        const isSettled = await isDone(input).catch(() => void untilAnswered(() => isDone(input)));
        if (!isSettled) {
          if (!isTransportFailure(error)) closeTry(tries, tried);
          throw error;
        }
      }
    }
    tries.length = 0;
  };
}
