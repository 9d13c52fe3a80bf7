/*
 * Renders a one-field form whose validation module fails to load, then clicks its button. The
 * failure has to reach the message bar through the context's showError exactly once, and the
 * submit handler must stay untouched.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { type MessageApi, MessageContext } from '../messages/MessageContext';
import { useSchemaForm } from './useSchemaForm';

// Vitest hoists this above the imports, so the throwing factory is in place before useSchemaForm
// can load the module.
vi.mock('./validate', () => {
  throw new Error('offline');
});

test('a form whose checks could not be loaded is not sent, and says so', async () => {
  initI18n();
  const onSubmit = vi.fn();
  const showError = vi.fn();
  function Form() {
    const { register, handleSubmit } = useSchemaForm({ schema: (joi) => ({ name: joi.string() }) });
    return (
      <form onSubmit={handleSubmit(onSubmit)}>
        <input {...register('name')} />
        <button>send</button>
      </form>
    );
  }
  render(
    <MessageContext value={{ showError, dismiss: vi.fn() } as unknown as MessageApi}>
      <Form />
    </MessageContext>,
  );
  await act(async () => fireEvent.click(screen.getByText('send')));
  await waitFor(() => expect(showError).toHaveBeenCalledTimes(1));
  expect(onSubmit).not.toHaveBeenCalled();
});
