import { forgetMakings } from '~/data/client/openRequests';
import { failTry, openTry, type Try, useTries } from './tries';
import { untilAnswered } from './untilAnswered';

interface Settlement<Input> {
  /** Needed when the tries belong to more than this screen. See `useTries`. */
  about?: string;
  /** Hand the `requestId` to the mutation. */
  act: (input: Input, requestId: string) => Promise<unknown>;
  /** Asks the server whether the state holds by now, and updates the cache with the answer. */
  isDone: (input: Input) => Promise<boolean>;
}

interface Settling<Input> extends Try<Input> {
  /** Another act was sent since, and may have taken back what the first request did. */
  isOld?: boolean;
}

/** The try that was sent last, on whatever screen. */
let latest: unknown;

/**
 * Brings about a state that either holds or doesn't: deleted, claimed, accepted, blocked. Rejects only if the state doesn't hold:
 * if the first answer got lost, the server may refuse the second try because the first was done.
 */
export function useSettle<Input = void>({ about, act, isDone }: Settlement<Input>) {
  const getTries = useTries<Settling<Input>>(about);

  return async function settle(input: Input): Promise<void> {
    const tries = getTries();
    const isRetry = tries.length > 0;
    if (!isRetry || !(await isDone(input))) {
      const tried: Settling<Input> = openTry(tries, input, {});
      tried.isOld ||= tried.isLost && latest !== tried;
      latest = tried;
      try {
        await act(input, tried.requestId);
        // The answer may be that of an earlier try, and the state may have been taken back since. If nobody can look, the answer
        // counts, unless something else was sent in between.
        const holds = () => isDone(input).catch((unknown: unknown) => !tried.isOld || Promise.reject(unknown));
        if (tried.isLost && !(await holds())) {
          tries.length = 0;
          return settle(input);
        }
      } catch (error) {
        failTry(tries, tried, error);
        const isSettled = await isDone(input).catch((unknown: unknown) => {
          // Asks again as soon as there is a connection, and the screens follow.
          void untilAnswered(() => isDone(input));
          // The server may have refused this try because an earlier one was done. As long as nobody can tell, the next try has to
          // ask again.
          if (isRetry) throw unknown;
        });
        if (!isSettled) throw error;
      }
    }
    tries.length = 0;
    forgetMakings();
  };
}
