import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { getCacheAccount } from '~/data/client/account';
import { MessageContext } from './MessageContext';

/**
 * Lets an account's screens tell their messages. What they learn after its end, say that a payment was refused, is told only until
 * somebody signs in: the next user would think that it was theirs.
 */
export function OwnMessages({ children }: { children: ReactNode }) {
  const { showError, showMessage, takeBack } = useContext(MessageContext);
  const hasEnded = useRef(false);
  useEffect(() => {
    hasEnded.current = false;
    return () => void (hasEnded.current = true);
  }, []);

  const [channel] = useState(() => {
    const untilNext =
      <Said extends unknown[]>(tell: (...said: Said) => number) =>
      (...said: Said) =>
        hasEnded.current && getCacheAccount() ? 0 : tell(...said);
    return { showError: untilNext(showError), showMessage: untilNext(showMessage), takeBack };
  });
  return <MessageContext value={channel}>{children}</MessageContext>;
}
