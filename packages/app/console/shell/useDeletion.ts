import { useRef } from 'react';
import { useRefetchUntilAnswered } from '~/core/forms/useRefetchUntilAnswered';

interface Deletion {
  remove: (id: string) => Promise<unknown>;
  /** Asks the server, and takes what is gone out of the cache. */
  isGone: (id: string) => Promise<boolean>;
}

/** Deletes a thing. It rejects only while the thing is there: an answer may have been lost, and the next try refused. */
export function useDeletion({ remove, isGone }: Deletion) {
  const inDoubt = useRef('');
  const [askUntilAnswered] = useRefetchUntilAnswered(() => isGone(inDoubt.current));

  return async (id: string) => {
    try {
      await remove(id);
    } catch (error) {
      inDoubt.current = id;
      const isDone = await isGone(id).catch(() => void askUntilAnswered());
      if (!isDone) throw error;
    }
  };
}
