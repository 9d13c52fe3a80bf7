/*
 * Checks when a tap on the sale button asks for confirmation first. A small component renders the
 * hook's button and dialog, and a mock stands in for the toggle of `useItemOperations`.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { SalesStatus } from '~/data/types/schema.generated';
import { initI18n } from '~/locales/i18n';
import { useSelling } from './useSelling';

const { Active, Stopped } = SalesStatus;

test.each([
  ['the sale of an item without a price begins', { price: 0, salesStatus: Stopped }, true],
  ['the sale of one with a price begins', { price: 300, salesStatus: Stopped }, false],
  ['what was given away is stopped', { price: 0, salesStatus: Active }, false],
])('%s', (_, item, isAsked) => {
  // The dialog's button is found by its translated label below, so the texts must be set up before
  // rendering.
  initI18n();
  const onToggleSelling = vi.fn(async () => {});
  function Item() {
    const { toggleSelling, confirmDialog } = useSelling({ id: 'star', ...item }, onToggleSelling);
    return (
      <>
        <button type="button" onClick={toggleSelling}>
          sale
        </button>
        {confirmDialog}
      </>
    );
  }
  render(<Item />);
  fireEvent.click(screen.getByText('sale'));
  // If asked, nothing may have been toggled before the confirmation.
  expect(onToggleSelling).toHaveBeenCalledTimes(isAsked ? 0 : 1);
  if (isAsked) fireEvent.click(screen.getByRole('button', { name: '販売を開始する' }));
  // The flag is the state before the tap, `false` for a stopped item.
  expect(onToggleSelling).toHaveBeenCalledExactlyOnceWith('star', item.salesStatus === Active);
});
