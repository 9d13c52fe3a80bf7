import { MissingBundle } from './MissingBundle';

/** Files that are here, or on their way: first of all the page's own scripts. */
const files = new Map<string, Promise<void>>();
for (const script of document.querySelectorAll('script[src]')) {
  files.set((script.getAttribute('src') ?? '').slice(1), Promise.resolve());
}

let isAhead = false;

/**
 * Calls an importing function. With `ahead`, for what nobody waits for yet, its files come after all else that the page needs.
 */
export function startImport<Exports>(load: () => Promise<Exports>, ahead: boolean) {
  isAhead = ahead;
  try {
    return load();
  } finally {
    isAhead = false;
  }
}

async function tryFile(file: string) {
  const fail = (cause: unknown) => Promise.reject(new MissingBundle(file, cause));
  const response = await fetch(`/${file}`, { priority: isAhead ? 'low' : 'auto' }).catch(fail);
  // Some hosts answer with the page where a file is missing.
  if (!response.ok || response.headers.get('content-type')?.startsWith('text/html'))
    throw new MissingBundle(file, undefined, response.status);
  await response.arrayBuffer().catch(fail);
}

/** A line that breaks for a moment costs nobody a tap. */
const fetchFile = (file: string) =>
  tryFile(file).catch((error: MissingBundle) => (error.status ? Promise.reject(error) : tryFile(file)));

/** Styles count only once they are part of the page. They are fetched first, since a page doesn't tell what the host answered. */
async function applyStyles(file: string) {
  await fetchFile(file);
  await new Promise((resolve, reject) => {
    const sheet = document.createElement('link');
    sheet.rel = 'stylesheet';
    sheet.href = `/${file}`;
    sheet.onload = resolve;
    sheet.onerror = () => reject(new MissingBundle(file));
    document.head.append(sheet);
  });
}

/** Named to the browser, modules are read side by side. An import alone asks for one level of them after the other. */
async function readModule(file: string) {
  await fetchFile(file);
  const link = document.createElement('link');
  document.head.append(Object.assign(link, { rel: 'modulepreload', crossOrigin: '', href: `/${file}` }));
}

function fetchOnce(file: string) {
  let fetched = files.get(file);
  if (!fetched) {
    fetched = file.endsWith('.css') ? applyStyles(file) : readModule(file);
    files.set(file, fetched);
    fetched.catch(() => files.delete(file));
  }
  return fetched;
}

/**
 * The file of a bundle that needs no others: the bundler names files only for those that do, so it is read from the function's
 * text.
 */
function ownFile(load: () => unknown) {
  const [, name] = /import\([`'"]\.\/([\w.-]+)/.exec(String(load)) ?? [];
  return name ? [`assets/${name}`] : [];
}

/**
 * Imports a bundle once all its files are in the browser's cache. For a module that it failed to load, a browser may
 * never ask again until the page is reloaded, not even when the network is back; a fetch can always be tried again.
 */
export async function importWhenFetched<Exports>(load: () => Promise<Exports>, neededFiles: readonly string[] = []) {
  const files = neededFiles.length ? neededFiles : ownFile(load);
  await Promise.all(files.map(fetchOnce));
  try {
    return await load();
  } catch (error) {
    if (!(error instanceof TypeError)) throw error;
    // The browser may hold a file for missing although it was fetched, and each words that error differently. So import again:
    // broken code fails with the very same error, a missing file with a new one, and for good, whatever the host has by now.
    await Promise.all(files.map(fetchFile));
    return load().catch((again: unknown) => {
      throw again === error ? error : new MissingBundle(files[0] ?? '', again, 200);
    });
  }
}
