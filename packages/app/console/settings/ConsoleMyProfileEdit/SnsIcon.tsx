/*
 * Finds a service by its type and renders its icon with an accessible name.
 */
import { type SnsType, snsServices } from './profileForm';

export function SnsIcon({ type }: { type: SnsType }) {
  const service = snsServices.find((each) => each.type === type);
  return service && <service.Icon titleAccess={service.label} sx={{ fontSize: 32 }} />;
}
