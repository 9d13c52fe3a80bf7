/*
 * Simulates a navigation by rendering a page under a second address and checks where the focus
 * lands while its content arrives in steps. The first `show` changes the address and so starts the
 * search for a heading. Later ones keep the address, so the effect doesn't run again and only the
 * observer from that first step can react.
 */
import { act, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { useHeadingFocus } from './useHeadingFocus';

function Page({ address, children }: { address: string; children: ReactNode }) {
  useHeadingFocus(address);
  return <main>{children}</main>;
}

/** Comes from another page; `show` renders what the new one has by now. */
function arrive() {
  const { rerender, unmount } = render(
    <Page address="/home">
      <h1>Home</h1>
    </Page>,
  );
  // Mutation observers report in a microtask, so the callback is async and awaited: the hook has
  // reacted before the next expectation.
  const show = (children: ReactNode) => act(async () => rerender(<Page address="/new">{children}</Page>));
  return { show, unmount };
}

const focused = () => (document.activeElement === document.body ? null : document.activeElement);

test('the first heading with a text gets the focus as soon as it is rendered, and only once', async () => {
  const { show } = arrive();
  expect(focused()).toBeNull();
  await show([<h1 key="bar" />, <h1 key="title" />]);
  expect(focused()).toBeNull();
  await show([<h1 key="bar" />, <h1 key="title">Starlight</h1>]);
  expect(focused()?.textContent).toBe('Starlight');

  // Puts the focus back on the body, so that it counts as lost again. The bar's heading then gets
  // a text, and would take the focus if the observer were still running.
  act(() => (focused() as HTMLElement).blur());
  await show([<h1 key="bar">Gacha</h1>, <h1 key="title">Starlight</h1>]);
  expect(focused()).toBeNull();
});

test('the text of an image counts, too', async () => {
  const { show } = arrive();
  await show(
    <h1>
      <img alt="The application" />
    </h1>,
  );
  expect(focused()?.tagName).toBe('H1');
});

test('a user who typed before the heading came keeps the focus', async () => {
  const { show } = arrive();
  await show(<input key="field" />);
  // Focusing ends the search for good. The blur shows that having once focused something is
  // enough, even if nothing has the focus when the heading comes.
  act(() => screen.getByRole('textbox').focus());
  act(() => screen.getByRole('textbox').blur());
  await show([<input key="field" />, <h1 key="title">Search</h1>]);
  expect(focused()).toBeNull();
});

test('a page that has no heading looks for none once it is left', async () => {
  const { show, unmount } = arrive();
  await show('a film');
  // Runs the effect's cleanup, which disconnects the observer. It watches the whole body, so it
  // would otherwise focus the heading rendered next.
  unmount();
  await act(async () => render(<h1>Elsewhere</h1>));
  expect(focused()).toBeNull();
});
