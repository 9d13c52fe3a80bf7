import { type RefObject, type TouchEvent, useEffect, useEffectEvent, useRef } from 'react';

/** In milliseconds: browsers tell of a tap only some time after the finger has left. */
const tapTime = 500;
/** In pixels: nobody reads so little further up. */
const leeway = 8;

/** Tells when somebody reads further up in a list that stands upside down, and when a finger is on it. Give it what it returns. */
export function useReading(scroller: RefObject<HTMLElement | null>, onReading: (isReading: boolean) => void) {
  const isPressed = useRef(false);
  const lifting = useRef<ReturnType<typeof setTimeout>>(undefined);

  const tell = () => onReading(isPressed.current || (scroller.current?.scrollTop ?? 0) < -leeway);
  function press() {
    clearTimeout(lifting.current);
    isPressed.current = true;
    tell();
  }
  function lift() {
    clearTimeout(lifting.current);
    lifting.current = setTimeout(() => {
      isPressed.current = false;
      tell();
    }, tapTime);
  }

  const leave = useEffectEvent(() => {
    clearTimeout(lifting.current);
    onReading(false);
  });
  useEffect(() => () => leave(), []);

  return {
    onScroll: tell,
    onTouchStart({ target }: TouchEvent) {
      press();
      // The list never hears of a finger whose row has gone meanwhile. The row itself does.
      for (const end of ['touchend', 'touchcancel']) target.addEventListener(end, lift, { once: true });
    },
    onMouseDown: press,
    onMouseUp: lift,
    onMouseLeave: lift,
  };
}
