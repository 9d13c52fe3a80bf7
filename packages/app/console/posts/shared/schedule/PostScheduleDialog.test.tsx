/*
 * Opens the schedule dialog without a stored time at three times of day, picks a date and checks
 * which hour the field then shows.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { PostScheduleDialog } from './PostScheduleDialog';

afterEach(() => void vi.useRealTimers());

// The next full hour, kept within 13 and 23: 08:10 gives 9, raised to 13; 13:51 gives 14; 23:31
// gives 24, lowered to 23, which keeps it on the same day.
test.each([
  ['08:10', '01:00 pm'],
  ['13:51', '02:00 pm'],
  ['23:31', '11:00 pm'],
])('at %s, the time picker begins at %s', async (time, start) => {
  initI18n();
  vi.stubGlobal('fetch', () => new Promise(() => {})); // the artist's colours
  // Without useFakeTimers only the date is faked, so the waiting in findByRole still works.
  vi.setSystemTime(`2026-12-31T${time}`);
  render(<PostScheduleDialog open onClose={vi.fn()} value={null} onSet={vi.fn()} />);
  fireEvent.click(screen.getByRole('button', { name: 'Choose date' }));
  fireEvent.click(await screen.findByRole('gridcell', { name: '31' }));
  expect(screen.getByLabelText('投稿日時')).toHaveProperty('value', `2026/12/31 ${start}`);
});
