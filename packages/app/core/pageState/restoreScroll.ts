const userScrollEvents = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** In milliseconds. Content that comes later no longer moves the page. */
const timeout = 10_000;

/** Scrolls to an offset, also when the page only becomes long enough later. It stops as soon as the user scrolls. */
export function restoreScroll(element: HTMLElement, offset: number) {
  const reached = () => element.scrollTop + 1 >= offset;
  const observer = new MutationObserver(apply);
  const timer = setTimeout(release, timeout);
  let waiting = true;

  function release() {
    waiting = false;
    clearTimeout(timer);
    observer.disconnect();
    userScrollEvents.forEach((event) => element.removeEventListener(event, release));
  }

  function apply() {
    element.scrollTop = offset;
    if (reached()) release();
  }

  userScrollEvents.forEach((event) => element.addEventListener(event, release, { passive: true }));
  observer.observe(element, { childList: true, subtree: true });
  apply();
  return { release, isWaiting: () => waiting };
}
