import { standaloneRouteTable } from '~/core/router/routeTable';
import { FullRouter, type RouterProps } from './FullRouter';

/** For builds with one artist. */
export const StandaloneRouter = (props: RouterProps) => (
  <FullRouter {...props} applicationType="standalone" home={standaloneRouteTable.ArtistTop.path} />
);
