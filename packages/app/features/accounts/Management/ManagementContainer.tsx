/*
 * Renders ManagementTemplate without props, as that screen needs no container state.
 */
import { ManagementTemplate } from './ManagementTemplate';

export function ManagementContainer() {
  return <ManagementTemplate />;
}
