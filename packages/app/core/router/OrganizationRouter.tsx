/*
 * Binds the full router to the organization type, with the global home for signed-in users on
 * guest pages.
 */
import { FullRouter, type RouterProps } from './FullRouter';
import { routeTable } from './routeTable';

export const OrganizationRouter = (props: RouterProps) => (
  <FullRouter {...props} applicationType="organization" home={routeTable.GlobalHome.path} />
);
