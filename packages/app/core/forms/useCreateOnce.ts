import { forgetRequest, markMaking } from '~/data/client/openRequests';
import { FirstVersionError } from '../messages/FirstVersionError';
import { navigate } from '../router/location';
import { failTry, isSame, openTry, type Try, useTries } from './tries';

/** What to do when a try without an answer did make the thing, but the form has been changed since. */
export type Correction<Input, Made> =
  | {
      /** Changes the thing to what the form says now. */
      update: (made: Made, input: Input) => Promise<unknown>;
      fixed?: undefined;
      page?: undefined;
    }
  | {
      update?: (made: Made, input: Input) => Promise<unknown>;
      /** Fields that `update` can't change. Without an `update`, none can be. */
      fixed?: (made: Made, input: Input) => readonly (keyof Input)[];
      /** The page of the first version. The message about it links there. */
      page: (made: Made) => string;
    };

export interface Creation<Input, Made> {
  /** Needed when the tries belong to more than the form on this screen, such as a wizard. See `useTries`. */
  about?: string;
  /** Hand the `requestId` to the mutation. */
  create: (input: Input, requestId: string) => Promise<Made>;
  /** Without a correction, a changed input makes another thing: two comments with different words are two comments. */
  correction?: Correction<NoInfer<Input>, NonNullable<NoInfer<Made>>>;
}

interface CreateOnce<Input, Made, Before> extends Creation<Input, Made> {
  /** What exists before the first try. `find` is given it, since an older thing may look exactly the same. */
  before?: () => Promise<Before> | Before;
  /** Asks the server for what an earlier try may have made. */
  find: (sent: Input, before: Before) => Promise<NonNullable<Made> | null | undefined>;
}

interface Sent<Input, Made, Before> extends Try<Input> {
  before: Before;
  made?: NonNullable<Made> | null;
  /** A correction was sent and failed, but may have been done. Only another correction makes sure of what the thing says. */
  isCorrected?: boolean;
}

/**
 * Creates or sends a thing, but never twice by mistake: after a lost answer the server is asked whether it exists. Rejects if
 * it doesn't, or if that can't be learnt.
 */
export function useCreateOnce<Input, Made, Before = undefined>(options: CreateOnce<Input, Made, Before>) {
  const { about, create, before, find, correction } = options;
  const getTries = useTries<Sent<Input, Made, Before>>(about);

  return async (input: Input): Promise<Made> => {
    const tries = getTries();
    const related = () => tries.filter((tried) => correction || isSame(tried.input, input));

    async function findMade() {
      for (const tried of related()) {
        // Once corrected, the thing no longer looks as it was sent, so it isn't looked for again. Until then it may have been
        // deleted.
        if (!tried.isCorrected) tried.made = await find(tried.input, tried.before);
        if (tried.made) return { tried, made: tried.made };
      }
    }

    async function bringUpToDate({ tried, made }: { tried: Sent<Input, Made, Before>; made: NonNullable<Made> }) {
      forgetRequest(tried.requestId);
      const sent = tried.input;
      const isChanged = tried.isCorrected || !isSame(sent, input);
      if (isChanged && correction?.update) {
        tried.isCorrected = true;
        await correction.update(made, input);
      }
      if (isChanged && correction?.page) {
        const { update, fixed, page } = correction;
        const isLeft = !update || fixed?.(made, input).some((field) => !isSame(sent[field], input[field]));
        // The form stays open and mustn't make a second thing: its next try gets the same message.
        if (isLeft) throw new FirstVersionError(() => navigate(page(made)));
      }
      tries.length = 0;
      return made;
    }

    const isRetry = related().length > 0;
    // If this look fails, the whole act fails: sending without knowing could make a second thing.
    const earlier = await findMade();
    if (earlier) return bringUpToDate(earlier);

    const tried = openTry(tries, input, { before: (await before?.()) as Before });
    markMaking(tried.requestId);
    try {
      const made = await create(input, tried.requestId);
      forgetRequest(tried.requestId);
      tries.length = 0;
      return made;
    } catch (error) {
      failTry(tries, tried, error);
      // The server may refuse this try because an earlier one was done. If nobody can look, the next try has to ask again.
      const found = tried.isLost || isRetry ? await findMade() : undefined;
      if (found) return bringUpToDate(found);
      throw error;
    }
  };
}
