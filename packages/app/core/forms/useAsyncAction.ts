import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isFocusLost } from '../router/isFocusLost';
import { waitForNavigation } from '../router/location';
import { useActiveScreen } from '../router/useActiveScreen';

interface AsyncActionOptions {
  /** Whether the confirmation dialog is open: the action succeeds only once for each opening. */
  open?: boolean;
  /** For a form that is left after its success: it can't be sent again, even if the user comes back to it. */
  once?: boolean;
  /**
   * Takes the focus after a success, if a keyboard pressed the button: the field of a comment, where the next one is written.
   * After a tap it stays away, or phones would open their own keyboard.
   */
  focusNext?: () => void;
}

/**
 * An async event handler with its pending state: `const [submit, busy] = useAsyncAction(…)`. While it runs, another call does
 * nothing, so that a double tap sends once. After a failure the user can try again.
 * If it ends by opening another page, it stays busy until this page is left, which takes a while on a slow line.
 *
 * The button is disabled meanwhile, and loses the focus. It gets the focus back afterwards.
 */
export function useAsyncAction<Input = void>(
  act: (input: Input) => Promise<unknown>,
  { open, once, focusNext }: AsyncActionOptions = {},
) {
  // Refs, because the second tap comes before React has rendered the disabled button.
  const running = useRef(false);
  const leaving = useRef(false);
  const opening = useRef(0);
  const succeededIn = useRef<number>(null);
  const pressed = useRef<{ button: HTMLElement; next?: () => void }>(null);
  const [busy, setBusy] = useState(false);
  const { isActive, isStillActive } = useActiveScreen();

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
    // The user has come back before the next page was rendered: the button works again.
    if (isActive) comeBack();
  }, [isActive]);

  useEffect(() => {
    if (busy || !pressed.current) return;
    const { button, next = () => button.focus({ preventScroll: true }) } = pressed.current;
    pressed.current = null;
    // If the user has put the focus elsewhere meanwhile, it stays there.
    if (isFocusLost() || document.activeElement === button) next();
  }, [busy]);

  async function start(input: Input) {
    const now = opening.current;
    // A dialog that fades out still takes taps; only its next opening may pay again.
    if (running.current || succeededIn.current === now) return;
    running.current = true;
    const button = document.activeElement?.closest('button');
    const isByKeyboard = button?.matches(':focus-visible');
    pressed.current = button ? { button } : null;
    setBusy(true);
    try {
      await act(input);
    } catch (error) {
      end();
      throw error;
    }
    if (once || open !== undefined) succeededIn.current = now;
    if (button && isByKeyboard) pressed.current = { button, next: focusNext };
    await waitForNavigation();
    if (isStillActive()) end();
    else leaving.current = true;
  }

  return [start, busy] as const;
}
