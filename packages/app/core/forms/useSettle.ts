import { forgetMakings } from '~/data/client/openRequests';
import { failTry, openTry, type Try, useTries } from './tries';
import { untilAnswered } from './untilAnswered';

interface Settlement<Input> {
  /** Needed when the tries belong to more than this screen. See `useTries`. */
  about?: string;
  /** Hand the `requestId` to the mutation. */
  act: (input: Input, requestId: string) => Promise<unknown>;
  /** Asks the server whether it holds by now, and updates the cache with the answer. */
  isDone: (input: Input) => Promise<boolean>;
}

interface Settling<Input> extends Try<Input> {
  /** Something else was sent since, which may have taken back what the first request did. */
  isOld?: boolean;
}

/** What was sent last, on whatever screen. */
let latest: unknown;

/**
 * Brings about a state that either holds or doesn't: deleted, claimed, accepted, blocked. Rejects only if it doesn't hold:
 * after a lost answer, a second try may be refused because the first was done.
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
        // The answer of a lost try may be older than what took it back. If nobody can look, it counts.
        const holds = () => isDone(input).catch((unknown: unknown) => !tried.isOld || Promise.reject(unknown));
        if (tried.isLost && !(await holds())) {
          tries.length = 0;
          return settle(input);
        }
      } catch (error) {
        failTry(tries, tried, error);
        const isSettled = await isDone(input).catch((unknown: unknown) => {
          // It is asked again as soon as there is a connection, and the screens follow.
          void untilAnswered(() => isDone(input));
          // This try may have been refused because an earlier one was done: as long as nobody can tell, the doubt stays.
          if (isRetry) throw unknown;
        });
        if (!isSettled) throw error;
      }
    }
    tries.length = 0;
    forgetMakings();
  };
}
