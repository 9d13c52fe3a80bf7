/*
 * Renders the table body as it stands after a failed first load, with no further page and a retry
 * callback, then presses the button and expects that callback to run once.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { InfiniteTableBody } from './InfiniteTableBody';

void initI18n();

// Of an item's owners, the fan's own copies are known although the others couldn't be loaded.
test.each([0, 2])('a table of %i rows whose first page failed says so, and offers another try', async (rows) => {
  const onRetry = vi.fn();
  const cells = Array.from({ length: rows }, (_, row) => <td key={row}>{row}</td>);
  render(
    <table>
      <InfiniteTableBody component="tr" nodes={cells} loading={false} hasNextPage={false} onRetry={onRetry} />
    </table>,
  );
  // The one row beyond the given cells holds the prompt, so 0 cells give 1 row and 2 cells give 3.
  expect(screen.queryAllByRole('row')).toHaveLength(rows + 1);
  expect(screen.getByRole('alert')).toBeTruthy();
  fireEvent.click(screen.getByRole('button'));
  await vi.waitFor(() => expect(onRetry).toHaveBeenCalledTimes(1));
});
