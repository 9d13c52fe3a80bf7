/*
 * Takes a small form through the hook as a user would: leaves a field empty, presses Enter, taps
 * the button while fields are missing, then fills in the rest and sends. Two fields are registered
 * inputs and the third, `gender`, is set by a button, so both a field that can take the focus and
 * one that can't are covered. Each step starts from the form state that the previous one left.
 */
import { render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Button, TextInputField } from 'morvel-ui';
import { expect, test, vi } from 'vitest';
import { type MessageApi, MessageContext } from '~/core/messages/MessageContext';
import { initI18n } from '~/locales/i18n';
import { useSaveFormWhenValid } from './useSaveFormWhenValid';

/**
 * Not reset anywhere, so the single call expected at the end also proves that the two taps on the
 * incomplete form saved nothing.
 */
const save = vi.fn(async () => {});

function Form() {
  const { form, submit, button } = useSaveFormWhenValid({
    // The labels become part of the messages: `名前` gives `名前は空白にできません`, which tells the errors of
    // the fields apart.
    schema: (joi) => ({ name: joi.string().label('名前'), town: joi.string().label('町'), gender: joi.string().label('性別') }),
    defaultValues: { name: '', town: '', gender: '' },
    save,
  });
  const { errors } = form.formState;
  const field = (name: 'name' | 'town') => ({ ...form.register(name), t: () => name, error: errors[name] });
  return (
    <form onSubmit={submit}>
      <TextInputField {...field('name')} />
      <TextInputField {...field('town')} />
      <button type="button" onClick={() => form.setValue('gender', 'female', { shouldValidate: true })}>
        female
      </button>
      <p role="alert">{errors.gender?.message}</p>
      <Button {...button}>send</Button>
    </form>
  );
}

test('an incomplete form shows what is missing: an empty field on blur, all of them at a tap on the button', async () => {
  initI18n();
  const showError = vi.fn();
  const user = userEvent.setup();
  render(
    <MessageContext value={{ showError, dismiss: vi.fn() } as unknown as MessageApi}>
      <Form />
    </MessageContext>,
  );
  const [name, town] = [screen.getByLabelText('name'), screen.getByLabelText('town')];
  const send = screen.getByRole('button', { name: 'send' });

  await user.click(name);
  await user.tab();
  await screen.findByText('名前は空白にできません');
  // With two text fields and no submit button, Enter doesn't submit a form; if it did, `gender`
  // would be marked too early.
  await user.type(name, 'Mio{Enter}');
  expect(screen.queryByText('性別は空白にできません')).toBeNull();

  await user.click(send);
  await screen.findByText('性別は空白にできません');
  // `town` and `gender` are both missing at this tap, yet the focus goes to the input and one
  // message is shown.
  expect(document.activeElement).toBe(town);
  expect(showError).toHaveBeenCalledTimes(1);
  // A choice doesn't take the focus, which would bring it into view.
  await user.type(town, '神南');
  // jsdom doesn't implement `scrollIntoView`, so the test has to supply it before the tap that
  // leaves only `gender` missing.
  Element.prototype.scrollIntoView = vi.fn();
  await user.click(send);
  await waitFor(() => expect(Element.prototype.scrollIntoView).toHaveBeenCalledTimes(1));
  await user.click(screen.getByRole('button', { name: 'female' }));
  await waitFor(() => expect(send.getAttribute('aria-disabled')).toBeNull());
  await user.click(send);
  await waitFor(() => expect(save).toHaveBeenCalledTimes(1));
});
