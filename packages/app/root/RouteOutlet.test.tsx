/*
 * Runs the outlet with the real router and the window's history, and judges it by the text of the
 * body, the address or the focus. Tests put loaders into a shared screen table, render and
 * navigate. The screens are plain strings, a counter or a component that prints its own address,
 * so the text tells which page is there and whether it was mounted anew. Module variables carry
 * values such as goBack from a screen to its test.
 */
import Modal from '@mui/material/Modal';
import { act, render, screen, waitFor } from '@testing-library/react';
import { type ComponentType, useEffect, useState } from 'react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { registerScreens, type ScreenTable } from '~/core/frame/screenLoader';
import { ScrollRestoreProvider, useScrollRestoreState } from '~/core/pageState/ScrollRestoreProvider';
import { getLocation, navigate, waitForNavigation } from '~/core/router/location';
import { getFanRoutes } from '~/core/router/routeSet';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { initI18n } from '~/locales/i18n';
import { RouteOutlet } from './RouteOutlet';

const screens: Partial<ScreenTable> = {};

const text = () => document.body.textContent;
let isBack: boolean;
let goBack: ReturnType<typeof useRouter>['router']['goBack'];

/** A screen that shows what it reads of its address, and whether it is still the current one. */
function Reader() {
  const { router } = useRouter();
  const { isActive } = useActiveScreen();
  goBack = router.goBack;
  isBack = useScrollRestoreState().isBack;
  return `${router.pathname} ${JSON.stringify(router.query)}${isActive ? '' : ' left'}`;
}

function Outlet({ isLogin = true, routes = getFanRoutes('standalone', false) }) {
  return (
    <ScrollRestoreProvider>
      <RouteOutlet routes={routes} isLogin={isLogin} redirectPath="/home" />
    </ScrollRestoreProvider>
  );
}

const renderOutlet = () => act(async () => render(<Outlet />));

beforeAll(() => initI18n());

beforeEach(() => {
  registerScreens(screens);
  window.history.replaceState(null, '', '/posts/p1?postId=fromQuery&tab=new');
  navigate('/posts/p1?postId=fromQuery&tab=new', { replace: true });
  screens.PostDetailContainer = async () => ({ PostDetailContainer: Reader as ComponentType });
  screens.SettingContainer = async () => ({ SettingContainer: () => 'settings' });
});

test('the old screen keeps its own address until the new one is there', async () => {
  // The loader puts the real resolve here when the outlet asks for the wallet, so arrive has an
  // effect only after the navigation.
  let arrive = (_: { WalletContainer: ComponentType }) => {};
  screens.WalletContainer = () => new Promise((resolve) => (arrive = resolve));
  await renderOutlet();
  // The path's p1 beats the query's postId, while tab comes from the query.
  expect(text()).toBe('/posts/p1 {"postId":"p1","tab":"new"}');

  await act(async () => navigate('/wallet'));
  expect(text()).toBe('/posts/p1 {"postId":"p1","tab":"new"} left');

  await act(async () => arrive({ WalletContainer: () => 'wallet' }));
  expect(text()).toBe('wallet');
});

let openings = 0;

/**
 * Shows the number of its mount: the initializer runs once per mount, so a rerender keeps the
 * number and a remount raises it.
 */
function Counter() {
  const [opening] = useState(() => (openings += 1));
  return String(opening);
}

// The last column counts extra mounts. The swipe replaces the address and keeps its screen, and
// tabs share one, but a pushed gacha mounts anew and shows 1 + 1 = 2.
test.each([
  ['a swipe through the gachas', '/gachas/g1', '/artists/a1/gachas/g2', { replace: true }, 0],
  ['another gacha', '/gachas/g1', '/gachas/g2', {}, 1],
  ['another tab', '/artists/a1/home', '/artists/a1/gachas', {}, 0],
])('%s', async (_, from, to, options, newOpenings) => {
  screens.GachaDetailContainer = async () => ({ GachaDetailContainer: Counter });
  screens.ArtistNavigationContainer = async () => ({ ArtistNavigationContainer: Counter });
  openings = 0;
  navigate(from, { replace: true });
  await act(async () => render(<Outlet routes={getFanRoutes('organization', false)} />));
  await waitFor(() => expect(text()).toBe('1'));
  await act(async () => navigate(to, options));
  await waitFor(() => expect(text()).toBe(String(1 + newOpenings)));
});

const back = 'back';

