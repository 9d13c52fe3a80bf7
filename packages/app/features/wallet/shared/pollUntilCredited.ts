import { onAccountChange } from '~/data/client/account';
import { getGraphqlClient } from '~/data/client/useGraphqlClient';
import { PrepaidPointBalanceDocument } from './PrepaidPointBalance.generated';

const query = PrepaidPointBalanceDocument;
const pollInterval = 2000;
const maxWait = 5 * 60_000;

/** Purchases whose points haven't come yet. */
let awaited = 0;
onAccountChange(() => void (awaited = 0));

/**
 * Polls the balance until it has risen: the back end learns of a store's purchase a few seconds later. It goes on when the screen
 * is left, since fans buy points on the way to an item, but not after a sign-out.
 */
export async function pollUntilCredited() {
  awaited += 1;
  // The running poll then waits for another rise.
  if (awaited > 1) return;
  const end = Date.now() + maxWait;
  let balance = getGraphqlClient().readQuery({ query })?.prepaidPointBalance?.balance ?? 0;
  while (awaited && Date.now() < end) {
    // Before the query, so that a phone that was put away meanwhile still sends one when it wakes.
    await new Promise((resolve) => setTimeout(resolve, pollInterval));
    // The present client: live screens replace it.
    const answer = await getGraphqlClient()
      .query({ query, fetchPolicy: 'network-only' })
      .catch(() => undefined);
    const next = answer?.data?.prepaidPointBalance?.balance ?? 0;
    if (next > balance) awaited -= 1;
    // A balance that falls was spent on something else.
    if (answer) balance = next;
  }
  awaited = 0;
}
