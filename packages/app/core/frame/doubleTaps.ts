import { getLocation } from '../router/location';

/*
 * Some people tap everything twice. The second tap hits whatever the first one has brought, such as the button that pays, so it
 * doesn't count on another dialog or page. Every other press counts at once.
 */

/** The latest press, with the dialog and the page on which its series began: the third of five quick taps must not pay either. */
let latest = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, dialog: null as Element | null, visit: 0 };

function onClick(event: PointerEvent) {
  // Keyboards and screen readers count no clicks.
  if (!event.detail || !(event.target instanceof Element)) return;
  const { clientX: x, clientY: y, timeStamp: at } = event;
  const dialog = event.target.closest('.MuiModal-root');
  const { visit } = getLocation();
  // Phones may say 1 each time. Safari before 18.2 names no pointer at all, and that counts as a finger.
  const isRepeated =
    (event.detail > 1 || event.pointerType !== 'mouse') &&
    Math.hypot(x - latest.x, y - latest.y) < 40 &&
    at - latest.at < (dialog ? 500 : 300);
  if (isRepeated && (dialog !== latest.dialog || visit !== latest.visit)) {
    latest = { ...latest, x, y, at };
    event.preventDefault();
    event.stopImmediatePropagation();
  } else latest = { x, y, at, dialog, visit };
}

window.addEventListener('click', onClick, true);
