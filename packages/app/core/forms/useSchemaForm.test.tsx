/*
 * Checks a form's validation from the schema up to what the user sees. The first tests call
 * `validate` directly and compare its messages and converted values. `setUp` then renders a form
 * whose submit handler passes failures to `applyServerErrors`, so that the schema's and the
 * server's errors meet in one form and are told apart by where they appear: in the alert paragraph
 * or in `showError`. The language of the messages is passed to `validate` by hand, but comes from
 * `i18n` in a rendered form.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { beforeEach, expect, test, vi } from 'vitest';
import { OperationError } from '~/data/client/OperationError';
import { i18n, initI18n } from '~/locales/i18n';
import { type MessageApi, MessageContext } from '../messages/MessageContext';
import { applyServerErrors } from './applyServerErrors';
import { useSchemaForm } from './useSchemaForm';
import { type FormSchema, validate } from './validate';
import { validationPatterns } from './validationPatterns';

beforeEach(() => initI18n());

const rule = <Values,>(make: FormSchema<Values>) => make;
const email = rule((joi) => ({ field: joi.string().pattern(validationPatterns.email).label('メール') }));
const password = rule((joi) => ({ field: joi.string().min(6).max(30).label('パスワード') }));

// An expected `undefined` means that the value passes. An empty and an absent value get different
// messages, and 30 characters pass where 31 fail.
test.each([
  ['empty', password, { field: '' }, 'パスワードは空白にできません'],
  ['absent', password, {}, 'パスワードは必須です。'],
  ['one character short', password, { field: '12345' }, 'パスワードは 6 文字以上です。'],
  ['one character too many', password, { field: 'x'.repeat(31) }, 'パスワードは 30 文字以下です。'],
  ['as long as allowed', password, { field: 'x'.repeat(30) }, undefined],
  ['an address', email, { field: 'mio.k+fan@mail.example.com' }, undefined],
  ['a capital at the start', email, { field: 'Mio@example.com' }, undefined],
  ['only capitals', email, { field: 'MIO@EXAMPLE.COM' }, 'メール : "MIO@EXAMPLE.COM" は形式が誤っています。'],
  ['no domain', email, { field: 'mio@' }, 'メール : "mio@" は形式が誤っています。'],
])('%s', (_, schema, values, message) => {
  const { errors } = validate<{ field?: string }>(schema, values, 'ja');
  expect(errors.field?.message).toBe(message);
});

test('English exactly when the language is English', () => {
  const text = (language: string) => validate(password, { field: '' }, language).errors.field?.message;
  // The label is fixed text in the schema, so it stays Japanese even in the English message. 'fr'
  // gets the Japanese message.
  expect(text('en')).toBe('パスワード is not allowed to be empty.');
  expect(text('fr')).toBe('パスワードは空白にできません');
});

test('a number may be typed in wide digits', () => {
  const number = rule((joi) => ({ field: joi.number().integer().min(1).label('枚数') }));
  expect(validate<{ field: string }>(number, { field: '１００' }, 'ja').values).toEqual({ field: 100 });
  // The wide digit becomes 0 before the range is checked, so the complaint is about the minimum 1
  // and not about the type.
  expect(validate<{ field: string }>(number, { field: '０' }, 'ja').errors.field?.message).toBe('枚数は1以上の値です。');
});

test('failures inside groups and lists stay at their place', () => {
  const schema = rule((joi) => ({ links: joi.array().items(joi.object({ url: joi.string().label('URL') })) }));
  const { errors } = validate(schema, { links: [{ url: 'a' }, { url: '' }] }, 'ja');
  // The valid link at index 0 leaves a gap, so the error keeps index 1 and belongs to the second
  // row.
  expect(errors).toEqual({ links: [undefined, { url: { type: 'string.empty', message: 'URLは空白にできません' } }] });
});

function setUp(onSubmit: () => Promise<void>) {
  // The call is recorded before the body runs, so the ids are 1, 2 and so on. They must not be 0:
  // `useSchemaForm` doesn't dismiss a falsy id.
  const showError = vi.fn(() => showError.mock.calls.length);
  const dismiss = vi.fn();
  function Form() {
    const [values] = useState({ name: '', code: '' });
    const form = useSchemaForm({
      schema: (joi) => ({ name: joi.string().label('名前'), code: joi.string().length(6).label('コード') }),
      defaultValues: values,
    });
    const { register, handleSubmit, formState } = form;
    return (
      <form onSubmit={handleSubmit(() => onSubmit().catch((error) => applyServerErrors(error, form, showError)))}>
        <input aria-label="name" {...register('name')} />
        <input aria-label="code" {...register('code')} />
        <p role="alert">{[formState.errors.name?.message, formState.errors.code?.message].join('|')}</p>
        <button>send</button>
      </form>
    );
  }
  render(
    <MessageContext value={{ showError, dismiss } as unknown as MessageApi}>
      <Form />
    </MessageContext>,
  );
  // Validation is asynchronous; the async `act` lets it finish before the test looks at the form.
  const type = (label: string, value: string) =>
    act(async () => fireEvent.input(screen.getByLabelText(label), { target: { value } }));
  const send = () => act(async () => fireEvent.click(screen.getByText('send')));
  return { showError, dismiss, type, send, texts: () => screen.getByRole('alert').textContent };
}

test('each submit shows one error, and dismisses that of the submit before', async () => {
  const onSubmit = vi.fn(async () => {});
  const { showError, dismiss, type, send, texts } = setUp(onSubmit);
  await send();
  expect(showError.mock.calls).toEqual([['入力内容に誤りがあります。']]);
  expect(texts()).toBe('名前は空白にできません|コードは空白にできません');

  await type('name', 'Mio');
  await type('code', '12345');
  // Five characters are still wrong, but typing doesn't raise `submitCount`, so nothing new goes
  // to the message bar.
  expect(showError).toHaveBeenCalledTimes(1);
  await send();
  expect(showError).toHaveBeenLastCalledWith('コードは 6 文字です。');

  await type('code', '123456');
  await send();
  expect(showError).toHaveBeenCalledTimes(2);
  expect(onSubmit).toHaveBeenCalledTimes(1);
  // The second submit takes back message 1 and the third, which succeeds, message 2.
  expect(dismiss.mock.calls).toEqual([[1], [2]]);
});

test("the server's error about a field is shown below it, any other in the message bar", async () => {
  const detail = (...path: string[]) => ({ details: [{ path, type: 'taken', message: '使われています' }] });
  const refusal = (exception?: object) => new OperationError('', { graphQLErrors: [{ message: '', extensions: { exception } }] });
  // One answer for each `send` below: a field of this form, a field it doesn't have, a refusal
  // without details, and an error that is no `OperationError` and adds no call.
  const onSubmit = vi
    .fn()
    .mockRejectedValueOnce(refusal(detail('person', 'name')))
    .mockRejectedValueOnce(refusal(detail('address')))
    .mockRejectedValueOnce(refusal())
    .mockRejectedValueOnce(new Error('x'));
  const { showError, type, send, texts } = setUp(onSubmit);
  await type('name', 'Mio');
  await type('code', '123456');
  await send();
  expect(texts()).toBe('使われています|');
  // The schema finds nothing wrong, so `useSchemaForm` doesn't repeat the server's error in the
  // message bar.
  expect(showError).not.toHaveBeenCalled();
  await send();
  expect(showError).toHaveBeenCalledTimes(1);
  await send();
  expect(showError).toHaveBeenCalledTimes(2);
  await send();
  expect(showError).toHaveBeenCalledTimes(2);
});

test("the server's error about a field that shows none goes into the message bar, though a hint has the same words", async () => {
  const details = [{ path: ['note'], type: 'long', message: '50文字まで' }];
  const refusal = new OperationError('', { graphQLErrors: [{ message: '', extensions: { exception: { details } } }] });
  const showError = vi.fn();
  function Form() {
    const { setError, getValues, trigger } = useForm({ defaultValues: { note: '' } });
    // No input is registered for `note`, and the hint has the very words of the error. Finding the
    // text on the page is therefore no proof that the error is shown.
    return (
      <form onSubmit={() => applyServerErrors(refusal, { setError, getValues, trigger }, showError)}>
        <p>50文字まで</p>
        <button>send</button>
      </form>
    );
  }
  render(<Form />);
  await act(async () => fireEvent.submit(screen.getByText('send')));
  expect(showError).toHaveBeenCalledWith('50文字まで');
});

test("the server's error about a field in a group is set there", () => {
  const details = [{ path: ['inputs', 'ticket', 'note', 0], type: 'taken', message: 'No' }];
  const error = new OperationError('', { graphQLErrors: [{ message: '', extensions: { exception: { details } } }] });
  const [setError, trigger] = [vi.fn(), vi.fn()];
  const getValues = (() => ({ ticket: { note: '' } })) as never;
  applyServerErrors(error, { setError, getValues, trigger }, vi.fn());
  // 'inputs' in front and the index 0 at the end aren't part of the form's values, so what remains
  // is the field `ticket.note`.
  expect(setError).toHaveBeenCalledWith('ticket.note', { type: 'taken', message: 'No' }, { shouldFocus: true });
});

test('the language of the messages follows the user', async () => {
  await i18n.changeLanguage('en');
  const { showError, send } = setUp(async () => {});
  await send();
  expect(showError).toHaveBeenCalledWith('An error has occurred. Please check the inputs.');
});
