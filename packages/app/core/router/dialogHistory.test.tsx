/*
 * Plays Back, Forward and navigations against mounted dialogs and checks where the browser ends
 * up. The form draws as many dialogs as a test asks for and hands its setter and its count to
 * module variables, through which the tests steer it and see what Back has closed. The history is
 * shared by the whole run and answers in later tasks, so tests wait after their moves before they
 * compare.
 */
import { act, render } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { closeDialog } from './dialogHistory';
import { getLocation, navigate, navigateBack, subscribeToLocation } from './location';
import { PageContext } from './PageContext';
import { useCloseOnBack } from './useCloseOnBack';

/** Waits until the browser has navigated and the history has been synced: each is a task of its own. */
const settled = () =>
  act(async () => {
    for (let task = 0; task < 20; task += 1) await new Promise((resolve) => setTimeout(resolve));
  });
const back = () => (window.history.back(), settled());
const forward = () => (window.history.forward(), settled());

let setDialogs: (count: number) => void = () => {};
let dialogs = 0;
/** Asks before it closes. */
let refuses = false;

function Dialog({ onClose }: { onClose: () => void }) {
  useCloseOnBack(onClose);
  return null;
}

function Form() {
  const [count, setCount] = useState(0);
  setDialogs = setCount;
  dialogs = count;
  // The count falls by one per close, so the last dialog, the topmost, is unmounted. `refuses` is
  // read at the moment of the call, and a refusal leaves the count as it was.
  return Array.from({ length: count }, (_, index) => (
    <Dialog key={index} onClose={() => !refuses && setCount((current) => current - 1)} />
  ));
}

const open = async (count: number) => {
  act(() => setDialogs(count));
  await settled();
};

let pages = 0;
beforeEach(async () => {
  refuses = false;
  // Entries of earlier tests stay in the history. A number in the path keeps them apart from this
  // test's two pages, and `page` strips it again.
  pages += 1;
  navigate(`/before-${pages}`);
  navigate(`/form-${pages}`);
  // As while the next page loads: this one is still mounted.
  const shown = { location: getLocation(), params: {}, isStillActive: () => true };
  render(
    <PageContext value={shown}>
      <Form />
    </PageContext>,
  );
  await settled();
});
const page = () => window.location.pathname.replace(`-${pages}`, '');

test('Back closes one dialog after the other, then leaves the page', async () => {
  const movements: string[] = [];
  const unsubscribe = subscribeToLocation((movement) => movements.push(movement));
  await open(1);
  await open(2);
  // Two dialogs gave two extra entries. Back lands on the one with `dialogs: 1`, so the second
  // dialog is closed and the first stays.
  await back();
  expect([dialogs, page()]).toEqual([1, '/form']);
  await back();
  expect([dialogs, page()]).toEqual([0, '/form']);
  expect(movements).toEqual([]);
  await back();
  expect([page(), movements]).toEqual(['/before', ['back']]);
  unsubscribe();
});

test('a dialog closed by its own button leaves no step behind, and Forward opens none', async () => {
  await open(1);
  await open(0);
  // The entry of the closed dialog still lies ahead. Forward reaches it, no dialog matches it, and
  // the history steps back to the form by itself.
  await forward();
  expect([dialogs, page()]).toEqual([0, '/form']);
  await back();
  expect(page()).toBe('/before');
});

test.each<[string, () => void, string, string]>([
  ['to another page', () => navigate('/next'), '/next', '/form'],
  ['to a page in place of this one', () => navigate('/next', { replace: true }), '/next', '/before'],
])('a way %s from a dialog above another one', async (_, go, next, then) => {
  // Both dialog entries have to go before the navigation runs. Otherwise Back from the next page
  // would stop at one of them.
  await open(2);
  act(go);
  await settled();
  expect(page()).toBe(next);
  await back();
  expect(page()).toBe(then);
});

test.each([
  ['open', 1],
  ['just closing', 0],
])('a page is left backwards while its dialog is %s', async (_, left) => {
  await open(1);
  // Both calls share one `act`, so the way back starts before React has rendered the change.
  act(() => {
    setDialogs(left);
    navigateBack();
  });
  await settled();
  expect(page()).toBe('/before');
});

test('a changed filter below an open dialog stays, and so does the dialog', async () => {
  await open(1);
  // A page is recognized by key and pathname, not by its query, so the dialog still belongs to it
  // and gets its entry back after the replacement.
  act(() => navigate(`${window.location.pathname}?tab=new`, { replace: true }));
  await settled();
  await back();
  expect([dialogs, page(), getLocation().search]).toEqual([0, '/form', '?tab=new']);
});

test('a dialog that refuses to close catches Back again', async () => {
  await open(1);
  refuses = true;
  // The refused dialog gets a new entry after the first Back; without it, the second would leave
  // for the page before.
  await back();
  await back();
  expect([dialogs, page()]).toEqual([1, '/form']);
  refuses = false;
  act(() => void closeDialog());
  await settled();
  expect(dialogs).toBe(0);
  await back();
  expect(page()).toBe('/before');
});
