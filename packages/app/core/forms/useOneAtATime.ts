import { useEffect, useRef, useState } from 'react';

interface Limit {
  /** The flag of the dialog that asks for the act: it happens once for each opening. */
  open?: boolean;
  /** For a form that stays up until the next screen can be drawn: what has succeeded doesn't happen again. */
  once?: boolean;
}

/** Runs an act that must not happen twice: one at a time, and within its limit. After a failure it can be tried again. */
export function useOneAtATime<Input = void>(act: (input: Input) => Promise<unknown>, { open, once }: Limit = {}) {
  // Refs, because the second tap comes before React has drawn the disabled button.
  const running = useRef(false);
  const opening = useRef(0);
  const paidIn = useRef<number>(null);
  const [busy, setBusy] = useState(false);

  useEffect(() => {
    if (open) opening.current += 1;
  }, [open]);

  async function start(input: Input) {
    const now = opening.current;
    // A dialog that fades out still takes taps; only its next opening may pay again.
    if (running.current || paidIn.current === now) return;
    running.current = true;
    setBusy(true);
    try {
      await act(input);
      if (once || open !== undefined) paidIn.current = now;
    } finally {
      running.current = false;
      setBusy(false);
    }
  }

  return [start, busy] as const;
}
