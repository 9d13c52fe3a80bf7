/*
 * Checks that a snackbar without a timeout shows its close button next to a custom action, and
 * that one click calls `onClose` once.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { Snackbar } from './Snackbar';

test('a message that stays can be closed, also when it offers something to do', async () => {
  const onClose = vi.fn();
  const user = userEvent.setup();
  // A `severity` other than `default` takes the branch where both share one slot.
  render(<Snackbar open severity="error" autoHide={false} message="Offline" action={<button>Retry</button>} onClose={onClose} />);
  screen.getByRole('button', { name: 'Retry' });
  await user.click(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledOnce();
});
