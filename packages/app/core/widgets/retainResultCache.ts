import type { ServerCache } from '~/data/cache/ServerCache';
import { whenIdle } from '~/data/whenIdle';

/** In milliseconds. Whoever comes back later has the times in words computed anew anyway, and with them the whole list. */
const delay = 60_000;

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * The data library remembers what it read, of a list that grew also each earlier length: some ten times the data. It keeps that
 * while a long list is on display and for a quick way back. Returns what to call when the list is left.
 */
export function retainResultCache() {
  clearTimeout(timer);
  return () => {
    timer = setTimeout(whenIdle, delay, clearResultCache);
  };
}

/** Long lists show data, so the client has been loaded. */
async function clearResultCache() {
  const { getGraphqlClient } = await import('~/data/client/useGraphqlClient');
  (getGraphqlClient().cache as ServerCache).gc({ resetResultCache: true });
}
