/*
 * Drives a one-field form through a refused empty submit, a successful submit and the reset after
 * it, counting the calls of `showError` to tell whether a tap complained.
 */
import { render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { type MessageApi, MessageContext } from '../messages/MessageContext';
import { useResetAfterSubmit } from './useResetAfterSubmit';
import { useSchemaForm } from './useSchemaForm';

function Form() {
  const form = useSchemaForm({ schema: (joi) => ({ name: joi.string() }), defaultValues: { name: '' } });
  const { resetForm, isJustSent } = useResetAfterSubmit(form);
  return (
    <form onSubmit={form.handleSubmit(async () => resetForm())}>
      <input {...form.register('name')} />
      <button disabled={isJustSent}>send</button>
    </form>
  );
}

test('a late tap on a form that was just sent and reset shows no error, any other tap on the empty form does', async () => {
  initI18n();
  const showError = vi.fn();
  render(
    <MessageContext value={{ showError } as unknown as MessageApi}>
      <Form />
    </MessageContext>,
  );
  const [field, button] = [screen.getByRole('textbox'), screen.getByRole('button')];
  await userEvent.click(button);
  await waitFor(() => expect(showError).toHaveBeenCalledTimes(1));

  await userEvent.type(field, 'Mio');
  await userEvent.click(button);
  // Submitting is asynchronous: the emptied field tells that `resetForm` has run, so the next
  // click meets the disabled button.
  await waitFor(() => expect(field).toHaveProperty('value', ''));
  await userEvent.click(button);
  await userEvent.type(field, 'M');
  await userEvent.clear(field);
  expect(showError).toHaveBeenCalledTimes(1);

  // After `clear` the value equals its default '' again, so `isDirty` is false and the button is
  // disabled once more. One letter makes the form dirty and enables it.
  await userEvent.type(field, 'M');
  expect(button).toHaveProperty('disabled', false);
});
