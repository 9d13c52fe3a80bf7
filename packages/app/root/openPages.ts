import { hasDialog } from '~/core/router/dialogSteps';
import type { RouterLocation } from '~/core/router/location';
import type { RouteMatch } from '~/core/router/routeSet';
import type { Destination } from './destination';

/** An address with what the guards have made of it. */
export interface Stop {
  location: RouterLocation;
  destination: Destination;
}

export interface OpenPage extends Stop {
  /** The visit with which it was opened; tabs that follow each other share it. */
  opening: number;
}

export interface OpenPages {
  stop: Stop;
  page: OpenPage;
  /** The tabs from which the page was opened; they stand hidden behind it. */
  tabsBehind?: OpenPage;
}

export const matchOf = ({ destination }: Pick<Stop, 'destination'>) => ('match' in destination ? destination.match : null);

const isTabs = (match: RouteMatch | null) => typeof match?.route.at === 'object';

/**
 * A key for one opening of a screen. Tabs share theirs, and so do addresses that replace each other: a swipe through the gachas
 * changes the address without leaving the screen.
 */
export function keyOf(match: RouteMatch | null, { visit }: RouterLocation) {
  return isTabs(match) ? `${match?.route.screen}` : `${match?.route.screen} ${visit}`;
}

const placeInHistory = ({ location }: Stop) => Number(location.key ?? 0);

function isSameEntry(a: Stop, b: Stop) {
  const addressOf = ({ location }: Stop) => location.pathname + location.search;
  return placeInHistory(a) === placeInHistory(b) && addressOf(a) === addressOf(b) && matchOf(a)?.route === matchOf(b)?.route;
}

/** Tabs wait behind the pages that they led to. Back finds them as they were left, any other way opens new ones. */
export function openPage(stop: Stop, last?: OpenPages): OpenPages {
  if (last?.tabsBehind && isSameEntry(last.tabsBehind, stop)) return { stop, page: last.tabsBehind };

  const match = matchOf(stop);
  const isSame = last && keyOf(matchOf(last.page), last.page.location) === keyOf(match, stop.location);
  const page = { ...stop, opening: isSame ? last.page.opening : stop.location.visit };
  const tabs = last && isTabs(matchOf(last.page)) ? last.page : last?.tabsBehind;
  // They would come back with the dialog that was open.
  const mayWait = tabs && !isTabs(match) && placeInHistory(tabs) < placeInHistory(stop) && !hasDialog(tabs.location);
  return { stop, page, tabsBehind: mayWait ? tabs : undefined };
}
