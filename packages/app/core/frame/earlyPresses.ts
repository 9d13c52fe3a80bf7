import { acts, dialogs } from 'morvel-ui';

/*
 * A finger taps a place, not a button: an impatient second tap hits whatever has come there since, such as the button that pays.
 * Presses count at once, and only what acts waits for a finger that can have seen it.
 */

/** In milliseconds. What has been there for so long was seen; taps at one place that follow each other faster are one series. */
const look = 500;
/** In milliseconds: how soon the second tap of a double tap comes. */
const doubleTap = 300;
/** How far apart the taps of a series may land, in pixels. */
const spread = 40;

interface Press {
  x: number;
  y: number;
  at: number;
  dialog: Element | null;
  /** How its series began. */
  first: { at: number; act: Element | null };
}

let last: Press | undefined;
/** The one before it in the same series. */
let before: Press | undefined;
/** Keyboards and screen readers click without a press, and always count. */
let isPressed = false;
/** When the phone's keyboard last moved what is on the screen. */
let movedAt = Number.NEGATIVE_INFINITY;

const isNear = ({ x, y }: Press, { clientX, clientY }: MouseEvent) => Math.hypot(clientX - x, clientY - y) < spread;

function onPointerDown(event: PointerEvent) {
  if (!event.isPrimary || !(event.target instanceof Element)) return;
  const { clientX: x, clientY: y, timeStamp: at, target } = event;
  before = last && isNear(last, event) && at - last.at < look ? last : undefined;
  last = { x, y, at, dialog: target.closest(dialogs), first: before?.first ?? { at, act: target.closest(acts) } };
  isPressed = true;
}

/** No click follows a finger that scrolls or drags. The next one there may be a screen reader's, which Firefox gives a place. */
function onPointerEnd(event: PointerEvent) {
  if (event.isPrimary && last && (event.type === 'pointercancel' || !isNear(last, event))) isPressed = false;
}

/** Since when an act or a dialog has been on the screen, by the clock of the events: the kit gives each an animation. */
function drawnAt(element: Element | null) {
  const drawing = element?.getAnimations().find((animation) => (animation as CSSAnimation).animationName === 'drawn');
  // Without a time it waits for the next frame.
  return drawing ? Number(drawing.startTime ?? Number.POSITIVE_INFINITY) : Number.NEGATIVE_INFINITY;
}

function comesEarly({ at, first }: Press, target: Element) {
  const dialog = target.closest(dialogs);
  const openedAt = drawnAt(dialog);
  const hasOpenedUnderFinger = openedAt > first.at;
  const hasJustClosed = before?.dialog && before.dialog !== dialog && at - before.at < doubleTap;
  if (hasOpenedUnderFinger || hasJustClosed) return true;

  const act = target.closest(acts);
  return act && (act !== first.act || at - Math.max(openedAt, drawnAt(act), movedAt) < look);
}

function passOver(event: Event) {
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** Asks as late as the click, since something may also have come while the finger was down. */
function onPress(event: MouseEvent) {
  if (!isPressed || !last || !isNear(last, event) || !(event.target instanceof Element)) return;
  isPressed = event.type !== 'click';
  if (comesEarly(last, event.target)) passOver(event);
}

/** Escape closes dialogs, also one whose closing acts. */
function onKeyDown(event: KeyboardEvent) {
  const dialog = event.target instanceof Element ? event.target.closest(dialogs) : null;
  if (event.key === 'Escape' && dialog?.matches(acts) && event.timeStamp - drawnAt(dialog) < look) passOver(event);
}

window.addEventListener('pointerdown', onPointerDown, true);
window.addEventListener('pointerup', onPointerEnd, true);
window.addEventListener('pointercancel', onPointerEnd, true);
window.addEventListener('mousedown', onPress, true);
window.addEventListener('click', onPress, true);
window.addEventListener('keydown', onKeyDown, true);
window.visualViewport?.addEventListener('resize', ({ timeStamp }) => {
  movedAt = timeStamp;
});
