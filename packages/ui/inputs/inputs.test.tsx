/*
 * Renders the inputs of this folder with Testing Library and checks what a user or a screen reader
 * meets: the text shown, the roles and names, and the values handed to the callbacks. The
 * matchMedia stub is installed before any test runs and matches just the queries that contain
 * "pointer: fine". The tests also share the global dayjs locale, which one of them changes.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { AppThemeProvider } from '../themes/AppThemeProvider';
import { Button } from './Button';
import { DatePickerInput } from './DatePickerInput';
import { DateTimePickerInput } from './DateTimePickerInput';
import { RadioButtons } from './RadioButtons';
import { Select } from './Select';
import { SelectCard } from './SelectCard';
import { Switch } from './Switch';

// A mouse, so that dates can be typed.
vi.stubGlobal('matchMedia', (media: string) => ({
  matches: media.includes('pointer: fine'),
  addEventListener() {},
  removeEventListener() {},
}));

// The locale belongs to dayjs as a whole, so without this reset the "ja" case would pass its
// language on to the next test.
afterEach(() => {
  dayjs.locale('en');
});

// Null falls back to the placeholder and then to the first item. "9" is a value, so neither
// fallback applies and the box stays blank.
test.each([
  ['the placeholder without a value', { value: null, placeholder: 'Choose' }, 'Choose'],
  ['the first item without both', { value: null }, 'One'],
  ['nothing for a value that no item has', { value: '9', placeholder: 'Choose' }, ''],
  ['the item of the value', { value: '2', placeholder: 'Choose' }, 'Two'],
])('a select shows %s', (_, props, shown) => {
  const items = [
    { value: '1', label: 'One' },
    { value: '2', label: 'Two' },
  ];
  // Set up before rendering, so that a warning about the unknown "9" would be counted.
  const warn = vi.spyOn(console, 'warn');
  const onChange = vi.fn();
  render(<Select listItems={items} onChange={onChange} aria-label="Tickets" {...props} />);
  expect(screen.getByRole('combobox', { name: 'Tickets' }).textContent).toBe(shown);
  // Falling back to "One" is display only; it must not be reported as a choice.
  expect(onChange).not.toHaveBeenCalled();
  expect(warn).not.toHaveBeenCalled();
});

// The last column lists the arguments of every onChange call: [['2']] is exactly one call, [] is
// none. From "1", the arrow reaches "2" and Tab takes it; "gone" matches no item, so Tab closes
// the list without choosing.
test.each([
  ['takes what the arrows have reached', '1', [['2']]],
  ['makes no first choice', 'gone', []],
])('in an open select, Tab %s', async (_, value, chosen) => {
  const items = ['1', '2', '3'].map((each) => ({ value: each, label: each }));
  const onChange = vi.fn();
  render(<Select listItems={items} value={value} onChange={onChange} />);
  screen.getByRole('combobox').focus();
  await userEvent.keyboard('{Enter}{ArrowDown}{Tab}');
  expect(screen.getByRole('combobox').ariaExpanded).toBe('false');
  expect(onChange.mock.calls).toEqual(chosen);
});

test('a button updates its text after the browser has translated it', () => {
  const { rerender } = render(<Button loading={false}>Follow</Button>);
  // What translations of browsers do: an element of their own takes the text's place.
  const words = screen.getByText('Follow').firstChild;
  const translation = document.createElement('font');
  // The rendered text node is now detached, so an update that wrote to it alone would never be
  // seen.
  words?.replaceWith(translation);
  translation.append('Folgen');
  // JSX makes two children of this, a text and the number 3; both must appear and "Folgen" must be
  // gone.
  rerender(<Button loading>Followed by {3}</Button>);
  expect(screen.getByRole('button').textContent).toBe('Followed by 3');
});

test('a select of thousands renders the first ones and those up to the chosen one', async () => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      /**
       * The callback is never called, so the list gets no sign of scrolling and keeps what it
       * rendered on opening.
       */
      observe() {}
      disconnect() {}
    },
  );
  const items = Array.from({ length: 100_000 }, (_, index) => ({ value: String(index), label: index }));
  render(<Select listItems={items} value="500" aria-label="Copies" />);
  await userEvent.click(screen.getByRole('combobox', { name: 'Copies' }));
  expect(screen.getByRole('option', { name: '500', selected: true })).toBeTruthy();
  // Items 0 to 500 are 501 options, so the limit leaves room for some more but not for all
  // 100,000.
  expect(screen.getAllByRole('option').length).toBeLessThan(1000);
});

