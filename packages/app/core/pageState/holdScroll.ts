const userMoves = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** Scrolls to an offset, also when the content that reaches so far comes later; whoever scrolls meanwhile has his way. */
export function holdScroll(element: HTMLElement, offset: number) {
  const reached = () => element.scrollTop + 1 >= offset;
  const observer = new MutationObserver(apply);
  let waiting = true;

  function release() {
    waiting = false;
    observer.disconnect();
    userMoves.forEach((event) => element.removeEventListener(event, release));
  }

  function apply() {
    element.scrollTop = offset;
    if (reached()) release();
  }

  userMoves.forEach((event) => element.addEventListener(event, release, { passive: true }));
  observer.observe(element, { childList: true, subtree: true });
  apply();
  return { release, waits: () => waiting };
}
