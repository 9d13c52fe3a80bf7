/*
 * Lets Back close an open dialog instead of leaving the page. While a dialog is open, the history has one more entry, with the
 * page's own URL. Closing the dialog in another way also goes back from that entry; if the user then presses Forward, we go back
 * again.
 */

/** The `history.state` of our entries, which survives a reload. */
export interface EntryState {
  /** The page's position in the history. */
  index?: number;
  state?: unknown;
  /** Path and query of the five pages before this one, the previous page last. */
  before?: string[];
  /** See `urlSecrets.ts`. */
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

const isCurrentPage = (page: PageEntry) => page.key === entryKey() && page.pathname === window.location.pathname;

interface OpenDialog {
  /** The page below the dialog. */
  page: PageEntry;
  onBack: () => void;
}

const openDialogs: OpenDialog[] = [];
// A dialog of the page that is being left may stay open until the next page can be rendered.
const getCurrentDialogs = () => openDialogs.filter(({ page }) => isCurrentPage(page));

/** Navigations that wait until the entries of open dialogs are gone, or Back would later stop at one of them. */
const waiting: (() => void)[] = [];

/** The timeout of our own `history.go`, set until its popstate event has come. */
let popTimeout: ReturnType<typeof setTimeout> | undefined;
/** In milliseconds. No popstate event comes if an iframe within the page has an entry of its own there. */
const timeout = 1000;

function moveInHistory(steps: number) {
  popTimeout = setTimeout(() => {
    popTimeout = undefined;
    const { dialogs = 0, ...entry } = entryState();
    window.history.replaceState({ ...entry, dialogs: Math.min(dialogs, getCurrentDialogs().length) } satisfies EntryState, '');
    syncHistory();
  }, timeout);
  window.history.go(steps);
}

/** Adds or removes history entries until there is one for each open dialog. */
function syncHistory() {
  if (popTimeout !== undefined) return;
  const { dialogs = 0, ...entry } = entryState();
  const wanted = waiting.length ? 0 : getCurrentDialogs().length;
  if (dialogs > wanted) {
    moveInHistory(wanted - dialogs);
  } else if (waiting.length) {
    for (const go of waiting.splice(0)) go();
    syncHistorySoon();
  } else {
    for (let count = dialogs + 1; count <= wanted; count += 1) {
      window.history.pushState({ ...entry, dialogs: count } satisfies EntryState, '');
    }
  }
}

/** Deferred, so that the history changes only once when another dialog or page opens as one closes. */
const syncHistorySoon = () => void setTimeout(syncHistory);

// After a reload no dialog is open any more.
syncHistorySoon();

/** Registers an open dialog, so that Back calls its `onBack`. Returns a function to call when it is closed. */
export function addDialog(page: PageEntry, onBack: () => void) {
  const dialog = { page, onBack };
  openDialogs.push(dialog);
  syncHistorySoon();
  return () => {
    openDialogs.splice(openDialogs.indexOf(dialog), 1);
    syncHistorySoon();
  };
}

/** Closes the topmost dialog, if there is one. */
export function closeDialog() {
  const dialog = getCurrentDialogs().at(-1);
  dialog?.onBack();
  return dialog !== undefined;
}

/** Runs a navigation, at once or as soon as the entries of open dialogs are gone. */
export function runNavigation(go: () => void) {
  waiting.push(go);
  syncHistory();
}

/** Some pages back, for `runNavigation`. */
export function stepBack(pages: number) {
  // Going back takes a moment. Until then `moveInHistory` keeps `syncHistory` from adding entries for dialogs that are still open.
  if (getCurrentDialogs().length) moveInHistory(-pages);
  else window.history.go(-pages);
}

/** Handles a popstate event: closes the dialogs that Back has left. True if the page is the same, and nothing is left to do. */
export function handleDialogPop(page: PageEntry) {
  const isOwnMove = popTimeout !== undefined;
  clearTimeout(popTimeout);
  popTimeout = undefined;
  const stays = isCurrentPage(page);
  if (stays && !isOwnMove) {
    // A dialog that refuses to close gets its entry again.
    const closed = getCurrentDialogs().slice(entryState().dialogs ?? 0);
    closed.reverse().forEach(({ onBack }) => onBack());
  }
  if (isOwnMove) syncHistory();
  else syncHistorySoon();
  return stays;
}
