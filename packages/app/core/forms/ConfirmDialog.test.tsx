/*
 * Confirms a purchase in a real `ConfirmDialog` inside a real `MessageProvider`, once for each
 * outcome of `onConfirm`. Each row names the failure, the `staysOpenOnRefusal` flag, the expected
 * message and whether the dialog is still open afterwards.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { OperationError, transportError } from '~/data/client/OperationError';
import { initI18n } from '~/locales/i18n';
import { MessageProvider } from '../messages/MessageProvider';
import { ConfirmDialog } from './ConfirmDialog';

/**
 * The message itself is empty, so "Sold out" can only come from `userMessage` in the extensions.
 */
const refusal = new OperationError('', { graphQLErrors: [{ message: '', extensions: { userMessage: 'Sold out' } }] });
/**
 * Counts as an unknown outcome, so the dialog stays open for another try even though
 * `staysOpenOnRefusal` is false.
 */
const lost = transportError(new Error());

test.each([
  ['a success', undefined, false, 'Bought', false],
  ['a refusal', refusal, false, 'Sold out', false],
  ['a refusal with `staysOpenOnRefusal`', refusal, true, 'Sold out', true],
  ['a lost answer', lost, false, 'ネットワークエラーが発生しました。', true],
  ['a failure that is not the server’s', new Error('Cancelled'), false, 'Cancelled', false],
])('the dialog after %s', async (_, failure, staysOpenOnRefusal, message, staysOpen) => {
  function BuyDialog() {
    const [open, setOpen] = useState(true);
    return (
      <ConfirmDialog
        open={open}
        onClose={() => setOpen(false)}
        title="Buy it?"
        cancelText="No"
        confirmText="Yes"
        onConfirm={() => (failure ? Promise.reject(failure) : undefined)}
        successText="Bought"
        staysOpenOnRefusal={staysOpenOnRefusal}
      />
    );
  }
  await initI18n();
  render(
    <MessageProvider>
      <BuyDialog />
    </MessageProvider>,
  );
  await userEvent.click(screen.getByRole('button', { name: 'Yes' }));
  // The action is asynchronous: waiting for the alert first makes sure that the dialog is checked
  // after the outcome, not before it.
  expect((await screen.findByRole('alert')).textContent).toBe(message);
  expect(!!screen.queryByRole('dialog', { name: 'Buy it?' })).toBe(staysOpen);
});
