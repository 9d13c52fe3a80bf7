/*
 * Follows a half-written comment through leaving and coming back, by mounting and unmounting the
 * reply bar. Drafts live in a map outside the components, so they outlast each unmount, and the
 * steps build on each other: every send takes the text that the step before left behind.
 */
import { render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { AuthContext, type AuthState } from '~/core/auth/useCurrentUser';
import { initI18n } from '~/locales/i18n';
import { ReplyInputBar } from './ReplyInputBar';

test('a comment that was begun waits for its own writer, and not while it is being sent', async () => {
  initI18n();
  const user = userEvent.setup();
  const onReply = vi.fn();
  const open = (endedAccounts = 0) =>
    render(
      <AuthContext value={{ user: { uid: 'ann' }, endedAccounts } as AuthState}>
        <ReplyInputBar isReady onReply={onReply} />
      </AuthContext>,
    );
  const readOnReturn = (endedAccounts?: number) => {
    const { unmount } = open(endedAccounts);
    const { value } = screen.getByRole<HTMLTextAreaElement>('textbox');
    unmount();
    return value;
  };
  async function sendAndLeave(answer: Promise<void>) {
    // Clearing the earlier calls makes the wait below stand for this send.
    onReply.mockClear().mockReturnValue(answer);
    const { unmount } = open();
    await user.click(screen.getByRole('button'));
    // Submitting validates first, so onReply is called a moment after the click.
    await waitFor(() => expect(onReply).toHaveBeenCalled());
    unmount();
  }

  const { unmount } = open();
  await user.type(screen.getByRole('textbox'), 'あのね');
  unmount();
  // Another count of ended accounts gives another key, hence the empty field.
  expect([readOnReturn(1), readOnReturn()]).toEqual(['', 'あのね']);

  let fail = () => {};
  await sendAndLeave(new Promise((_, reject) => (fail = reject)));
  expect(readOnReturn()).toBe('');
  fail();
  // The draft is put back only once the rejection has been handled, so this mounts the bar again
  // until the text is there.
  await vi.waitFor(() => expect(readOnReturn()).toBe('あのね'));

  await sendAndLeave(Promise.resolve());
  expect(readOnReturn()).toBe('');
});
