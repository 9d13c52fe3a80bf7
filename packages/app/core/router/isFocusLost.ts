import { isInHiddenTab } from './isInHiddenTab';

/** Whether no usable element has the focus. In some browsers, an element that was disabled or hidden keeps it. */
export function isFocusLost() {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || activeElement.matches(':disabled') || isInHiddenTab(activeElement);
}
