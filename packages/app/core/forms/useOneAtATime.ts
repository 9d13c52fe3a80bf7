import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { whenArrived } from '../router/location';
import { useOnScreen } from '../router/useOnScreen';

interface Limit {
  /** Whether the dialog that asks for the act is open: the act happens once for each opening. */
  open?: boolean;
  /** For a form that is left after its success: it can't be sent again, even if the user comes back to it. */
  once?: boolean;
}

/**
 * Runs an act that must not happen twice: one at a time, and within its limit. After a failure it can be tried again.
 * One that ends by leading elsewhere stays busy until the page is left, which takes a while on a slow line.
 */
export function useOneAtATime<Input = void>(act: (input: Input) => Promise<unknown>, { open, once }: Limit = {}) {
  // Refs, because the second tap comes before React has drawn the disabled button.
  const running = useRef(false);
  const leaving = useRef(false);
  const opening = useRef(0);
  const paidIn = useRef<number>(null);
  const [busy, setBusy] = useState(false);
  const { onScreen, isOnScreen } = useOnScreen();

  useEffect(() => {
    if (open) opening.current += 1;
  }, [open]);

  function end() {
    running.current = false;
    leaving.current = false;
    setBusy(false);
  }
  const comeBack = useEffectEvent(() => leaving.current && end());
  useEffect(() => {
    // The user has come back before the next page could be drawn: the button works again.
    if (onScreen) comeBack();
  }, [onScreen]);

  async function start(input: Input) {
    const now = opening.current;
    // A dialog that fades out still takes taps; only its next opening may pay again.
    if (running.current || paidIn.current === now) return;
    running.current = true;
    setBusy(true);
    try {
      await act(input);
    } catch (error) {
      end();
      throw error;
    }
    if (once || open !== undefined) paidIn.current = now;
    await whenArrived();
    if (isOnScreen()) end();
    else leaving.current = true;
  }

  return [start, busy] as const;
}