test('a tap on the icon of a card is not one on the card', async () => {
  const card = vi.fn();
  const icon = vi.fn();
  const content = { value: 'visa', label: { main: 'By card' } };
  render(<SelectCard variant="selecting" content={content} onClickCard={card} onClickSelectIcon={icon} />);
  await userEvent.click(screen.getByRole('button', { name: 'Select' }));
  // A click that bubbled up to the card would add an entry to the first list.
  expect([card.mock.calls, icon.mock.calls]).toEqual([[], [['visa']]]);
});

test('a date picker reports text, and null once the text names no date', async () => {
  const reported: (string | null)[] = [];
  // Feeds each reported value back in, as a real form would, so null arrives while the text is
  // still incomplete.
  function Form() {
    const [value, setValue] = useState<string | null>('2023/04/01');
    const onChange = (next: string | null) => {
      reported.push(next);
      setValue(next);
    };
    return <DatePickerInput value={value} onChange={onChange} textFieldProps={{ inputProps: { 'aria-label': 'Date' } }} />;
  }
  render(<Form />);
  const input = screen.getByRole('textbox', { name: 'Date' });
  await userEvent.clear(input);
  await userEvent.type(input, '20240229');
  // Clearing reports null once. The digits up to "2024022" name no date and add nothing; the
  // eighth completes a leap day.
  expect(reported).toEqual([null, '2024/02/29']);
});

test.each([
  ['ja', '2023/04/01 03:05 午後', '2023/04/01 12:30 午前'],
  ['en', '2023/04/01 03:05 pm', '2023/04/01 12:30 am'],
])('a date and time in %s keeps its half of the day', async (locale, given, typed) => {
  dayjs.locale(locale);
  const onChange = vi.fn();
  const picker = (value: string) => (
    <AppThemeProvider>
      <DateTimePickerInput value={value} onChange={onChange} textFieldProps={{ inputProps: { 'aria-label': 'Date' } }} />
    </AppThemeProvider>
  );
  const { rerender } = render(picker(given));
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Date' });
  expect(input.value).toBe(given);

  rerender(picker('2020/01/01 01:01 am'));
  // A new value from outside leaves the text in the field as it was.
  expect(input.value).toBe(given);

  await userEvent.clear(input);
  await userEvent.paste(typed);
  // Just the last call is compared, since clearing the field may report something too.
  expect(onChange).toHaveBeenLastCalledWith(typed);
});

test('Enter switches and chooses, and does not submit the form', async () => {
  const onSubmit = vi.fn();
  const onChoose = vi.fn();
  render(
    <form onSubmit={onSubmit}>
      <Switch aria-label="Members only" />
      <RadioButtons listItems={[{ value: 'price', label: 'Too dear' }]} onChange={onChoose} />
      <button type="submit">Publish</button>
    </form>,
  );
  const member = screen.getByRole<HTMLInputElement>('switch', { name: 'Members only' });
  member.focus();
  await userEvent.keyboard('{Enter}');
  expect(member.checked).toBe(true);
  // The second Enter switches back, so the key toggles and doesn't merely turn on.
  await userEvent.keyboard('{Enter}');
  expect(member.checked).toBe(false);
  screen.getByRole('radio').focus();
  await userEvent.keyboard('{Enter}');
  expect(onChoose).toHaveBeenCalledWith('price');
  // Checked after all three presses, since Enter in an input submits a form with a submit button
  // by default.
  expect(onSubmit).not.toHaveBeenCalled();
});
