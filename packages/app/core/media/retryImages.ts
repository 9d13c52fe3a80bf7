import { backOff } from '~/data/client/retryDelay';

const maxTries = 3;

/** Loads failed images again. Browsers don't, even once the connection is back. */
export function retryImages() {
  const failures = new WeakMap<EventTarget, { src: string; tries: number }>();

  async function retry({ target }: Event) {
    if (!(target instanceof HTMLImageElement)) return;
    const { src } = target;
    const known = failures.get(target);
    const tries = known?.src === src ? known.tries : 0;
    if (tries === maxTries) return;
    // A try without a connection doesn't count.
    failures.set(target, { src, tries: navigator.onLine ? tries + 1 : tries });
    await backOff(tries);
    if (target.src !== src) return;
    // WebKit doesn't request a failed address again, unless the attribute was removed.
    target.removeAttribute('src');
    target.src = src;
  }

  // The event doesn't bubble.
  document.addEventListener('error', retry, true);
}