// The last number is the mount that must be seen at the end. Past other tabs: /home is 1, /store
// is 2 and takes the place of the hidden 1, so after three steps back /home is mounted as 3.
test.each([
  ['Back', false, [back], 1],
  ['a link to them', false, ['/home'], 2],
  ['Back past other tabs', false, ['/store', '/posts/p2', back, back, back], 3],
  ['Back to where a dialog was open', true, [back], 2],
])('tabs wait behind the page that they led to, but for Back alone: %s', async (_, withDialog, ways, opening) => {
  let isRunning = false;
  let isOpen = withDialog;
  function Tabs() {
    // Effects are cleaned up while an Activity is hidden, although state survives, so this flag
    // tells a waiting page from a shown one.
    useEffect(() => {
      isRunning = true;
      return () => void (isRunning = false);
    }, []);
    return (
      <main>
        <Counter />
        <Modal open={isOpen}>
          <p>Dialog</p>
        </Modal>
      </main>
    );
  }
  screens.ArtistNavigationContainer = async () => ({ ArtistNavigationContainer: Tabs });
  openings = 0;
  navigate('/home', { replace: true });
  await renderOutlet();
  await waitFor(() => expect(isRunning).toBe(true));
  await act(async () => navigate('/posts/p1'));
  await screen.findByText(/p1/);
  expect(isRunning).toBe(false);

  // Newly opened tabs must start without the dialog: an open Modal hides the rest of the body from
  // role queries, and main would not be found.
  isOpen = false;
  for (const way of ways) {
    // history.back() takes effect later, so each step waits for a new location object before the
    // next begins.
    const before = getLocation();
    await act(async () => (way === back ? window.history.back() : navigate(way)));
    await waitFor(() => expect(getLocation()).not.toBe(before));
  }
  // What is hidden has no role.
  expect((await screen.findByRole('main')).textContent).toBe(String(opening));
  await waitFor(() => expect(isRunning).toBe(true));
});

test('a start that leads on to another page leaves the focus alone', async () => {
  screens.ArtistNavigationContainer = async () => ({ ArtistNavigationContainer: () => <h1>home</h1> });
  // Leads from / over /top to /home. The heading there could take the focus, so the body shows
  // that nothing moved it.
  navigate('/', { replace: true });
  await renderOutlet();
  await screen.findByText('home');
  expect(document.activeElement).toBe(document.body);
});

test('a screen that could not be loaded says so and is tried again at the next visit', async () => {
  // Fails at the first call only; a remembered failure would show the error page again at the
  // second visit.
  const load = vi.fn<() => Promise<{ MyRankingContainer: ComponentType }>>().mockRejectedValueOnce(new Error('broken'));
  load.mockResolvedValue({ MyRankingContainer: () => 'ranking' });
  screens.MyRankingContainer = load;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await renderOutlet();

  await act(async () => navigate('/myRanking'));
  await waitFor(() => expect(text()).toContain('500 Server Error'));
  await act(async () => navigate('/setting'));
  await act(async () => navigate('/myRanking'));
  await waitFor(() => expect(text()).toBe('ranking'));
});

test('a screen that breaks leaves a page that says so', async () => {
  screens.MyTradeContainer = async () => ({
    MyTradeContainer: () => {
      throw new Error('broken');
    },
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await renderOutlet();
  await act(async () => navigate('/myTrade'));
  await waitFor(() => expect(text()).toContain('500 Server Error'));
  await act(async () => navigate('/setting'));
  await waitFor(() => expect(text()).toBe('settings'));
});

test('signing out takes a private page away at once and leads to the login', async () => {
  navigate('/setting', { replace: true });
  const { rerender } = await renderOutlet();
  await waitFor(() => expect(text()).toBe('settings'));
  rerender(<Outlet isLogin={false} />);
  // No waiting here: isLogin reaches the page directly, not through the deferred value, so the
  // page is empty after this very render.
  expect(text()).not.toContain('settings');
  expect(window.location.pathname + window.location.search).toBe('/login?redirectUri=%2Fsetting');
});

test('Back leads home from the page that was opened first, else one step back', async () => {
  await renderOutlet();
  await screen.findByText(/p1/);

  await act(async () => goBack('/posts/fallback'));
  expect(getLocation()).toMatchObject({ pathname: '/posts/fallback', key: '1' });
  expect(isBack).toBe(false);

  // The same address again adds no entry, or the next Back would stay on the fallback.
  await act(async () => navigate('/posts/fallback'));
  expect(getLocation().key).toBe('1');

  await act(async () => goBack());
  await waitFor(() => expect(text()).toContain('/posts/p1'));
  expect(isBack).toBe(true);

  await act(async () => goBack());
  await waitFor(() => expect(getLocation().pathname).toBe('/home'));
});

test('a second tap on Back, while the next screen is on its way, changes nothing', async () => {
  let arrive = () => {};
  screens.SettingContainer = () =>
    new Promise((resolve) => {
      arrive = () => resolve({ SettingContainer: () => 'settings' });
    });
  await renderOutlet();
  await screen.findByText(/p1/);

  await act(async () => goBack('/setting'));
  // Called from the old screen, which is no longer the current one. A step back from /setting
  // would end at /posts/p1, and the settings would not appear.
  await act(async () => goBack('/setting'));
  await act(waitForNavigation);
  arrive();
  await screen.findByText('settings');
});

test('a screen that was unmounted with its account no longer navigates', async () => {
  const { rerender } = await act(async () => render(<Outlet key="ann" />));
  // Gives Back an entry to return to. Both accounts are then at the same address, so only the
  // unmounting tells their screens apart.
  await act(async () => navigate('/posts/p2'));
  const goBackAsAnn = goBack;
  await act(async () => rerender(<Outlet key="bea" />));
  await act(async () => goBackAsAnn());
  // No event marks a step that must not happen, so the test gives a late one time to show.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getLocation().pathname).toBe('/posts/p2');
});
