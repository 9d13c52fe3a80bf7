import { readDraft, saveDraft } from '../storage/drafts';
import { type EntryState, entryKey, entryState, handleDialogPop, runNavigation, stepBack } from './dialogHistory';
import { hideSecrets, readSearch } from './urlSecrets';

/** A page's URL, with the state of its history entry. */
export interface RouterLocation {
  pathname: string;
  /** With its question mark, or empty. */
  search: string;
  state: unknown;
  /** Missing on the entry on which the application was opened: behind it lies another site. */
  key?: string;
  /** Path and query of the pages from which the user came inside the application, the previous page last. */
  before?: string[];
  /** Changes with every navigation to another page, but not when a page replaces its own URL. */
  visit: number;
}

interface NavigateOptions {
  replace?: boolean;
  state?: unknown;
}

type Movement = 'push' | 'replace' | 'back' | 'forward';

function readLocation(visit: number): RouterLocation {
  hideSecrets();
  const { state, before } = entryState();
  return { pathname: window.location.pathname, search: readSearch(), state, key: entryKey(), before, visit };
}

const redirectedFrom = 'redirectedFrom';

/**
 * Call it before a redirect that replaces this page and ends on the previous one, as the confirmation of a card does: the header's
 * arrow then leads on from there.
 */
export const rememberPages = () => saveDraft(redirectedFrom, undefined, entryState().before);

function restorePages() {
  const pages = readDraft<string[]>(redirectedFrom, undefined);
  if (entryKey() !== undefined || pages?.at(-1) !== window.location.pathname) return;
  window.history.replaceState({ before: pages.slice(0, -1) } satisfies EntryState, '');
}

restorePages();
let current = readLocation(0);
/** The URL that was opened, with an ad's query, which the start page's redirect removes. `readLocation` has removed its secrets. */
export const openingUrl = window.location.href;
const listeners = new Set<(movement: Movement) => void>();

export const getLocation = () => current;

export function subscribeToLocation(listener: (movement: Movement) => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

function updateLocation(movement: Movement) {
  const samePage = movement === 'replace' || current.pathname === window.location.pathname;
  current = readLocation(samePage ? current.visit : current.visit + 1);
  listeners.forEach((listener) => listener(movement));
}

window.addEventListener('popstate', () => {
  if (handleDialogPop(current)) return;
  const index = Number(current.key ?? 0);
  updateLocation((entryState().index ?? 0) < index ? 'back' : 'forward');
});

function goTo(to: string, { replace = false, state }: NavigateOptions) {
  const { index, before = [] } = entryState();
  const target = new URL(to, window.location.href);
  // As with links in any browser: a second tap leaves no second entry that Back would have to pass.
  if (replace || target.href === window.location.href) {
    window.history.replaceState({ index, state, before } satisfies EntryState, '', to);
    updateLocation('replace');
  } else {
    const previous = window.location.pathname + window.location.search;
    const pages = [...before, previous].slice(-5);
    window.history.pushState({ index: (index ?? 0) + 1, state, before: pages } satisfies EntryState, '', to);
    updateLocation('push');
  }
}

let latestNavigation = Promise.resolve();

function startNavigation(go: () => void) {
  latestNavigation = new Promise((resolve) => {
    const unsubscribe = subscribeToLocation(() => {
      unsubscribe();
      resolve();
    });
  });
  runNavigation(go);
}

/** Resolves once the latest navigation has happened; going back, for instance, takes a moment. */
export const waitForNavigation = () => latestNavigation;

/** Navigates inside the application. Everything goes through here, links included. */
export const navigate = (to: string, options: NavigateOptions = {}) => startNavigation(() => goTo(to, options));

/** Some pages back, even while dialogs are open. */
export const navigateBack = (pages = 1) => startNavigation(() => stepBack(pages));

/**
 * One page back after a redirect. The pages before it become entries of the history again, but only now: Safari's Back skips
 * entries that were made without a tap.
 */
export const navigateBackTo = (pages: readonly string[]) =>
  startNavigation(() => {
    window.history.replaceState(null, '');
    pages.forEach((page, index) => goTo(page, { replace: index === 0 }));
  });
