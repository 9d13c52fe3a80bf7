/** Whether the focus is nowhere. A button that was disabled keeps it in some browsers, but nothing can be done there. */
export function isFocusLost() {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || activeElement.matches(':disabled');
}
