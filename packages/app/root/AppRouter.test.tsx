import { act, render } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { toAuthUser } from '~/core/auth/toAuthUser';
import type { UserClaims } from '~/core/auth/types';
import { AuthContext } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { registerScreens } from '~/core/frame/screenLoader';
import { navigate } from '~/core/router/location';
import { setRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { initI18n } from '~/locales/i18n';
import { AppRouter } from './AppRouter';

vi.mock('~/core/config/EnvironmentConfig', async (load) => {
  const { EnvironmentConfig: config } = await load<typeof import('~/core/config/EnvironmentConfig')>();
  return { EnvironmentConfig: { ...config, web: false, environment: 'production', applicationType: 'standalone' } };
});
const saveSocialUserInfo = vi.hoisted(() => vi.fn(async () => {}));
vi.mock('~/core/auth/useSaveSocialUserInfo', () => ({ useSaveSocialUserInfo: () => ({ saveSocialUserInfo }) }));
registerScreens({
  Login: async () => ({ Login: () => 'login' }),
  ArtistNavigationContainer: async () => ({ ArtistNavigationContainer: () => 'artist page' }),
  ConsoleItemsContainer: async () => ({ ConsoleItemsContainer: () => 'console items' }),
});

const user = toAuthUser({ uid: 'u1', email: 'mio@example.com' } as never);
const claims = { orgs: { [EnvironmentConfig.organizationId]: { artist: true } } };
const claimsElsewhere = { orgs: { other: { artist: true } } };
const openTheApp = 'アプリで内容を確認することができます。アプリを開く';

beforeAll(() => initI18n());
beforeEach(() => localStorage.clear());

async function open(path: string, signedIn: typeof user | null, userClaims: UserClaims | null) {
  navigate(path, { replace: true });
  const session = {
    loading: false,
    user: signedIn,
    error: null,
    setUser: () => {},
    userClaims,
    setUserClaims: () => {},
    endedAccounts: 0,
  };
  await act(async () =>
    render(
      <AuthContext value={session}>
        <AppRouter />
      </AuthContext>,
    ),
  );
}

test.each([
  ['a guest', '/home', null, null, openTheApp, '/home'],
  ['a guest', '/login', null, null, 'login', '/login'],
  ['a guest', '/console/items', null, null, 'login', '/login?redirectUri=%2Fconsole%2Fitems'],
  ['a guest', '/console/unknown', null, null, openTheApp, '/console/unknown'],
  ['a fan', '/login', user, null, openTheApp, '/login'],
  ['an artist', '/console/items', user, claims, 'console items', '/console/items'],
  ['an artist', '/login', user, claims, 'artist page', '/home'],
  ["another organization's artist", '/console/items', user, claimsElsewhere, openTheApp, '/console/items'],
])('in a browser that is closed to fans, %s at %s', async (_, path, signedIn, userClaims, text, address) => {
  await open(path, signedIn, userClaims);
  expect(document.body.textContent).toBe(text);
  expect(window.location.pathname + window.location.search).toBe(address);
});

test('whoever comes back from Twitter goes on to where they were, even if the profile from there is refused', async () => {
  await setRedirectAfterLogin('/console/items');
  saveSocialUserInfo.mockRejectedValueOnce(new Error('This id is taken.'));
  await open('/login', user, claims);
  expect(window.location.pathname).toBe('/console/items');
});
