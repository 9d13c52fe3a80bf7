import { getLocation } from '../router/location';

/*
 * Ignores the second click of a double tap if the first one has led to another dialog or page. Some people tap everything twice,
 * and would hit whatever has just appeared, such as the button that pays. Every other click counts at once.
 */

/** The latest click, with the dialog and the page on which its series began: the third of five quick taps must not pay either. */
let latest = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, dialog: null as Element | null, visit: 0 };

function onClick(event: PointerEvent) {
  // `detail` counts the clicks. Keyboards and screen readers send 0.
  if (!event.detail || !(event.target instanceof Element)) return;
  const { clientX: x, clientY: y, timeStamp: at } = event;
  const dialog = event.target.closest('.MuiModal-root');
  const { visit } = getLocation();
  // Phones may send 1 each time. Safari before 18.2 has no `pointerType` here, and that counts as touch.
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
