/** What our history entries carry; they survive a reload. */
export interface EntryState {
  index?: number;
  state?: unknown;
  before?: string;
  /** See `addressSecrets.ts`. */
  resetCode?: string;
  /** How many dialogs were open over the page. */
  dialogs?: number;
}

export const entryState = () => (window.history.state ?? {}) as EntryState;

/**
 * The key of a page's entry in the history, which the entries of its dialogs share. The entry on which the application was
 * opened has none.
 */
export function entryKey() {
  const { index } = entryState();
  return index === undefined ? undefined : String(index);
}

interface PageEntry {
  pathname: string;
  key?: string;
}

const isHere = (page: PageEntry) => page.key === entryKey() && page.pathname === window.location.pathname;

interface OpenDialog {
  /** The page below the dialog. */
  page: PageEntry;
  onBack: () => void;
}

/*
 * People close what is open by Back, and mean to stay on the page below. While a dialog is open, the history has an entry
 * more, with the page's own address. That goes with the dialog, in whatever way it is closed; only a browser's Forward
 * still finds it, and is led back.
 */
const open: OpenDialog[] = [];
// The dialog of a page that is being left may be there until the next page can be drawn.
const openHere = () => open.filter(({ page }) => isHere(page));

/** Ways to other pages. They begin at the page's own entry, or Back would later pass a dialog's. */
const waiting: (() => void)[] = [];

/** Set while the browser is on its way to an entry that we asked for. */
let onTheWay: ReturnType<typeof setTimeout> | undefined;
/** A frame within the page may have an entry of its own there; then no movement of ours is ever reported. */
const timeout = 1000;

function travel(steps: number) {
  onTheWay = setTimeout(() => {
    onTheWay = undefined;
    const { dialogs = 0, ...entry } = entryState();
    window.history.replaceState({ ...entry, dialogs: Math.min(dialogs, openHere().length) } satisfies EntryState, '');
    syncHistory();
  }, timeout);
  window.history.go(steps);
}

/** Gives the history as many entries as dialogs are open. */
function syncHistory() {
  if (onTheWay !== undefined) return;
  const { dialogs = 0, ...entry } = entryState();
  const wanted = waiting.length ? 0 : openHere().length;
  if (dialogs > wanted) {
    travel(wanted - dialogs);
  } else if (waiting.length) {
    for (const go of waiting.splice(0)) go();
    syncHistorySoon();
  } else {
    for (let count = dialogs + 1; count <= wanted; count += 1) {
      window.history.pushState({ ...entry, dialogs: count } satisfies EntryState, '');
    }
  }
}

/** One dialog may open as another closes, and a closing one may lead to another page: the history changes once. */
const syncHistorySoon = () => void setTimeout(syncHistory);

// After a reload no dialog is open any more.
syncHistorySoon();

/** Has Back close a dialog over this page. Returns what to call when it is closed. */
export function addDialog(page: PageEntry, onBack: () => void) {
  const dialog = { page, onBack };
  open.push(dialog);
  syncHistorySoon();
  return () => {
    open.splice(open.indexOf(dialog), 1);
    syncHistorySoon();
  };
}

/** Closes the topmost dialog, if there is one. */
export function closeDialog() {
  const dialog = openHere().at(-1);
  dialog?.onBack();
  return dialog !== undefined;
}

/** Goes to another page, at once or as soon as the entries of open dialogs are gone. */
export function leavePage(go: () => void) {
  waiting.push(go);
  syncHistory();
}

/** One page back, for `leavePage`. */
export function stepBack() {
  // A dialog goes with its page, and until then it must not get its entry again.
  if (openHere().length) travel(-1);
  else window.history.back();
}

/** To be called when the browser has moved in the history; says whether it is still at the same page. */
export function handleDialogPop(page: PageEntry) {
  const wasSent = onTheWay !== undefined;
  clearTimeout(onTheWay);
  onTheWay = undefined;
  const stays = isHere(page);
  if (stays && !wasSent) {
    // Back. What refuses to close gets its entry again.
    const closed = openHere().slice(entryState().dialogs ?? 0);
    closed.reverse().forEach(({ onBack }) => onBack());
  }
  if (wasSent) syncHistory();
  else syncHistorySoon();
  return stays;
}
