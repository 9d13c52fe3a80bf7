/** Files that are here, or on their way: first of all those that the page itself has named. */
const files = new Map<string, Promise<void>>();
for (const element of document.querySelectorAll<HTMLElement>('script[src], link[rel="modulepreload"]')) {
  files.set((element.getAttribute('src') ?? element.getAttribute('href') ?? '').slice(1), Promise.resolve());
}

async function fetchFile(file: string) {
  const response = await fetch(`/${file}`);
  if (!response.ok) throw new Error(`Failed to fetch ${file}`);
  await response.arrayBuffer();
}

/** Styles count only once they are part of the page. */
function applyStyles(file: string) {
  return new Promise<void>((resolve, reject) => {
    const sheet = document.createElement('link');
    sheet.rel = 'stylesheet';
    sheet.href = `/${file}`;
    sheet.onload = () => resolve();
    sheet.onerror = () => {
      sheet.remove();
      reject(new Error(`Failed to fetch ${file}`));
    };
    document.head.append(sheet);
  });
}

function fetchOnce(file: string) {
  let fetched = files.get(file);
  if (!fetched) {
    fetched = file.endsWith('.css') ? applyStyles(file) : fetchFile(file);
    files.set(file, fetched);
    fetched.catch(() => files.delete(file));
  }
  return fetched;
}

/**
 * Imports a bundle once all its files are in the browser's cache. For a module that it failed to load, a browser may
 * never ask again until the page is reloaded, not even when the network is back; a fetch can always be tried again.
 */
export async function importWhenFetched<Exports>(load: () => Promise<Exports>, neededFiles: readonly string[] = []) {
  await Promise.all(neededFiles.map(fetchOnce));
  return load();
}
