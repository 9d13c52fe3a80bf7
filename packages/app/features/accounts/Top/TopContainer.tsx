/*
 * Renders TopTemplate without props; the template reads what it needs from hooks and
 * configuration.
 */
import { TopTemplate } from './TopTemplate';

export function TopContainer() {
  return <TopTemplate />;
}
