/*
 * Checks the menu parts through roles, names and the keyboard, as assistive technology would meet
 * them: rows with a control of their own, tags, and the drawer's name.
 */
import List from '@mui/material/List';
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { AppThemeProvider } from '../themes/AppThemeProvider';
import { MenuDrawer } from './MenuDrawer';
import { MenuListItem } from './MenuListItem';
import { ScrollTag } from './ScrollTag';

test('a switch at the end of a row can be used without following the row', async () => {
  const follow = vi.fn();
  const user = userEvent.setup();
  render(
    <AppThemeProvider>
      <List>
        <MenuListItem title="News" onClick={follow} secondaryAction={<input type="checkbox" aria-label="Receive news" />} />
      </List>
    </AppThemeProvider>,
  );
  const row = screen.getByRole('button', { name: 'News' });
  const toggle = screen.getByRole('checkbox', { name: 'Receive news' });
  // Nested in the row, the checkbox would pass its clicks on to the row's handler.
  expect(row.contains(toggle)).toBe(false);
  // The row gets this role because List renders a ul around it.
  expect(screen.getAllByRole('listitem')).toHaveLength(1);

  await user.tab();
  await user.keyboard('{Enter}');
  expect(follow).toHaveBeenCalledOnce();
  // The checkbox comes after the row in tab order. Space must toggle it without a second call of
  // follow.
  await user.tab();
  await user.keyboard(' ');
  expect(follow).toHaveBeenCalledOnce();
  expect(toggle).toHaveProperty('checked', true);
});

test('a tag is chosen by its very value, and can be tapped again', async () => {
  const choose = vi.fn();
  // The type goes into the label, so that 100 and "100" get different keys and can be told apart
  // by their text.
  const tags = [100, '100', 200].map((value) => ({ value, label: `${typeof value} ${value}` }));
  render(<ScrollTag tags={tags} value={100} onClick={choose} />);
  const chosen = screen.getByRole('button', { pressed: true });
  expect(chosen.textContent).toBe('number 100');
  // The tag is already chosen, yet the click must still be reported, as the number and not as
  // text.
  await userEvent.click(chosen);
  expect(choose).toHaveBeenCalledWith(100);
});

test('an open menu has a name', () => {
  const drawer = (slotProps = {}) => (
    <AppThemeProvider nameIconButton={() => 'メニュー'}>
      <MenuDrawer open slotProps={slotProps} />
    </AppThemeProvider>
  );
  const { rerender } = render(drawer());
  expect(screen.getByRole('dialog', { name: 'メニュー' })).toBeTruthy();
  // A label given for the sheet must take the place of the general one.
  rerender(drawer({ paper: { 'aria-label': 'コンソール' } }));
  expect(screen.getByRole('dialog', { name: 'コンソール' })).toBeTruthy();
});
