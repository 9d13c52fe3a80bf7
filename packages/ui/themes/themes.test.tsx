/*
 * Checks the rules that the theme's parts must keep together: spacing steps, skeleton heights
 * against the typography, colours from theme documents, and links. The first three work on plain
 * values and the theme made by `getAppTheme`, which is shared between tests and must not be
 * changed by them. The last renders MUI's buttons in the application's provider and clicks through
 * them.
 */
import Button from '@mui/material/Button';
import ListItemButton from '@mui/material/ListItemButton';
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { AppThemeProvider } from './AppThemeProvider';
import { applyThemeDocument } from './applyThemeDocument';
import { getAppTheme } from './createAppTheme';
import { LinkNavigation } from './RouterLinkAdapter';
import { skeletonVariants } from './skeletonVariants';
import { spacing } from './spacing';

// Step 4.5 lies halfway between 16 and 20, which gives 18. A negative step is looked up by its
// size and gets its sign back at the end.
test.each([
  [0, 0],
  [6, 24],
  [7, 32],
  [9, 48],
  [-7, -32],
  [4.5, 18],
  ['auto', 'auto'],
])('spacing step %s is %s', (step, pixels) => expect(spacing(step)).toBe(pixels));

test('a skeleton is as high as the line of its text', () => {
  const { typography } = getAppTheme();
  // For body1 the sum is 15 + 7 + 6 = 28. The variant's name is compared along with it, so that a
  // failure tells which one is off.
  for (const [variant, [height, above, below]] of Object.entries(skeletonVariants)) {
    const line = typography[variant as 'h1']?.lineHeight;
    // h4 is 4 px higher by intention; the last three stand for no text of their own.
    if (line && variant !== 'h4') expect([variant, height + above + below]).toEqual([variant, parseFloat(String(line))]);
  }
});

// The last column lists the refused paths. A text in place of a scale is refused once, as
// `dark.grey`, not once for each shade. The first two documents hold no palette at all, so there
// is no path to name.
test.each([
  ['nothing at all', null, []],
  ['a list', [1], []],
  ['no record for the mode', { palette: { dark: 'pink', light: {} } }, ['dark']],
  ['a colour by name', { palette: { dark: { primary: { main: 'red' } } } }, ['dark.primary.main']],
  ['a colour in capitals', { palette: { dark: { primary: { main: 'RGB(1,2,3)' } } } }, ['dark.primary.main']],
  ['a colour with more behind it', { palette: { dark: { black: 'rgb(1,2,3);background:url(//x)' } } }, ['dark.black']],
  ['hexadecimal digits that are none', { palette: { dark: { secondary: { main: '#12345g' } } } }, ['dark.secondary.main']],
  ['tokens that no theme has', { palette: { dark: { __proto__x: '#fff', shape: {} } } }, ['dark.__proto__x', 'dark.shape']],
  ['a text for a scale', { palette: { dark: { grey: '#fff' } } }, ['dark.grey']],
  ['the gradient', { palette: { dark: { primary: { gradient: 'url(//x)' } } } }, ['dark.primary.gradient']],
])('a theme document with %s changes nothing', (_, document, refused) => {
  const theme = getAppTheme(true);
  expect(applyThemeDocument(theme, document)).toEqual({ theme, refused });
});

test("an artist's colours lie over the tenant's", () => {
  const tenant = applyThemeDocument(getAppTheme(), {
    palette: { light: { secondary: { main: '#ff8800' }, primary: { main: 'red' } } },
  });
  // Starts from the tenant's theme, so the secondary colour must stay `#ff8800` and not fall back
  // to the palette's own `#008484`.
  const artist = applyThemeDocument(tenant.theme, { palette: { light: { text: { primary: 'hsl(300, 50%, 20%)' } } } });
  expect(tenant.refused).toEqual(['light.primary.main']);
  expect(artist.theme.palette).toMatchObject({
    secondary: { main: '#ff8800', dark: '#04615b' },
    text: { primary: 'hsl(300, 50%, 20%)', hint: '#a7b8c0' },
    primary: { main: '#1970d4' },
  });
});

test('links stay in the application where they can', async () => {
  const navigate = vi.fn();
  const signOut = vi.fn();
  const user = userEvent.setup();
  render(
    <AppThemeProvider>
      <LinkNavigation value={navigate}>
        <Button href="/wallet">Wallet</Button>
        <ListItemButton href="/settings">Settings</ListItemButton>
        <Button href="/terms" target="_blank" onClick={(event) => event.preventDefault()}>
          Terms
        </Button>
        <Button href="//elsewhere.example" onClick={(event) => event.preventDefault()}>
          Elsewhere
        </Button>
        <ListItemButton onClick={signOut}>Sign out</ListItemButton>
      </LinkNavigation>
    </AppThemeProvider>,
  );

  // All four with an `href` are links, but only the two paths inside the application may reach
  // `navigate`.
  for (const link of screen.getAllByRole('link')) await user.click(link);
  expect(navigate.mock.calls).toEqual([['/wallet'], ['/settings']]);

  // Without an `href` the same component must act as a button. "Once" also rules out that the
  // element and MUI's key handling both answer Enter.
  screen.getByRole('button', { name: 'Sign out' }).focus();
  await user.keyboard('{Enter}');
  expect(signOut).toHaveBeenCalledOnce();
});
