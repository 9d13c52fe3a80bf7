/*
 * Runs `createLazyComponent` with loaders that fail a set number of times, and checks which of
 * three outcomes follows: a page reload, a button for another try, or silence. `location.reload`
 * and `fetch` are replaced by mocks before each test, so a reload is merely counted and the
 * network answers as the test wants.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { createLazyComponent } from './createLazyComponent';

void initI18n();

const reload = vi.fn();
const request = vi.fn<() => Promise<Response>>();
beforeEach(() => {
  reload.mockClear();
  // `mockReset` also drops one-time answers that an earlier test queued but didn't use up;
  // `mockClear` would keep them.
  request.mockReset().mockImplementation(async () => new Response());
  vi.stubGlobal('location', { ...window.location, reload });
  vi.stubGlobal('fetch', request);
});

const missing = (file: string) => Object.assign(new TypeError(`No module: /assets/${file}.js`), { name: 'ChunkLoadError' });

test('a part whose file went with a new release reloads the page, and offers another try if that was in vain', async () => {
  const Part = createLazyComponent(() => Promise.reject(missing('Part-1a2b3c4d')), 'Part');
  render(<Part />);
  await waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(screen.queryByRole('button')).toBeNull();

  // The first instance is still mounted. As `findByRole` accepts a single match only, this also
  // shows that the first one stays without a button.
  render(<Part />);
  await screen.findByRole('button');
  expect(reload).toHaveBeenCalledOnce();
  // The click sets the state to `asked`, which is passed on to `handleChunkLoadError`; that
  // permits a second reload for the same error.
  await userEvent.click(screen.getByRole('button'));
  await waitFor(() => expect(reload).toHaveBeenCalledTimes(2));
});

test.each([
  ['the line breaks for a moment', 1, 'by itself'],
  ['there is no network', 2, 'when asked'],
])('what is half written stays when %s, and the part comes %s', async (name, failures, comes) => {
  const load = vi.fn(async () => ({ Part: () => <p>menu</p> }));
  // Rejections are used up before the default answer. With 1, the second call succeeds unasked;
  // with 2, the button appears and the third call succeeds.
  for (let count = 0; count < failures; count += 1) load.mockRejectedValueOnce(missing(name));
  request.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const Part = createLazyComponent(load, 'Part');
  render(<Part />);
  if (comes === 'when asked') {
    const again = await screen.findByRole('button');
    // Coming back online must not start a load by itself: the count stays at 2 until the click.
    await act(async () => void window.dispatchEvent(new Event('online')));
    expect(load).toHaveBeenCalledTimes(failures);
    await userEvent.click(again);
  }
  expect(await screen.findByText('menu')).toBeTruthy();
  expect(reload).not.toHaveBeenCalled();
});

test('a closed menu whose file fails says nothing, and is asked for again when it is opened', async () => {
  const load = vi.fn(async () => ({ Menu: (_: { open: boolean }) => <p>menu</p> }));
  // Two rejections, since a single one would be made good by the automatic retry.
  load.mockRejectedValueOnce(missing('Menu-3c4d5e6f')).mockRejectedValueOnce(missing('Menu-3c4d5e6f'));
  const Menu = createLazyComponent(load, 'Menu');
  const { rerender } = render(<Menu open={false} />);
  await act(() => new Promise((settle) => setTimeout(settle)));
  expect(screen.queryByRole('button')).toBeNull();
  expect(reload).not.toHaveBeenCalled();
  // Opening resets the state to `loading`, which starts the third call.
  rerender(<Menu open />);
  expect(await screen.findByText('menu')).toBeTruthy();
});
