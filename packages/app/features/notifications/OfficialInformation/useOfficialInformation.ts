/*
 * Pages through the tenant's announcements, 5 at a time to begin with.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { OfficialInformationDocument } from './OfficialInformation.generated';

export function useOfficialInformation() {
  // The same document serves both queries; the one for new entries asks for 20 instead of 5.
  const { page, list } = usePagedList(OfficialInformationDocument, (data) => data.organizationOfficialNotifications, {
    variables: { pageInput: { limit: 5 } },
    fetchNew: { query: OfficialInformationDocument, variables: { pageInput: { limit: 20 } } },
  });
  return { state: { notifications: page, list }, actions: {} };
}
