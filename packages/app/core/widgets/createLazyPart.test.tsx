/*
 * Runs `createLazyPart` against failures at different points: a bundle that is gone, a line that
 * breaks before or within the answer, a timeout from the host, and a script the browser refuses.
 * Where another try can help, the part must recover without a reload, so that what the user typed
 * elsewhere is kept. Where it can't, the page is reloaded.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { importWhenFetched } from '../router/importWhenFetched';
import { MissingBundle } from '../router/MissingBundle';
import { createLazyPart } from './createLazyPart';

void initI18n();

const reload = vi.fn();
beforeEach(() => {
  reload.mockClear();
  vi.stubGlobal('location', { ...window.location, reload });
});

test('a part whose file went with a new release reloads the page, and offers another try if that was in vain', async () => {
  vi.stubGlobal('fetch', async () => ({ status: 200 }));
  const Part = createLazyPart(() => Promise.reject(new MissingBundle('assets/Part-1a2b3c4d.js', undefined, 404)), 'Part');
  render(<Part />);
  await waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(screen.queryByRole('button')).toBeNull();

  // A second instance of the same part meets the same error. The reload has been spent by then, so
  // it gets the button instead and the count stays at 1.
  render(<Part />);
  await screen.findByRole('button');
  expect(reload).toHaveBeenCalledOnce();
});

const fetchFailure = new TypeError('Failed to fetch');
/**
 * The stream fails as soon as it starts: `fetch` itself resolves with status 200, and only reading
 * the body rejects. It is a function because a stream can't be shared between responses.
 */
const brokenBody = () => new ReadableStream({ start: (body) => body.error(fetchFailure) });

const breaks = () => Promise.reject(fetchFailure);
const breaksWithin = async () => new Response(brokenBody());

// Each list holds the answers of `fetch` that come before the good one. One broken line is made
// good unasked, two need the click, and a single 408 needs it as well.
test.each([
  ['the line breaks for a moment', [breaks], 'by itself'],
  ['the line breaks within the file', [breaksWithin], 'by itself'],
  ['the line breaks twice', [breaks, breaksWithin], 'when asked'],
  ['the host gives up on a slow line', [async () => new Response('', { status: 408 })], 'when asked'],
])('what is half written stays when %s, and the part comes %s', async (name, failures, comes) => {
  // Already the look at whether the server can be reached gets through.
  const request = vi.fn(async () => new Response(''));
  for (const fail of failures) request.mockImplementationOnce(fail);
  vi.stubGlobal('fetch', request);
  // The module loader itself always succeeds here, so only the fetching of the file can fail.
  const Part = createLazyPart(() => importWhenFetched(async () => ({ Part: () => <p>menu</p> }), [`assets/${name}.js`]), 'Part');
  render(<Part />);
  if (comes === 'when asked') await userEvent.click(await screen.findByRole('button'));
  expect(await screen.findByText('menu')).toBeTruthy();
  expect(reload).not.toHaveBeenCalled();
});

test('a file that is here and yet refused by the browser for good reloads the page', async () => {
  // The file can be fetched, so the failure of the import isn't taken for a broken line, and no
  // button is offered.
  vi.stubGlobal('fetch', async () => new Response('<!doctype html>'));
  const load = () => Promise.reject(new TypeError('Importing a module script failed.'));
  const Part = createLazyPart(() => importWhenFetched(load, ['assets/Part-2b3c4d5e.js']), 'Part');
  render(<Part />);
  await waitFor(() => expect(reload).toHaveBeenCalledOnce());
});

test('a closed menu whose file fails says nothing, and is asked for again when it is opened', async () => {
  const load = vi.fn(async () => ({ Menu: (_: { open: boolean }) => <p>menu</p> }));
  // One rejection is enough, as `load` is called directly here, without the retry in
  // `importWhenFetched`.
  load.mockRejectedValueOnce(new MissingBundle('assets/Menu-3c4d5e6f.js'));
  const Menu = createLazyPart(load, 'Menu');
  const { rerender } = render(<Menu open={false} />);
  // A timer fires after the pending promise callbacks, so the failure has been dealt with before
  // the check for a button.
  await act(() => new Promise((settle) => setTimeout(settle)));
  expect(screen.queryByRole('button')).toBeNull();
  // Opening sets the state back to `loading`, and the second call of `load` gets the default
  // answer.
  rerender(<Menu open />);
  expect(await screen.findByText('menu')).toBeTruthy();
});
