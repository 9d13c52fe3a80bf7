import { openGraphqlClient } from './useGraphqlClient';

/**
 * Drops all that was kept of the server, on the device too. What other open screens show is asked for again; nobody has to
 * wait for that.
 */
export async function emptyCache() {
  const client = openGraphqlClient();
  await new Promise<void>((resolve, reject) => {
    const forget = client.onResetStore(async () => {
      forget();
      resolve();
    });
    client.resetStore().catch(reject);
  });
}
