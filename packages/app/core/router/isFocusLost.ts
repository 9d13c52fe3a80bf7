import { isInHiddenTab } from './isInHiddenTab';

/** Whether the focus is nowhere. What was disabled or hidden keeps it in some browsers, but nothing can be done there. */
export function isFocusLost() {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || activeElement.matches(':disabled') || isInHiddenTab(activeElement);
}
