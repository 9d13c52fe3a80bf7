/*
 * Renders the form fields and the uploader, works them as a user would, and compares what the
 * screen shows with what the callbacks received. Controls are looked up by role and accessible
 * name, so a lookup also fails when a title is no longer tied to its input. The translators here
 * are plain functions that mostly hand back the key, which is why names such as `cardTitle`
 * appear.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { createRef, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { DateTimePickerField } from './DateTimePickerField';
import { FileUploader } from './FileUploader';
import { MaskedInputField } from './MaskedInputField';
import { TextInputField } from './TextInputField';

// The locale is global to dayjs, so the Japanese case would otherwise carry over into the tests
// after it.
afterEach(() => {
  dayjs.locale('en');
});

test('a text field is found by its title, else by its placeholder, and described by its error', () => {
  const texts: Record<string, string> = { emailTitle: 'E-mail', codeTitle: '', codePlaceholder: 'Code' };
  // `??` keeps the empty `codeTitle` as it is; a key without an entry, such as `emailPlaceholder`,
  // comes back as itself.
  const t = (key: string) => texts[key] ?? key;
  render(
    <>
      <TextInputField name="email" t={t} error={{ message: 'No such address' }} />
      <TextInputField name="code" t={t} />
    </>,
  );
  expect(screen.getByRole('textbox', { name: 'E-mail', description: 'No such address' })).toBeTruthy();
  expect(screen.getByRole('textbox', { name: 'Code' })).toBeTruthy();
});

test('a masked field takes what the form writes into it, and reports what it shows', async () => {
  const user = userEvent.setup();
  const values: string[] = [];
  const input = createRef<HTMLInputElement>();
  const onChange = (event: { target: HTMLInputElement }) => values.push(event.target.value);
  render(<MaskedInputField ref={input} name="card" mask="0000 0000" t={(key) => key} onChange={onChange} />);
  // Setting the value from code sends no browser event, yet the field must mask the text and
  // report it: this gives the first of the four values.
  if (input.current) input.current.value = '42424242';

  // Backspace leaves a blank of digit width, `x` is refused but still reported with unchanged
  // text, and `7` fills the gap.
  await user.type(screen.getByRole('textbox', { name: 'cardTitle' }), '{Backspace}x7');
  expect(values).toEqual(['4242 4242', '4242 424\u2000', '4242 424\u2000', '4242 4247']);
});

test('what is selected right after a letter was typed into a masked field stays selected', async () => {
  render(<MaskedInputField name="card" mask="0000" t={(key) => key} />);
  const field = screen.getByRole<HTMLInputElement>('textbox', { name: 'cardTitle' });
  await userEvent.type(field, '42');
  field.select();
  // Frame callbacks run in the order they were requested, so the field's own, which may move the
  // caret, has run by then.
  await new Promise(requestAnimationFrame);
  expect([field.selectionStart, field.selectionEnd]).toEqual([0, field.value.length]);
});

test.each([
  ['en', 'pm'],
  ['ja', '午後'],
])('a typed date and time is reported as text or as null (%s)', async (locale, marker) => {
  dayjs.locale(locale);
  const onChange = vi.fn();
  const user = userEvent.setup();
  render(<DateTimePickerField title="Start" desktopModeMediaQuery="all" onChange={onChange} />);
  const field = screen.getByRole<HTMLInputElement>('textbox', { name: 'Start' });

  await user.type(field, `202304011230${marker}`);
  // Comparing the whole list of calls also shows that the unfinished text before the marker
  // reported nothing.
  expect(onChange.mock.calls).toEqual([[`2023/04/01 12:30 ${marker}`]]);

  // A damaged marker makes the date incomplete: the form gets null while the user keeps the rest
  // of the text.
  await user.type(field, '{Backspace}');
  expect(onChange).toHaveBeenLastCalledWith(null);
  expect(field.value).toContain('2023/04/01 12:30');
});

test('an uploader shows a file that loads late, and not again one that was removed', async () => {
  const user = userEvent.setup();
  const onClose = vi.fn();
  // The first upload fails and the second succeeds, hence the two clicks on `selectFile` below.
  const onDrop = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ resourceName: 'new.mp3' });

  function Screen() {
    const [loaded, load] = useState(false);
    return (
      <>
        <button onClick={() => load(true)}>load</button>
        <FileUploader
          t={(key) => key}
          content={{ title: 'Audio' }}
          // A new record at every render.
          resource={loaded ? { resourceName: 'old.mp3' } : undefined}
          fileUploadInfo={{ type: 'audio', onDrop, onClose }}
        />
      </>
    );
  }
  render(<Screen />);
  await user.click(screen.getByRole('button', { name: 'load' }));
  // `getByText` throws when nothing matches, so it needs no `expect`.
  screen.getByText('old.mp3');

  await user.click(screen.getByRole('button', { name: /trash/i }));
  await user.click(screen.getByRole('button', { name: 'load' }));
  expect(onClose).toHaveBeenCalledOnce();
  expect(screen.queryByText('old.mp3')).toBeNull();

  await user.click(screen.getByRole('button', { name: 'selectFile' }));
  await user.click(screen.getByRole('button', { name: 'selectFile' }));
  expect(await screen.findByText('new.mp3')).toBeTruthy();
});
