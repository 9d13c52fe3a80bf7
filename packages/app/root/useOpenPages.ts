import { useState } from 'react';
import type { RouterLocation } from '~/core/router/location';
import type { RouteMatch } from '~/core/router/routeSet';
import type { Destination } from './destination';

/** An address with what the guards have made of it. */
interface Arrival extends Destination {
  location: RouterLocation;
}

export interface OpenPage extends Arrival {
  /** The visit with which it was opened; tabs that follow each other share it. */
  opening: number;
}

interface OpenPages {
  arrival: Arrival;
  page: OpenPage;
  /** The tabs from which the page was opened; they stand hidden behind it. */
  hiddenTabs?: OpenPage;
}

const isTabs = (match: RouteMatch | null | undefined) => typeof match?.route.at === 'object';

/**
 * A key for one opening of a screen. Tabs share theirs, and so do addresses that replace each other: a swipe through the gachas
 * changes the address without leaving the screen.
 */
export const keyOf = ({ match, location }: Arrival) =>
  isTabs(match) ? `${match?.route.screen}` : `${match?.route.screen} ${location.visit}`;

/** Live screens empty the data cache: a list behind them would load again under the fan's place. And a stream needs the memory. */
const isLive = ({ match }: Arrival) => match?.route.screen === 'LiveDetail' || match?.route.screen === 'ConsoleLiveDetail';

const placeInHistory = ({ location }: Arrival) => Number(location.key ?? 0);
const addressOf = ({ location }: Arrival) => location.pathname + location.search;

/** Dialogs and menus, open ones and those that are still fading out. */
const layers = '.MuiModal-root:not(.MuiModal-hidden)';

function openPage(arrival: Arrival, last?: OpenPages): OpenPages {
  const waiting = last?.hiddenTabs;
  if (waiting && placeInHistory(waiting) === placeInHistory(arrival) && addressOf(waiting) === addressOf(arrival))
    return { arrival, page: waiting };

  const isSame = last && keyOf(last.page) === keyOf(arrival);
  const page = { ...arrival, opening: isSame ? last.page.opening : arrival.location.visit };
  // What lies over the tabs would come back with them.
  const left = last && isTabs(last.page.match) && !document.querySelector(layers) ? last.page : waiting;
  const mayWait = left && !isTabs(arrival.match) && !isLive(arrival) && placeInHistory(left) < placeInHistory(arrival);
  return { arrival, page, hiddenTabs: mayWait ? left : undefined };
}

/** Tabs wait behind the pages that they led to. Back finds them as they were left, any other way opens new ones. */
export function useOpenPages(arrival: Arrival) {
  const [pages, setPages] = useState(() => openPage(arrival));
  if (pages.arrival !== arrival) setPages(openPage(arrival, pages));
  return pages;
}
