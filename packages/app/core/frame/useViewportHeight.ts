import { isLandscapePhone } from 'morvel-ui';
import { type RefObject, useLayoutEffect } from 'react';

/** Sets an element's height to the window's, or its width on a rotated page, without a gap while the phone's keyboard closes. */
export function useViewportHeight(ref: RefObject<HTMLElement | null>) {
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    const setHeight = (pixels: number) => {
      element.style.height = `${pixels}px`;
    };
    const height = () => (isLandscapePhone() ? window.innerWidth : window.innerHeight);
    const updateHeight = () => setHeight(height());

    function onKeyboardWillHide() {
      window.removeEventListener('resize', updateHeight);
      setHeight(height() * 2);
    }
    function onKeyboardDidHide() {
      window.addEventListener('resize', updateHeight);
      updateHeight();
    }

    onKeyboardDidHide();
    // Only the phones' shells send these events.
    window.addEventListener('keyboardWillHide', onKeyboardWillHide);
    window.addEventListener('keyboardDidHide', onKeyboardDidHide);
    return () => {
      window.removeEventListener('resize', updateHeight);
      window.removeEventListener('keyboardWillHide', onKeyboardWillHide);
      window.removeEventListener('keyboardDidHide', onKeyboardDidHide);
    };
  }, [ref]);
}
