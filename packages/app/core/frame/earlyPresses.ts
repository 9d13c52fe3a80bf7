import { newSince } from 'morvel-ui';

/*
 * A finger taps a place, not a button: the second tap of two hits whatever has come there since, such as the button that pays.
 * So a press counts only for what was there when the finger set out. Drags and scrolling go on.
 */

/** How long a finger is on its way, in milliseconds. */
const way = 500;
/** What opens later after a press may surprise the user on the way to the next one. */
const prompt = 300;
/** How far apart the taps of a double tap may land, in pixels. */
const spread = 40;

interface Press {
  x: number;
  y: number;
  at: number;
  pressed: Element;
  /** Stays as long as the page or the dialog does. */
  ground: Element | null;
  /** When the browser noticed that `pressed` was no longer there. */
  goneAt?: number;
}

let last: Press = { x: Number.NaN, y: Number.NaN, at: Number.NEGATIVE_INFINITY, pressed: document.documentElement, ground: null };
let isEarly = false;

const controls = 'button, input, textarea, select, label, [role="button"], [role="combobox"]';
const thingAt = (element: Element) => element.closest(`a, ${controls}`) ?? element;

const watch = new IntersectionObserver((changes) => {
  for (const { target, isIntersecting, time } of changes) if (target === last.pressed && !isIntersecting) last.goneAt = time;
});

function remember({ clientX: x, clientY: y, timeStamp: at }: PointerEvent, target: Element) {
  watch.disconnect();
  last = { x, y, at, pressed: thingAt(target), ground: target.closest('main, .MuiModal-root') };
  watch.observe(last.pressed);
}

/** Whether what was pressed still lies where it was: a dialog that shrinks takes its buttons along. */
function isInPlace({ x, y, pressed }: Press) {
  const { left, right, top, bottom } = pressed.getBoundingClientRect();
  return left <= x && x <= right && top <= y && y <= bottom;
}

/** Whether the user can't have seen what is pressed before the finger set out. */
function comesEarly({ clientX, clientY, timeStamp }: MouseEvent, target: Element) {
  // Screen readers press at no place.
  if (!clientX && !clientY) return false;
  const isSamePlace = Math.hypot(clientX - last.x, clientY - last.y) < spread;
  const opened = newSince(target);
  if (opened !== undefined && opened > last.at && (isSamePlace || opened - last.at > prompt)) return true;

  const { pressed, ground } = last;
  const goneAt = pressed.isConnected ? last.at : (last.goneAt ?? timeStamp);
  if (!isSamePlace || isInPlace(last) || timeStamp - goneAt > way) return false;
  const thing = thingAt(target);
  const wasOnPage = !ground?.matches('.MuiModal-root');
  // On the next page links and Back are as quick as the finger: they do nothing that can't be taken back.
  if (wasOnPage && (!thing.matches(controls) || thing.closest('a, header, nav'))) return false;
  // Words tell a button that was drawn again from another one. A cross has none, and may be the next picture's.
  const words = thing.textContent;
  const isDrawnAgain = ground?.isConnected && ground.contains(thing) && words && words === pressed.textContent;
  return thing !== pressed && !isDrawnAgain;
}

function onPointerDown(event: PointerEvent) {
  if (!event.isPrimary || !(event.target instanceof Element)) return;
  isEarly = comesEarly(event, event.target);
  if (!isEarly) remember(event, event.target);
}

function passOver(event: MouseEvent) {
  // Keyboards click without a press.
  if (!event.detail || !(event.target instanceof Element)) return;
  // Something may also have come while the finger was down.
  isEarly ||= comesEarly(event, event.target);
  if (!isEarly) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}

window.addEventListener('pointerdown', onPointerDown, true);
for (const type of ['mousedown', 'mouseup', 'click'] as const) window.addEventListener(type, passOver, true);
