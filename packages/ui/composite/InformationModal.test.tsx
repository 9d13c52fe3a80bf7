/*
 * Checks how stacked dialogs close and that closing stays the caller's decision. The first test
 * nests one dialog's opener in another and steps back out with Escape; the second passes an
 * `onClose` that changes nothing.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { InformationModal } from './InformationModal';

/**
 * `children` land among the dialog's buttons, so a nested `Opener` can be reached only once the
 * outer dialog is open.
 */
function Opener({ name, children }: { name: string; children?: React.ReactNode }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <button onClick={() => setOpen(true)}>open {name}</button>
      <InformationModal open={open} onClose={() => setOpen(false)} title={name} content={`about ${name}`} buttons={children} />
    </>
  );
}

test('Escape closes the top dialog only and gives the focus back', async () => {
  const user = userEvent.setup();
  render(
    <Opener name="lower">
      <Opener name="upper" />
    </Opener>,
  );
  await user.click(screen.getByRole('button', { name: 'open lower' }));
  await user.click(screen.getByRole('button', { name: 'open upper' }));
  // `getByRole` throws when nothing matches, which makes this line a check of the accessible name
  // and description.
  screen.getByRole('dialog', { name: 'upper', description: 'about upper' });

  await user.keyboard('{Escape}');
  expect(screen.queryByRole('dialog', { name: 'upper' })).toBeNull();
  // Finding this button also proves that the lower dialog is still open, since the button lives
  // inside it.
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'open upper' }));

  await user.keyboard('{Escape}');
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'open lower' }));
});

test('a caller can refuse every way of closing', async () => {
  const user = userEvent.setup();
  const refuse = vi.fn();
  render(<InformationModal open onClose={refuse} title="Buying" cancelText="Cancel" />);

  await user.keyboard('{Escape}');
  await user.click(screen.getByRole('button', { name: 'Cancel' }));
  await user.click(document.querySelector('.MuiBackdrop-root') as Element);

  // One empty argument list each for Escape, the button and the backdrop: neither event nor reason
  // reaches the caller.
  expect(refuse.mock.calls).toEqual([[], [], []]);
  expect(screen.getByRole('dialog', { name: 'Buying' })).toBeTruthy();
});
