/*
 * Tests the date field inside a small form that passes on the stored moment until the field
 * reports a change.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { beforeAll, expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { DateTimeField } from './DateTimeField';

beforeAll(() => initI18n());

/**
 * Months count from zero, so `at(17)` is 2030/05/17 at 09:00 local time.
 */
const at = (day: number) => new Date(2030, 4, day, 9).getTime();
const moments: (number | null)[] = [];

function Form({ stored }: { stored: number }) {
  // Undefined means untouched, which lets `stored` show; null is the value of a cleared field.
  const [typed, setTyped] = useState<number | null>();
  const change = (moment: number | null) => {
    moments.push(moment);
    setTyped(moment);
  };
  return <DateTimeField title="Start" placeholder="" value={typed === undefined ? stored : typed} onChange={change} />;
}

test('the calendar follows a date that was changed elsewhere, and leaves alone what is being typed', async () => {
  const { rerender } = render(<Form stored={at(4)} />);
  rerender(<Form stored={at(17)} />);
  screen.getByRole('button', { name: /2030\/05\/17/ });

  // Looked up after the rerender, because the new date remounts the field and replaces its input.
  const field = screen.getByRole('textbox');
  await userEvent.clear(field);
  await userEvent.type(field, '203005180930午前');
  expect(document.activeElement).toBe(field);
  expect(moments.at(-1)).toBe(new Date(2030, 4, 18, 9, 30).getTime());
});
