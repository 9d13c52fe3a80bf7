import type { ApolloClient } from '@apollo/client';
import { filter, map, pairwise, takeUntil, takeWhile, timer } from 'rxjs';
import { PrepaidPointBalanceDocument } from './PrepaidPointBalance.generated';

const pollInterval = 2000;
const maxWait = 5 * 60_000;

/**
 * Polls the balance until it has risen: the back end learns of a store's purchase a few seconds later. It goes on when the screen
 * is left, since fans buy points on the way to an item. After a sign-out, the account's client sends nothing more.
 */
export function pollUntilCredited(client: ApolloClient) {
  client
    .watchQuery({ query: PrepaidPointBalanceDocument, pollInterval })
    .pipe(
      filter((result) => result.dataState === 'complete'),
      map(({ data }) => data.prepaidPointBalance?.balance ?? 0),
      pairwise(),
      // A balance that falls was spent on something else.
      takeWhile(([before, now]) => now <= before),
      takeUntil(timer(maxWait)),
    )
    .subscribe();
}
