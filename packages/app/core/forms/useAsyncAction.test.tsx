/*
 * Tests useAsyncAction with promises that the test settles itself, so that taps can fall before,
 * during and after a run. The first two tests drive the bare hook through setUp; the last renders
 * a real button and field, since it watches the focus.
 */
import { act, render, renderHook, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useAsyncAction } from './useAsyncAction';

/** An action that the test finishes. */
function setUp(open?: boolean) {
  const ends: { resolve: () => void; reject: (error: Error) => void }[] = [];
  const pay = vi.fn(() => new Promise<void>((resolve, reject) => ends.push({ resolve, reject })));
  const { result, rerender } = renderHook((props: { open?: boolean }) => useAsyncAction(pay, props), {
    initialProps: { open },
  });
  return {
    pay,
    // The hook throws a failure on to its caller, so it is caught here. The promise isn't
    // returned, or act would wait for an action that is still open.
    tap: () => act(() => void result.current[0]().catch(() => undefined)),
    end: (error?: Error) => act(async () => (error ? ends.at(-1)?.reject(error) : ends.at(-1)?.resolve())),
    show: (next: boolean) => rerender({ open: next }),
    isBusy: () => result.current[1],
  };
}

test('a second quick tap pays nothing; a later one may', async () => {
  // Without `open` no success is remembered, so the later tap runs.
  const { pay, tap, end, isBusy } = setUp();
  tap();
  tap();
  expect(pay).toHaveBeenCalledTimes(1);
  expect(isBusy()).toBe(true);
  await end();
  expect(isBusy()).toBe(false);
  tap();
  expect(pay).toHaveBeenCalledTimes(2);
});

test('a dialog pays once for each opening, but a failure can be tried again', async () => {
  const { pay, tap, end, show } = setUp(true);
  tap();
  await end(new Error('no network'));
  tap();
  await end();
  expect(pay).toHaveBeenCalledTimes(2);

  // Closing doesn't count as an opening: the count stays at 1, where the success was noted, so
  // this tap is ignored. Showing it again makes it 2, and the tap pays.
  show(false);
  tap(); // while it fades out
  expect(pay).toHaveBeenCalledTimes(2);
  show(true);
  tap();
  expect(pay).toHaveBeenCalledTimes(3);
});

test('the button gets back the focus that it lost, but not from somebody who has gone on', async () => {
  let end = () => {};
  function Form() {
    const [save, saving] = useAsyncAction(() => new Promise<void>((resolve) => (end = resolve)));
    return (
      <>
        <button type="button" disabled={saving} onClick={() => void save()} />
        <input />
      </>
    );
  }
  render(<Form />);
  const button = screen.getByRole('button');
  const field = screen.getByRole('textbox');

  button.focus();
  act(() => button.click());
  button.blur(); // as browsers do with what is disabled
  await act(async () => end());
  expect(document.activeElement).toBe(button);

  act(() => button.click());
  field.focus();
  await act(async () => end());
  expect(document.activeElement).toBe(field);
});
