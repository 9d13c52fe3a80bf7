import { useReadLater } from './useReadLater';

interface Deletion {
  remove: (id: string) => Promise<unknown>;
  /** Asks the server, and takes what is gone out of the cache. */
  isGone: (id: string) => Promise<boolean>;
}

/** Deletes a thing. It rejects only while the thing is there: an answer may have been lost, and the next try refused. */
export function useDeletion({ remove, isGone }: Deletion) {
  const askLater = useReadLater(isGone);

  return async (id: string) => {
    try {
      await remove(id);
    } catch (error) {
      const isDone = await isGone(id).catch(() => askLater(id));
      if (!isDone) throw error;
    }
  };
}
