/*
 * Renders the tab bar inside `LoginModalProvider`, for a guest or for a signed-in fan, and checks
 * what a tap on a tab leads to: the prompt or the page. The last test follows the unread count
 * from Apollo's cache into the bar. The tests share one client and the window's address, which is
 * set anew before each of them.
 */
import { ApolloClient, ApolloLink, gql } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { AppThemeProvider, LinkNavigation } from 'morvel-ui';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { createCache } from '~/data/cache/createCache';
import { initI18n } from '~/locales/i18n';
import { toAuthUser } from '../auth/toAuthUser';
import { AuthContext } from '../auth/useCurrentUser';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { ArtistTabBar } from '../frame/ArtistTabBar';
import { navigate } from '../router/location';
import { getRedirectAfterLogin } from '../storage/deviceStorage';
import { LoginModalProvider } from './LoginModalProvider';

const fan = toAuthUser({ uid: 'fan' } as never);
/**
 * The empty link gives no results, so the bar can only show what a test writes into the cache.
 */
const client = new ApolloClient({ cache: createCache(), link: ApolloLink.empty() });

/** The bottom bar for this user. */
function bar(user: typeof fan | null) {
  return (
    <AuthContext
      value={{
        loading: false,
        user,
        error: null,
        // The setters do nothing: a test changes the user by rendering again with another one.
        setUser: () => {},
        userClaims: null,
        setUserClaims: () => {},
        endedAccounts: 0,
      }}
    >
      <AppThemeProvider>
        <LinkNavigation value={navigate}>
          <LoginModalProvider>
            <ApolloProvider client={client}>
              <ArtistTabBar shown={['home', 'ownedItems', 'posts', 'threads']} />
            </ApolloProvider>
          </LoginModalProvider>
        </LinkNavigation>
      </AppThemeProvider>
    </AuthContext>
  );
}
const renderBar = (user: typeof fan | null) => render(bar(user));

const tab = (name: string) => screen.getByRole('link', { name });

// The tests find tabs and buttons by their Japanese texts, which must be there first.
beforeAll(() => initI18n());
// Earlier tests leave for other pages. The query matters too: the first test expects it in the
// stored address.
beforeEach(() => navigate('/posts?category=news', { replace: true }));

test('a guest who taps a tab for members is asked to log in and will come back here', async () => {
  renderBar(null);
  await userEvent.click(tab('所有アイテム'));
  await userEvent.click(await screen.findByRole('button', { name: 'ログイン' }, { timeout: 20_000 }));
  // `leaveFor` waits for the storage before it pushes, so the address changes some time after the
  // click.
  await waitFor(() => expect(window.location.pathname).toBe('/login'));
  expect((await getRedirectAfterLogin()).value).toBe('/posts?category=news');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('the prompt leaves when the guest has logged in in another tab', async () => {
  const { rerender } = renderBar(null);
  await userEvent.click(tab('所有アイテム'));
  await screen.findByRole('dialog', undefined, { timeout: 20_000 });
  // The same tree with another user keeps the provider mounted with its prompt open. A fresh
  // render would start without a prompt and prove nothing.
  rerender(bar(fan));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('others go where the tab leads, and it says where they are', async () => {
  renderBar(fan);
  expect(tab('ポスト').getAttribute('aria-current')).toBe('page');
  await userEvent.click(tab('所有アイテム'));
  expect(window.location.pathname).toBe('/myOwnedItems');
  expect(screen.queryByRole('dialog')).toBeNull();
  // On this page no tab is marked as the current one, not even the one just tapped.
  expect(document.querySelector('[aria-current]')).toBeNull();
});

test('the number of unread mentions follows the latest response, whichever page requested it', async () => {
  // The query has a name of its own, so the bar must take the count from the shared artist in the
  // cache, not from the result of one particular query.
  const query = gql`query AnyTab($id: ID!) { artist(id: $id) { id avatar { uri smallUri } totalUnreadMentionCount } }`;
  const { artistId: id } = EnvironmentConfig;
  const setUnreadCount = (totalUnreadMentionCount: number) => {
    const artist = { __typename: 'Artist', id, avatar: null, totalUnreadMentionCount };
    client.writeQuery({ query, variables: { id }, data: { artist } });
  };
  // Written before the first render, so the count can be checked without waiting; the later change
  // needs `waitFor`.
  setUnreadCount(3);
  renderBar(fan);
  // The text is the count and the label in one, "3" and "コミュニティ".
  expect(tab('コミュニティ').textContent).toBe('3コミュニティ');
  setUnreadCount(1);
  await waitFor(() => expect(tab('コミュニティ').textContent).toBe('1コミュニティ'));
});
