import type { ServerCache } from '~/data/cache/ServerCache';
import { whenIdle } from '~/data/whenIdle';

/** In milliseconds. After that, texts such as "3 minutes ago" are recomputed anyway, and with them the whole list. */
const delay = 60_000;

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Keeps Apollo's result cache while a long list is shown, and a while longer for a quick way back; then it is cleared. For a list
 * that grew it also holds each earlier length, some ten times the data. Returns a function to call when the list is left.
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
