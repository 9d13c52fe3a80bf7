import { useRef, useState } from 'react';
import { untilAnswered } from './untilAnswered';

/** `untilAnswered`, and whether it is still asking: what the screen shows is in doubt then. */
export function useRefetchUntilAnswered(read: () => Promise<unknown>) {
  const [isInDoubt, setIsInDoubt] = useState(false);
  const latestRead = useRef(read);
  latestRead.current = read;

  async function refetchUntilAnswered() {
    setIsInDoubt(true);
    await untilAnswered(() => latestRead.current());
    setIsInDoubt(false);
  }

  return [refetchUntilAnswered, isInDoubt] as const;
}
