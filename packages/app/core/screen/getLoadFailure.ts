import { NetworkStatus } from '@apollo/client';

/** Why a screen has nothing to show: there is no such record, or it couldn't be loaded. */
export type Failure = 'notFound' | 'failed';

interface Answer {
  error?: unknown;
  networkStatus: NetworkStatus;
}

/**
 * Why a screen can't show the record that it has requested; undefined when it can, or while the answer is on its way. An empty
 * result from the cache doesn't count: the record may have been created since.
 */
export function getLoadFailure({ error, networkStatus }: Answer, record: unknown): Failure | undefined {
  if (record) return undefined;
  if (error) return 'failed';
  return networkStatus === NetworkStatus.ready ? 'notFound' : undefined;
}
