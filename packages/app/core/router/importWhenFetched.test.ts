// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import { importWhenFetched } from './importWhenFetched';

const request = vi.fn<(address: string) => Promise<Response>>();
vi.stubGlobal('fetch', request);
// Each call builds a new Response, because `tryFile` reads the body and a body can be read only
// once. A string body gets the type text/plain, so it isn't taken for the page.
beforeEach(() => request.mockReset().mockImplementation(async () => new Response('')));

/** What the bundler makes of an import. */
function importing(file: string, answer: () => Promise<unknown>) {
  const load = vi.fn(answer);
  // `ownFile` searches the function's text for the file name, so `Wallet-8.js` is fetched as
  // `/assets/Wallet-8.js`.
  load.toString = () => `()=>import(\`./${file}\`)`;
  return load;
}

test.each([
  ['Chromium', new TypeError('Failed to fetch')],
  ['WebKit', new TypeError('Load failed')],
  ['Firefox', new TypeError('NetworkError when attempting to fetch resource.')],
  ['a server without the file', new Response('', { status: 404 })],
  ['a server that answers with the page', new Response('', { headers: { 'content-type': 'text/html; charset=utf-8' } })],
])('%s: a missing file is called so, and asked for again the next time', async (name, answer) => {
  // The module keeps its map of fetched files across these tests, so each case needs a name of its
  // own: the titles' lengths 8, 6, 7, 25 and 35 differ.
  const file = `Wallet-${name.length}.js`;
  const load = importing(file, async () => 'exports');
  const refuse = async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  };
  // One refusal is enough for a response: `fetchFile` doesn't retry an answer with a status, and a
  // second one in the queue would refuse the call that has to succeed below.
  request.mockImplementationOnce(refuse);
  // A line that only broke for a moment brings the file by itself.
  if (answer instanceof Error) request.mockImplementationOnce(refuse);
  await expect(importWhenFetched(load)).rejects.toMatchObject({
    name: 'ChunkLoadError',
    message: `Loading chunk ${file} failed`,
  });
  expect(load).not.toHaveBeenCalled();
  expect(await importWhenFetched(load)).toBe('exports');
});

test('a file that the browser holds for missing is told apart from broken code', async () => {
  const missing = importing('Missing.js', () => Promise.reject(new TypeError('Importing a module script failed.')));
  await expect(importWhenFetched(missing)).rejects.toMatchObject({ name: 'ChunkLoadError' });
  // Both import attempts reject with this same object, which marks broken code. `Missing.js` makes
  // a new error for each attempt instead.
  const fault = new TypeError('undefined is not a function');
  await expect(importWhenFetched(importing('Broken.js', () => Promise.reject(fault)))).rejects.toBe(fault);
});
