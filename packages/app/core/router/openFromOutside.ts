import { getGraphqlClient } from '~/data/client/useGraphqlClient';
import { getLocation, navigate, waitForNavigation } from './location';

/** Opens the page of a notification or a link that was tapped outside the application. */
export async function openFromOutside(path: string) {
  const { visit } = getLocation();
  navigate(path);
  await waitForNavigation();
  // Any other page fetches when it opens, but this one was open already, and may be older than what was tapped.
  if (getLocation().visit === visit) void getGraphqlClient().refetchQueries({ include: 'active' });
}
