/*
 * Binds the full router to the standalone type, with the artist's top page for signed-in users on
 * guest pages.
 */
import { FullRouter, type RouterProps } from './FullRouter';
import { standaloneRouteTable } from './routeTable';

export const StandaloneRouter = (props: RouterProps) => (
  <FullRouter {...props} applicationType="standalone" home={standaloneRouteTable.ArtistTop.path} />
);
