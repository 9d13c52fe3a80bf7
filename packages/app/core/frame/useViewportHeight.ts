import { isLandscapePhone } from 'morvel-ui';
import { type RefObject, useLayoutEffect } from 'react';

/**
 * Sets an element's height to the window's, or its width on a rotated page, without a gap while the phone's keyboard closes. When
 * the keyboard opens, the focused field is scrolled into view.
 */
export function useViewportHeight(ref: RefObject<HTMLElement | null>) {
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    const setHeight = (pixels: number) => {
      element.style.height = `${pixels}px`;
    };
    const height = () => {
      const { clientWidth, clientHeight } = document.documentElement;
      // In an iPhone's browser, `innerHeight` lacks what the keyboard covers, and no `resize` follows when it closes.
      return isLandscapePhone() ? Math.max(window.innerWidth, clientWidth) : Math.max(window.innerHeight, clientHeight);
    };

    const onResize = () => {
      const isLower = height() < element.offsetHeight;
      setHeight(height());
      // On iPhones, Capacitor's keyboard plug-in keeps the web view from scrolling to the focused field.
      if (isLower) requestAnimationFrame(showFocusedField);
    };
    function onKeyboardWillHide() {
      window.removeEventListener('resize', onResize);
      setHeight(height() * 2);
    }
    function onKeyboardDidHide() {
      window.addEventListener('resize', onResize);
      setHeight(height());
    }

    onKeyboardDidHide();
    // Only the phones' shells send these events.
    window.addEventListener('keyboardWillHide', onKeyboardWillHide);
    window.addEventListener('keyboardDidHide', onKeyboardDidHide);
    return () => {
      window.removeEventListener('resize', onResize);
      window.removeEventListener('keyboardWillHide', onKeyboardWillHide);
      window.removeEventListener('keyboardDidHide', onKeyboardDidHide);
    };
  }, [ref]);
}

/** Scrolls to the focused text field, with its error message. */
const showFocusedField = () => document.activeElement?.closest('.MuiFormControl-root')?.scrollIntoView({ block: 'nearest' });
