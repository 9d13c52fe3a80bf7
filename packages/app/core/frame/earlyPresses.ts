import { newSince } from 'morvel-ui';

/*
 * A finger taps a place, not a button: the second tap of two hits whatever has come there since, such as the button that pays.
 * So a press counts only for what was there when the finger set out, and an impatient one has to rest before it counts for
 * anything else. Drags and scrolling go on.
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
  row: Element | null;
  /** Stays as long as the page or the dialog does. */
  ground: Element | null;
  /** When the browser noticed that `pressed` was no longer there. */
  goneAt?: number;
  /** When the finger last came back, and did nothing. */
  triedAt: number;
}

const never = Number.NEGATIVE_INFINITY;
const page = document.documentElement;
let last: Press = { x: Number.NaN, y: Number.NaN, at: never, pressed: page, row: null, ground: null, triedAt: never };
let isEarly = false;

const dialogs = '.MuiModal-root';
const controls = 'button, input, textarea, select, label, [role="button"], [role="combobox"]';
const thingAt = (element: Element) => element.closest(`a, ${controls}`) ?? element;

const watch = new IntersectionObserver((changes) => {
  for (const { target, isIntersecting, time } of changes) if (target === last.pressed && !isIntersecting) last.goneAt = time;
});

function remember({ clientX: x, clientY: y, timeStamp: at }: PointerEvent, target: Element) {
  watch.disconnect();
  const pressed = thingAt(target);
  last = { x, y, at, pressed, row: pressed.parentElement, ground: target.closest(`main, ${dialogs}`), triedAt: never };
  watch.observe(pressed);
}

const isSamePlace = ({ clientX, clientY }: MouseEvent) => Math.hypot(clientX - last.x, clientY - last.y) < spread;

/** Whether what was pressed still lies where it was: a dialog that shrinks takes its buttons along. */
function isInPlace({ x, y, pressed }: Press, target: Element) {
  const dialog = target.closest(dialogs);
  if (dialog && !dialog.contains(pressed)) return false;
  const { left, right, top, bottom } = pressed.getBoundingClientRect();
  return left <= x && x <= right && top <= y && y <= bottom;
}

const goneSince = ({ pressed, at, goneAt }: Press, now: number) => (pressed.isConnected ? at : (goneAt ?? now));

/** Whether the user can't have seen what is pressed before the finger set out. */
function comesEarly(event: MouseEvent, target: Element) {
  // Screen readers press at no place.
  if (!event.clientX && !event.clientY) return false;
  const opened = newSince(target);
  if (opened !== undefined && opened > last.at && (isSamePlace(event) || opened - last.at > prompt)) return true;

  if (!isSamePlace(event) || isInPlace(last, target)) return false;
  const { pressed, row, ground, triedAt } = last;
  const thing = thingAt(target);
  const words = thing.textContent;
  // Signs take turns in one place: who has turned the microphone on by mistake gets it off, however impatiently.
  const isSign = !words && thing.parentElement === row;
  const since = goneSince(last, event.timeStamp);
  if (event.timeStamp - (isSign ? since : Math.max(since, triedAt)) > way) return false;
  const isOnPage = !ground?.matches(dialogs) && !target.closest(dialogs);
  // On the next page links and Back are as quick as the finger: they do nothing that can't be taken back.
  if (isOnPage && (!thing.matches(controls) || thing.closest('a, header, nav'))) return false;
  // Words tell a button that was drawn again from another one. A cross has none, and may be the next picture's.
  const isDrawnAgain = ground?.isConnected && ground.contains(thing) && words && words === pressed.textContent;
  return thing !== pressed && !isDrawnAgain;
}

/** Whether an impatient finger hits nothing, as where a button can't be pressed yet. It goes on to what comes there next. */
function isInVain(event: MouseEvent, target: Element) {
  const since = Math.max(goneSince(last, event.timeStamp), last.triedAt);
  return isSamePlace(event) && event.timeStamp - since <= way && !target.closest(`a, ${controls}`);
}

function comeAgain(event: MouseEvent) {
  if (!isSamePlace(event)) [last.x, last.y] = [event.clientX, event.clientY];
  last.triedAt = event.timeStamp;
}

function onPointerDown(event: PointerEvent) {
  if (!event.isPrimary || !(event.target instanceof Element)) return;
  isEarly = comesEarly(event, event.target);
  if (isEarly || isInVain(event, event.target)) comeAgain(event);
  else remember(event, event.target);
}

function passOver(event: MouseEvent) {
  // Keyboards click without a press.
  if (!event.detail || !(event.target instanceof Element)) return;
  // Something may also have come while the finger was down.
  isEarly ||= comesEarly(event, event.target);
  if (!isEarly) return;
  comeAgain(event);
  event.preventDefault();
  event.stopImmediatePropagation();
}

window.addEventListener('pointerdown', onPointerDown, true);
for (const type of ['mousedown', 'mouseup', 'click'] as const) window.addEventListener(type, passOver, true);

function onPointerCancel() {
  // It only scrolled. But a hasty tap slips, too: on what has just come, it was one more try.
  if (!isEarly) last.triedAt = never;
}
window.addEventListener('pointercancel', onPointerCancel, true);
