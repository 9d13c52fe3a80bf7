import { acts, dialogs } from 'morvel-ui';

/*
 * A finger taps a place, not a button: an impatient second tap hits whatever has come there since, such as the button that pays.
 * Most buttons count at once. One that acts (pays, sends, deletes) counts only if the finger came down after it could be seen.
 */

/**
 * In milliseconds. What has been on the screen for this long counts as seen. Taps at one place that follow each other faster than
 * this are one series.
 */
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
  /** The press before this one in the same series. */
  previous: Pick<Press, 'at' | 'dialog'> | undefined;
  /** The first press of the series. `dialog` is set only if that press was on a dialog's button. */
  seriesStart: { at: number; act: Element | null; dialog: Element | null };
}

let latest: Press | undefined;
/**
 * Presses whose click is still to come: a busy page is told of several presses before the first one's click. Clicks by keyboards
 * and screen readers have no press, and always count.
 */
let presses: Press[] = [];
/** When the phone's keyboard last moved what is on the screen. */
let movedAt = Number.NEGATIVE_INFINITY;

/** A dialog that fades out still takes taps, but nobody means to tap it any more. */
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

/**
 * No click follows a finger that scrolls or drags, so its press is dropped. The next click at that place may be a screen reader's,
 * which has coordinates in Firefox.
 */
function onPointerEnd(event: PointerEvent) {
  if (event.isPrimary && latest && (event.type === 'pointercancel' || !isNear(latest, event)))
    presses = presses.filter((press) => press !== latest);
}

/**
 * `morvel-ui` gives each act and each dialog an animation. Its start, told by the same clock as the events, says since when the
 * element has been on the screen.
 */
const drawingOf = (element: Element) =>
  element.getAnimations().find((animation) => (animation as CSSAnimation).animationName === 'drawn');

function drawnAt(element: Element | null) {
  const drawing = element && drawingOf(element);
  // An animation without a start waits for the next frame: the element isn't on the screen yet.
  return drawing ? Number(drawing.startTime ?? Number.POSITIVE_INFINITY) : Number.NEGATIVE_INFINITY;
}

const corrected = new WeakSet<Animation>();

/**
 * If the page was busy before an element's first frame, WebKit dates the start of its animation before that work, as if the element
 * had been seen all the while. This event comes with the frame, so its time counts.
 */
function onAnimationStart({ animationName, target, timeStamp }: AnimationEvent) {
  const drawing = animationName === 'drawn' && target instanceof Element && drawingOf(target);
  // A new start time starts the animation again, and with it this event.
  if (!drawing || corrected.has(drawing)) return;
  corrected.add(drawing);
  drawing.startTime = timeStamp;
}

const hasOpenedUnderFinger = ({ seriesStart }: Press, dialog: Element | null) => drawnAt(dialog) > seriesStart.at;

/**
 * Quick taps go on when their dialog has closed. If the first one was on the dialog's own way back, all of them are meant for the
 * dialog: below it lies the page's way back, which would throw away what was typed. If the first one was beside a menu, the user
 * wants to get to the page, so only the next tap is ignored.
 */
function isMeantForClosedDialog({ at, previous, seriesStart }: Press, dialog: Element | null) {
  if (!previous || at - previous.at >= doubleTap) return false;
  const meant = seriesStart.dialog ?? previous.dialog;
  return meant !== null && meant !== dialog;
}

/** The series began on something else, or the button that acts has only just appeared or moved. */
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

function ignore(event: Event) {
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** Checks again at the click, since a button may also have appeared while the finger was down. */
function onPress(event: MouseEvent) {
  const press = presses.findLast((each) => isNear(each, event) && each.at <= event.timeStamp);
  if (!press || !(event.target instanceof Element)) return;
  if (event.type === 'click') presses.shift();
  if (comesEarly(press, event.target)) ignore(event);
}

/** Escape closes a dialog as its button does, and closing some dialogs acts. */
function onKeyDown(event: KeyboardEvent) {
  const dialog = event.target instanceof Element ? event.target.closest(dialogs) : null;
  if (event.key === 'Escape' && dialog?.matches(acts) && event.timeStamp - drawnAt(dialog) < look) ignore(event);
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
