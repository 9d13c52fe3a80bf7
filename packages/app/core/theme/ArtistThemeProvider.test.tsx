/*
 * Renders artist pages against a stubbed `fetch` and checks which theme results when the documents
 * of tenant and artist arrive in varying order, fail, or name an unusable picture. Requests wait
 * in `answers` by path until a test resolves them, so a test has to render before it answers. A
 * probe inside the providers writes the resulting colour and picture as text, which the assertions
 * read by label. The tenant's document outlives a single test, so the order of the tests matters.
 */
import { useTheme } from '@mui/material/styles';
import { act, render, screen } from '@testing-library/react';
import { AppThemeProvider, themes } from 'morvel-ui';
import { beforeEach, expect, test, vi } from 'vitest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { ArtistThemeProvider } from './ArtistThemeProvider';
import { ArtistThemeStateProvider } from './ArtistThemeStateProvider';
import { RemoteThemeProvider } from './RemoteThemeProvider';
import { restyle } from './restyle';
import { useArtistThemeState } from './useArtistThemeState';

vi.mock('../reports/captureError');

const storage = EnvironmentConfig.appStorageUrl;
const tenant = '#111111';
const own = '#27cfcf';

/** Responses by path, which a test resolves in the order that it needs. */
let answers: Record<string, (document: unknown) => Promise<void>>;

beforeEach(() => {
  answers = {};
  vi.stubGlobal('fetch', (url: string) => {
    return new Promise((resolve) => {
      // A second request for the same path replaces the resolver of the first. Wrapped in `act`,
      // so that React has rendered the answer before the test goes on; a null document becomes a
      // response with status 500.
      answers[url.slice(storage.length)] = (document) =>
        act(async () => resolve(document ? Response.json(document) : new Response('', { status: 500 })));
    });
  });
});

const colored = (main: string, bgImage?: string) => ({ palette: { dark: { secondary: { main } } }, bgImage });

function ThemeProbe({ of }: { of: string }) {
  const [{ bgImage }] = useArtistThemeState();
  return <p aria-label={of}>{`${useTheme().palette.secondary.main} ${bgImage?.slice(storage.length) ?? 'plain'}`}</p>;
}

/** The tenant's document is requested only once, by whichever test runs first. */
const tenantAnswers = () => answers['theme.json']?.(colored(tenant));

function page(artistId: string | null) {
  return (
    <AppThemeProvider dark>
      <RemoteThemeProvider>
        <ArtistThemeStateProvider>
          {artistId && (
            <ArtistThemeProvider artistId={artistId}>
              <ThemeProbe of="screen" />
              <RemoteThemeProvider>
                <ThemeProbe of="menu" />
              </RemoteThemeProvider>
            </ArtistThemeProvider>
          )}
        </ArtistThemeStateProvider>
      </RemoteThemeProvider>
    </AppThemeProvider>
  );
}

const themeOf = (of = 'screen') => screen.getByLabelText(of).textContent;

test("a tenant's colours that come last still lie below the artist's", async () => {
  render(page('late'));
  await answers['artists/late/theme.json']({ palette: { dark: { like: { tap: '#222222' } } }, bgImage: 'artists/late/bg.jpg' });
  // The artist's document names no secondary colour, so the default shows until the tenant's
  // arrives. That needs a tenant's document nobody has answered yet, so this test must come first.
  expect(themeOf()).toBe(`${own} artists/late/bg.jpg`);
  await tenantAnswers();
  expect(themeOf()).toBe(`${tenant} artists/late/bg.jpg`);
});

test('a quick change of the artist ends in the second one, by way of the tenant', async () => {
  const { rerender } = render(page('first'));
  await tenantAnswers();
  rerender(page('second'));
  rerender(page('third'));
  await answers['artists/third/theme.json'](colored('#333333', 'third.jpg'));
  // The answer for an artist who was left two changes ago must not replace the third one's theme.
  await answers['artists/first/theme.json'](colored('#444444', 'first.jpg'));
  expect(themeOf()).toBe('#333333 third.jpg');
  expect(themeOf('menu')).toMatch(tenant);

  // The second document is still unanswered, so the tenant's theme shows meanwhile, without the
  // third artist's picture.
  rerender(page('second'));
  expect(themeOf()).toBe(`${tenant} plain`);
  await answers['artists/second/theme.json'](colored('#555555'));
  expect(themeOf()).toBe('#555555 plain');
});

test("a failed load leaves the tenant's theme and is tried again at the next visit", async () => {
  const { rerender } = render(page('shaky'));
  await tenantAnswers();
  await answers['artists/shaky/theme.json'](null);
  expect(themeOf()).toBe(`${tenant} plain`);

  // Rendering no artist unmounts the provider, which makes the next render a new visit.
  rerender(page(null));
  rerender(page('shaky'));
  await answers['artists/shaky/theme.json'](colored('#666666'));
  expect(themeOf()).toMatch('#666666');
});

test('an unchanged document, loaded again, does not restyle the page', () => {
  const getRestyledTheme = () => restyle(themes.artistTheme, { palette: { light: { secondary: { main: '#777777' } } } });
  expect(getRestyledTheme().palette.secondary.main).toBe('#777777');
  // Each call passes a new but equal object, so `toBe` holds only if `restyle` goes by content and
  // returns the theme it made before.
  expect(getRestyledTheme()).toBe(getRestyledTheme());
});

test.each([
  'https://elsewhere.example/bg.jpg',
  '//elsewhere.example/bg.jpg',
  '../other/bg.jpg',
  'a/..%2f..%2fbg.jpg',
  'data:image/png,',
  7,
])('a background picture at %s is left out', async (bgImage) => {
  // The picture is part of the artist's id, so each case requests a document of its own.
  render(page(`picture ${bgImage}`));
  await tenantAnswers();
  await answers[`artists/${encodeURIComponent(`picture ${bgImage}`)}/theme.json`]({ bgImage });
  expect(themeOf()).toBe(`${tenant} plain`);
});
