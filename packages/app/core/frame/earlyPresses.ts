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
/** In milliseconds: how long a busy page may keep a click back. */
const longestDelay = 3000;
/** In pixels. The address bar, which comes and goes while one scrolls, is lower. */
const lowestKeyboard = 120;

interface Press {
  x: number;
  y: number;
  at: number;
  dialog: Element | null;
  /** The one before it in the same series. */
  previous: Pick<Press, 'at' | 'dialog'> | undefined;
  /** How its series began; `dialog` if it was on a dialog's button. */
  seriesStart: { at: number; act: Element | null; dialog: Element | null };
}

let latest: Press | undefined;
/**
 * Those whose click is still to come: a busy page hears of several presses before it hears of the first one's click. Keyboards
 * and screen readers click without a press, and always count.
 */
let presses: Press[] = [];
/** When the phone's keyboard last moved what is on the screen. */
let movedAt = Number.NEGATIVE_INFINITY;

/** While a dialog fades out, it takes taps, but nobody means it any more. */
function dialogAt(target: Element) {
  const dialog = target.closest(dialogs);
  return dialog?.matches('[aria-hidden="true"]') ? null : dialog;
}

const isNear = ({ x, y }: Press, { clientX, clientY }: MouseEvent) => Math.hypot(clientX - x, clientY - y) < spread;

function onPointerDown(event: PointerEvent) {
  if (!event.isPrimary || !(event.target instanceof Element)) return;
  const { clientX: x, clientY: y, timeStamp: at, target } = event;
  const previous = latest && isNear(latest, event) && at - latest.at < look ? latest : undefined;
  latest = {
    x,
    y,
    at,
    dialog: dialogAt(target),
    previous: previous && { at: previous.at, dialog: previous.dialog },
    seriesStart: previous?.seriesStart ?? { at, act: target.closest(acts), dialog: target.closest('button') && dialogAt(target) },
  };
  presses = [...presses.filter((press) => at - press.at < longestDelay), latest];
}

/** No click follows a finger that scrolls or drags. The next one there may be a screen reader's, which Firefox gives a place. */
function onPointerEnd(event: PointerEvent) {
  if (event.isPrimary && latest && (event.type === 'pointercancel' || !isNear(latest, event)))
    presses = presses.filter((press) => press !== latest);
}

/** The kit gives each act and each dialog an animation, which tells by the clock of the events since when it is on the screen. */
const drawingOf = (element: Element) =>
  element.getAnimations().find((animation) => (animation as CSSAnimation).animationName === 'drawn');

function drawnAt(element: Element | null) {
  const drawing = element && drawingOf(element);
  // Without a time it waits for the next frame.
  return drawing ? Number(drawing.startTime ?? Number.POSITIVE_INFINITY) : Number.NEGATIVE_INFINITY;
}

const corrected = new WeakSet<Animation>();

/** Where the page was busy before the first frame, WebKit lets the animation begin before that work. The event comes with the frame. */
function onAnimationStart({ animationName, target, timeStamp }: AnimationEvent) {
  const drawing = animationName === 'drawn' && target instanceof Element && drawingOf(target);
  // A new time starts it again.
  if (!drawing || corrected.has(drawing)) return;
  corrected.add(drawing);
  drawing.startTime = timeStamp;
}

const hasOpenedUnderFinger = ({ seriesStart }: Press, dialog: Element | null) => drawnAt(dialog) > seriesStart.at;

/**
 * Quick taps go on when their dialog has closed. All that began on its way back still mean it: below lies the page's, which would
 * take along what was typed. Who taps beside a menu wants to get to the page, so only the next one is passed over.
 */
function isMeantForClosedDialog({ at, previous, seriesStart }: Press, dialog: Element | null) {
  if (!previous || at - previous.at >= doubleTap) return false;
  const meant = seriesStart.dialog ?? previous.dialog;
  return meant !== null && meant !== dialog;
}

/** The finger began on something else, or what acts has come or moved too lately. */
const isUnseenAct = ({ at, seriesStart }: Press, act: Element | null, dialog: Element | null) =>
  act !== null && (act !== seriesStart.act || at - Math.max(drawnAt(dialog), drawnAt(act), movedAt) < look);

function comesEarly(press: Press, target: Element) {
  const dialog = dialogAt(target);
  return (
    hasOpenedUnderFinger(press, dialog) ||
    isMeantForClosedDialog(press, dialog) ||
    isUnseenAct(press, target.closest(acts), dialog)
  );
}

function passOver(event: Event) {
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** Asks as late as the click, since something may also have come while the finger was down. */
function onPress(event: MouseEvent) {
  const press = presses.findLast((each) => isNear(each, event) && each.at <= event.timeStamp);
  if (!press || !(event.target instanceof Element)) return;
  if (event.type === 'click') presses.shift();
  if (comesEarly(press, event.target)) passOver(event);
}

/** Escape closes dialogs, also one whose closing acts. */
function onKeyDown(event: KeyboardEvent) {
  const dialog = event.target instanceof Element ? event.target.closest(dialogs) : null;
  if (event.key === 'Escape' && dialog?.matches(acts) && event.timeStamp - drawnAt(dialog) < look) passOver(event);
}

window.addEventListener('animationstart', onAnimationStart, true);
window.addEventListener('pointerdown', onPointerDown, true);
window.addEventListener('pointerup', onPointerEnd, true);
window.addEventListener('pointercancel', onPointerEnd, true);
window.addEventListener('mousedown', onPress, true);
window.addEventListener('click', onPress, true);
window.addEventListener('keydown', onKeyDown, true);
const viewport = window.visualViewport;
let height = viewport?.height ?? 0;
viewport?.addEventListener('resize', ({ timeStamp }) => {
  if (Math.abs(viewport.height - height) > lowestKeyboard) movedAt = timeStamp;
  height = viewport.height;
});
