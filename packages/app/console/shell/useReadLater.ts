import { useRef } from 'react';
import { useRefetchUntilAnswered } from '~/core/forms/useRefetchUntilAnswered';

/** For things of which only the server knows what they are now: reads each as soon as there is a connection. */
export function useReadLater(read: (id: string) => Promise<unknown>) {
  const inDoubt = useRef(new Set<string>());
  const [readUntilAnswered] = useRefetchUntilAnswered(async () => {
    for (const id of inDoubt.current) {
      await read(id);
      inDoubt.current.delete(id);
    }
  });

  return (id: string) => {
    inDoubt.current.add(id);
    void readUntilAnswered();
  };
}
