/** Whether an element waits on a page behind the present one. There React gives the outermost elements this style. */
export const isBehind = (element: Element) => element.closest('[style*="display: none !important"]') !== null;

/** Whether the focus is nowhere. What was disabled or hidden keeps it in some browsers, but nothing can be done there. */
export function isFocusLost() {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || activeElement.matches(':disabled') || isBehind(activeElement);
}
