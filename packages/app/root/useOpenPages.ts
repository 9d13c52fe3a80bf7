import { useState } from 'react';
import type { RouterLocation } from '~/core/router/location';
import type { RouteMatch } from '~/core/router/routeSet';
import type { Destination } from './destination';

/** An address, and where the route guards lead from it. */
interface Arrival extends Destination {
  location: RouterLocation;
}

export interface OpenPage extends Arrival {
  /** React key: the `visit` on which the page was opened. Changing the tab, or replacing the URL, keeps it. */
  opening: number;
}

interface OpenPages {
  arrival: Arrival;
  page: OpenPage;
  /** The tabs from which the page was opened, mounted but hidden. */
  hiddenTabs?: OpenPage;
}

/** Whether the screen is a tab bar with its tabs: such routes have a path pattern (`tabs`) in place of a route key. */
const isTabs = (match: RouteMatch | null | undefined) => typeof match?.route.at === 'object';

/**
 * A key for one opening of a screen. Tabs share theirs, and so do addresses that replace each other: a swipe through the gachas
 * changes the address without leaving the screen.
 */
export const keyOf = ({ match, location }: Arrival) =>
  isTabs(match) ? `${match?.route.screen}` : `${match?.route.screen} ${location.visit}`;

/** Live screens reset the data cache: a list behind them would reload and lose its position. And a stream needs the memory. */
const isLive = ({ match }: Arrival) => match?.route.screen === 'LiveDetail' || match?.route.screen === 'ConsoleLiveDetail';

const historyIndexOf = ({ location }: Arrival) => Number(location.key ?? 0);
const addressOf = ({ location }: Arrival) => location.pathname + location.search;

/** Dialogs and menus, open ones and those that are still fading out. */
const layers = '.MuiModal-root:not(.MuiModal-hidden)';

function openPage(arrival: Arrival, last?: OpenPages): OpenPages {
  const hidden = last?.hiddenTabs;
  if (hidden && historyIndexOf(hidden) === historyIndexOf(arrival) && addressOf(hidden) === addressOf(arrival))
    return { arrival, page: hidden };

  const isSame = last && keyOf(last.page) === keyOf(arrival);
  const page = { ...arrival, opening: isSame ? last.page.opening : arrival.location.visit };
  // An open dialog would come back with the tabs.
  const lastTabs = last && isTabs(last.page.match) && !document.querySelector(layers) ? last.page : hidden;
  const staysMounted =
    lastTabs && !isTabs(arrival.match) && !isLive(arrival) && historyIndexOf(lastTabs) < historyIndexOf(arrival);
  return { arrival, page, hiddenTabs: staysMounted ? lastTabs : undefined };
}

/** Keeps tabs mounted but hidden behind the page that they led to. Back shows them as they were, any other way opens new ones. */
export function useOpenPages(arrival: Arrival) {
  const [pages, setPages] = useState(() => openPage(arrival));
  if (pages.arrival !== arrival) setPages(openPage(arrival, pages));
  return pages;
}
