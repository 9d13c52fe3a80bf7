/*
 * Checks that an action stays busy beyond its own end when it leads to another page. The form
 * remains on the screen because the next page's loader never resolves, so the address has changed
 * while the button can still be clicked. Each case swaps the navigation through a module variable
 * that the form reads at the click.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { registerScreens } from '~/core/frame/screenLoader';
import { ScrollRestoreProvider } from '~/core/pageState/ScrollRestoreProvider';
import { getLocation, navigate } from '~/core/router/location';
import { getFanRoutes } from '~/core/router/routeSet';
import { useRouter } from '~/core/router/useRouter';
import { initI18n } from '~/locales/i18n';
import { RouteOutlet } from './RouteOutlet';

const routes = getFanRoutes('standalone', false);
let saves = 0;
let lead: (router: ReturnType<typeof useRouter>['router']) => void;

function Form() {
  const { router } = useRouter();
  const [save, saving] = useAsyncAction(async () => {
    saves += 1;
    lead(router);
  });
  return (
    <button type="button" aria-busy={saving} onClick={() => save()}>
      Save
    </button>
  );
}

beforeAll(() => initI18n());

test.each<[string, typeof lead]>([
  ['to a new page', (router) => router.push('/wallet')],
  ['to a page in its place', (router) => router.replace('/wallet')],
  ['a step back', (router) => router.goBack()],
])('an action that leads %s is busy until the page is left, or the user comes back', async (_, way) => {
  saves = 0;
  lead = way;
  registerScreens({
    // The form has to stand on a screen whose bundle is there, while that of the next one never comes.
    ArtistNavigationContainer: async () => ({ ArtistNavigationContainer: Form }),
    WalletContainer: () => new Promise(() => {}),
  });
  // /wallet lies one entry before /home, so a step back arrives at the same address as the other
  // two ways.
  navigate('/wallet');
  navigate('/home');
  await act(async () =>
    render(
      <ScrollRestoreProvider>
        <RouteOutlet routes={routes} isLogin redirectPath="/home" />
      </ScrollRestoreProvider>,
    ),
  );
  const button = await screen.findByRole('button');

  await act(async () => button.click());
  await waitFor(() => expect(getLocation().pathname).toBe('/wallet'));
  // The second click has to be ignored: saves stays at 1.
  await act(async () => button.click());
  expect([saves, button.getAttribute('aria-busy')]).toEqual([1, 'true']);

  // Tabs keep their mount, so the same button element is still there to be asked after the return.
  await act(async () => navigate('/home'));
  expect(button.getAttribute('aria-busy')).toBe('false');
});
