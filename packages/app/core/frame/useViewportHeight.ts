import { type RefObject, useLayoutEffect } from 'react';

/** Keeps an element as high as the window, and covered while the phone's keyboard slides away. */
export function useViewportHeight(ref: RefObject<HTMLElement | null>) {
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    const setHeight = (pixels: number) => {
      element.style.height = `${pixels}px`;
    };
    const follow = () => setHeight(window.innerHeight);

    function onKeyboardWillHide() {
      window.removeEventListener('resize', follow);
      setHeight(window.innerHeight * 2);
    }
    function onKeyboardDidHide() {
      window.addEventListener('resize', follow);
      follow();
    }

    onKeyboardDidHide();
    // Only the phones' shells send these events.
    window.addEventListener('keyboardWillHide', onKeyboardWillHide);
    window.addEventListener('keyboardDidHide', onKeyboardDidHide);
    return () => {
      window.removeEventListener('resize', follow);
      window.removeEventListener('keyboardWillHide', onKeyboardWillHide);
      window.removeEventListener('keyboardDidHide', onKeyboardDidHide);
    };
  }, [ref]);
}
