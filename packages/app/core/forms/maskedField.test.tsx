/*
 * Puts two masked fields into one react-hook-form form, fills one by `setValue` and leaves the
 * other at its default, then checks that the submitted values carry the mask as well.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { MaskedInputField } from 'morvel-ui';
import { useForm } from 'react-hook-form';
import { expect, test, vi } from 'vitest';

test('a form sends the masked text, also for values that it set itself', async () => {
  const send = vi.fn();
  const user = userEvent.setup();

  function Form() {
    const { register, handleSubmit, setValue } = useForm({ defaultValues: { phone: '', radius: '50' } });
    return (
      <form onSubmit={handleSubmit((values) => send(values))}>
        <MaskedInputField mask="000-0000" t={(key) => key} {...register('phone')} />
        <MaskedInputField mask="000km" t={(key) => key} {...register('radius')} />
        <button type="button" onClick={() => setValue('phone', '1234567')}>
          fill
        </button>
        <button>send</button>
      </form>
    );
  }
  render(<Form />);
  await user.click(screen.getByRole('button', { name: 'fill' }));
  // `t` returns its key, so the field is labelled `phoneTitle`. The mask puts the hyphen after the
  // third of the seven digits.
  expect(screen.getByRole('textbox', { name: 'phoneTitle' })).toHaveProperty('value', '123-4567');
  await user.click(screen.getByRole('button', { name: 'send' }));
  // Nobody touched the radius, yet its default "50" is sent masked: U+2000 stands in the third
  // digit's empty place, before "km".
  expect(send).toHaveBeenCalledWith({ phone: '123-4567', radius: '50\u2000km' });
});
