import { useEffect, useRef, useState } from 'react';

/**
 * Runs an act that spends: one at a time, and once per opening of the dialog that asks for it.
 * `open` is that dialog's flag; leave it out when there is none. After a failure the fan can try again.
 */
export function useOneAtATime<Input = void>(act: (input: Input) => Promise<unknown>, open?: boolean) {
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
      if (open !== undefined) paidIn.current = now;
    } finally {
      running.current = false;
      setBusy(false);
    }
  }

  return [start, busy] as const;
}
