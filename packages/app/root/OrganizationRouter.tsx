import { routeTable } from '~/core/router/routeTable';
import { FullRouter, type RouterProps } from './FullRouter';

/** For builds with several artists. */
export const OrganizationRouter = (props: RouterProps) => (
  <FullRouter {...props} applicationType="organization" home={routeTable.GlobalHome.path} />
);
