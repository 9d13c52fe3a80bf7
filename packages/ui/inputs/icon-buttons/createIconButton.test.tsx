/*
 * Checks the computed colours, box sizes and spoken names of the icon buttons in the dark theme.
 * The tables list one button per row with what the browser styles should come to, and renderButton
 * does the rendering for all of them.
 */
import { render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, test } from 'vitest';
import { AppThemeProvider } from '../../themes/AppThemeProvider';
import * as IconButton from './IconButton';

const themeColor = 'rgb(210, 222, 226)';
/**
 * Set on the element around the button and found nowhere else here, so an icon of this colour must
 * have inherited it.
 */
const textColor = 'rgb(1, 2, 3)';
const white = 'rgb(255, 255, 255)';
const primary = 'rgb(69, 156, 255)';
const liked = 'rgb(249, 24, 128)';

function renderButton(button: ReactElement) {
  render(
    <AppThemeProvider dark nameIconButton={(member) => `${member}!`}>
      <div style={{ color: textColor }}>{button}</div>
    </AppThemeProvider>,
  );
  // Throws unless there is exactly one button on the page, so this helper suits one call per test.
  const box = screen.getByRole('button');
  const icon = box.querySelector('svg');
  // Without an svg the colour is null, which fails the comparison.
  return { box, icon, color: icon && getComputedStyle(icon).color };
}

// Each row has a title, a button and its icon's colour. A caller's `svg` style replaces the whole
// rule, so Notice loses even its white.
test.each([
  ['Close has the theme’s icon colour', <IconButton.Close />, themeColor],
  ['Close takes a colour', <IconButton.Close color="white" />, white],
  ['Notice follows the text around it', <IconButton.Notice />, textColor],
  ['Notice takes a colour', <IconButton.Notice color="primary.main" />, primary],
  ['Wallet leaves the colour to the button', <IconButton.Wallet color="primary" />, themeColor],
  ['Help paints its icon by a colour name', <IconButton.Help color="primary" />, primary],
  ['Help takes a palette path as well', <IconButton.Help color="primary.main" />, primary],
  ['Pencil is white', <IconButton.Pencil />, white],
  ['Twitter has its own blue', <IconButton.Twitter />, 'rgb(0, 172, 238)'],
  ['Like, not liked', <IconButton.Like />, themeColor],
  ['Like, liked', <IconButton.Like liked />, liked],
  ["a caller's svg entry replaces the colour rule", <IconButton.Notice color="white" sx={{ svg: { opacity: 1 } }} />, themeColor],
  ['More keeps its colour all the same', <IconButton.More color="white" sx={{ svg: { opacity: 1 } }} />, white],
  ['a list of styles replaces it as well', <IconButton.Notice sx={[{ m: 1 }, () => ({ svg: {} })]} />, themeColor],
])('%s', (_, button, color) => expect(renderButton(button).color).toBe(color));

test.each([
  ['VideoPlay in any size', <IconButton.VideoPlay size="large" />, '24px', '0px'],
  ['AudioPlay with styles of the caller', <IconButton.AudioPlay size="large" sx={{ m: 1 }} />, '52px', '0px'],
  ['Back', <IconButton.Back />, '30px', undefined],
])('%s has its own box', (_, button, width, padding) => {
  const style = getComputedStyle(renderButton(button).box);
  expect(style.width).toBe(width);
  // Back has no padding in its row, so only its width is checked.
  if (padding) expect(style.padding).toBe(padding);
});

test('each button has a spoken name, and the caller’s wins', () => {
  // The "!" comes from the test's provider; the context's default would give plain "Back".
  expect(renderButton(<IconButton.Back />).box.getAttribute('aria-label')).toBe('Back!');
  // Rendered beside the first button and outside the provider, hence the search by name below.
  render(<IconButton.Back aria-label="Back to the shop" />);
  expect(screen.getByRole('button', { name: 'Back to the shop' })).toBeTruthy();
});
