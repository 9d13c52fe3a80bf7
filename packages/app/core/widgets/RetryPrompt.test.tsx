/*
 * Presses the button of a `RetryPrompt`, replaces the prompt with loaded content and checks which
 * element has the focus afterwards. The cases differ in what stands above the prompt: nothing, a
 * heading or the rows of a list.
 */
import { act, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { RetryPrompt } from './RetryPrompt';

void initI18n();

const row = (name: string) => <p key={name}>{name}</p>;

test.each([
  ['a page whose title comes with the data', null, <h1 key="title">Starlight</h1>, 'Starlight'],
  ['a section', <h2 key="heading">Comments</h2>, <p key="comment">Hello</p>, 'Comments'],
  [
    'the rest of a list',
    <div key="list" id="scrollWrapper">
      {[row('first'), row('last')]}
    </div>,
    row('next'),
    'last',
  ],
])('a retry that loads %s moves the focus there', async (_, above, loaded, focused) => {
  const page = (content: ReactNode) => [above, content];
  const { rerender } = render(page(<RetryPrompt key="failure" onRetry={() => {}} />));
  const button = screen.getByRole('button');
  button.focus();
  await act(async () => button.click());
  // The prompt's key is gone from the new content, so it unmounts, and its cleanup moves the
  // focus.
  rerender(page(loaded));
  await act(async () => {});
  expect(document.activeElement?.textContent).toBe(focused);
});
