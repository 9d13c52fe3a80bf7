/*
 * Checks that the send button can be reached by keyboard while sending is still blocked. The
 * mocked validation module never finishes loading, so the form stays unchecked in both cases.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { AuthContext, type AuthState } from '~/core/auth/useCurrentUser';
import { initI18n } from '~/locales/i18n';
import { ReplyInputBar } from './ReplyInputBar';

// On a slow phone, the next key comes before the checks.
vi.mock('~/core/forms/validate', () => new Promise(() => {}));

test.each([
  ['at once', true],
  ['while the comments are still loading', false],
])('Tab leads from the last letter to the button %s', async (_, isReady) => {
  initI18n();
  const user = userEvent.setup();
  const onReply = vi.fn();
  render(
    <AuthContext value={{ user: { uid: 'ann' } } as AuthState}>
      <ReplyInputBar isReady={isReady} onReply={onReply} />
      <button type="button">Back</button>
    </AuthContext>,
  );
  const field = screen.getByRole('textbox');
  await user.type(field, 'a');
  await user.tab();
  // Tab skips a button that is really `disabled` and would land on "Back".
  expect(document.activeElement).toHaveProperty('type', 'submit');
  await user.keyboard('{Enter}');
  // Enter on the focused button does submit the form, so the composer itself has to swallow it and
  // keep the text.
  expect(onReply).not.toHaveBeenCalled();
  expect(field).toHaveProperty('value', 'a');
  // The next composer would begin with it.
  await user.clear(field);
});
