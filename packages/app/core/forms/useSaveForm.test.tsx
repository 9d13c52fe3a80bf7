/*
 * Saves an item through a rendered form against an in-memory `server` that the tests change behind
 * the form's back. `open` renders the form and returns the handles for typing, saving and looking.
 * The server's copy and the form's `stored` record are separate states, which meet when `refetch`
 * runs or a save succeeds. By replacing `onRefetch` and `onSave`, a test makes a request fail, or
 * lets something happen while it runs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { OperationError, transportError } from '~/data/client/OperationError';
import { initI18n } from '~/locales/i18n';
import { type MessageApi, MessageContext } from '../messages/MessageContext';
import { asUserInput } from './asUserInput';
import { useSaveForm } from './useSaveForm';
// Loaded now, or the first form would wait for it.
import './validate';

beforeEach(() => initI18n());

const first = { text: 'a', price: 300, links: ['x', 'y'] };
type Item = typeof first;

const showError = vi.fn();
const lost = transportError(new TypeError('Failed to fetch'));
const refused = new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });

/** A form of an item that others change on the `server`, too. */
async function open() {
  const server = { item: first, onRefetch: async () => {}, onSave: async () => {} };
  const sent = vi.fn();
  let change: (links: string[]) => void = () => {};
  function Form() {
    const [stored, setStored] = useState(first);
    async function refetch() {
      await server.onRefetch();
      // As the screen follows the cache.
      setStored(server.item);
      return server.item;
    }
    const { form, submit } = useSaveForm<Item>({
      schema: (joi) => ({
        text: joi.string(),
        price: joi.number(),
        links: joi.any(),
      }),
      record: { stored, refetch },
      staysOpen: true,
      async save(values, latest) {
        // Comparing strings works because the edited item is spread from `latest` and so has its
        // keys in the same order.
        if (JSON.stringify(values) === JSON.stringify(latest)) return;
        sent(values);
        // Runs after `sent` and before the item is stored: if it throws, the request counts as
        // sent, but the server has just what the test gave it through `elsewhere`.
        await server.onSave();
        server.item = values;
        setStored(values);
      },
    });
    // Renewed on each render, so that `link` reaches the form from outside the component. Without
    // `asUserInput` the new list wouldn't count as an edit, and saving would take the server's
    // list instead.
    change = (links) => form.setValue('links', links, asUserInput);
    return (
      <form onSubmit={submit}>
        {(['text', 'price'] as const).map((name) => (
          <input key={name} aria-label={name} {...form.register(name)} />
        ))}
        <button>save</button>
      </form>
    );
  }
  await act(async () =>
    render(
      <MessageContext value={{ showError, dismiss: () => {} } as unknown as MessageApi}>
        <Form />
      </MessageContext>,
    ),
  );
  return {
    server,
    sent,
    elsewhere: (changes: Partial<Item>) => void (server.item = { ...server.item, ...changes }),
    async type(field: string, ...texts: string[]) {
      for (const value of texts) await act(async () => fireEvent.input(screen.getByLabelText(field), { target: { value } }));
    },
    link: async (links: string[]) => act(async () => change(links)),
    save: () => act(async () => fireEvent.click(screen.getByText('save'))),
    shown: (field: string) => screen.getByLabelText<HTMLInputElement>(field).value,
  };
}

type Opened = Awaited<ReturnType<typeof open>>;

test.each<[string, (form: Opened) => Promise<unknown>, Partial<Item>, Partial<Item>]>([
  ['another field', ({ type }) => type('text', 'b'), { price: 900 }, { text: 'b', price: 900 }],
  ['the same field', ({ type }) => type('price', '500'), { price: 900 }, { price: 500 }],
  ['a field that was set back', ({ type }) => type('text', 'b', 'a'), { text: 'c' }, { text: 'c' }],
  ['another list', ({ link }) => link(['y', 'mine']), { price: 900 }, { price: 900, links: ['y', 'mine'] }],
])('what was changed elsewhere meanwhile stays: %s', async (_, edit, changes, result) => {
  const form = await open();
  await edit(form);
  form.elsewhere(changes);
  await form.save();
  // For the same field: 300 was stored, 900 came from elsewhere and '500' was typed. The edited
  // field wins, and the schema has turned the text into the number 500.
  expect(form.server.item).toEqual({ ...first, ...result });
  expect(form.shown('price')).toBe(String(form.server.item.price));
  // The next change starts from there.
  form.elsewhere({ text: 'z' });
  // If `text` still counted as edited after the first save, the next one would overwrite 'z' with
  // the old text.
  await form.type('price', '700');
  await form.save();
  expect(form.server.item).toEqual({ ...first, ...result, text: 'z', price: 700 });
});

test('a price that was sent without an answer is changed when it is set back, and a link when it is removed again', async () => {
  const form = await open();
  await form.type('price', '900');
  await form.link(['x', 'y', 'z']);
  form.server.onSave = async () => {
    form.elsewhere({ price: 900, links: ['x', 'y', 'z'] });
    throw lost;
  };
  await form.save();
  expect(showError).toHaveBeenCalledTimes(1);
  form.server.onSave = async () => {};
  // The refetch after the failure made 900 the default, so 300 is an edit and is sent, although
  // the form was opened with it.
  await form.type('price', '300');
  await form.link(['x', 'y']);
  await form.save();
  expect(form.server.item).toEqual(first);
  expect(form.sent).toHaveBeenCalledTimes(2);
  expect(form.shown('price')).toBe('300');
});

test('a list stays as it was edited, though the server has it in another order after a lost answer', async () => {
  const form = await open();
  await form.link(['x', 'y', 'z']);
  form.server.onSave = async () => {
    form.elsewhere({ links: ['x', 'z', 'y'] });
    throw lost;
  };
  await form.save();
  form.server.onSave = async () => {};
  // The list was edited as a whole and differs from the stored x, z, y, so it is sent again in its
  // own order.
  await form.save();
  expect(form.server.item.links).toEqual(['x', 'y', 'z']);
});

test('what is typed while a form is being saved stays, and is saved next', async () => {
  const form = await open();
  await form.type('text', 'b');
  // The save sends 'b' while the field already shows 'bc'. After the reset to 'b' the later text
  // is put back as an edit.
  form.server.onSave = async () => void fireEvent.input(screen.getByLabelText('text'), { target: { value: 'bc' } });
  await form.save();
  expect(form.shown('text')).toBe('bc');
  form.server.onSave = async () => {};
  await form.save();
  expect(form.server.item.text).toBe('bc');
});

test('nothing is sent when the server can’t be asked, or has the same already', async () => {
  const form = await open();
  await form.type('text', 'b');
  form.server.onRefetch = () => Promise.reject(refused);
  await form.save();
  expect(showError).toHaveBeenLastCalledWith(refused);
  form.server.onRefetch = async () => {};
  // The edit 'b' laid over the latest item gives the same item, so `save` returns before `sent`.
  form.elsewhere({ text: 'b' });
  await form.save();
  expect(form.sent).not.toHaveBeenCalled();
});
