/*
 * Pages through the official notifications five at a time.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { OrganizationNotificationBoxFragmentDoc } from '../notifications/OrganizationNotificationBox.generated';
import { OfficialInformationDocument } from './OfficialInformation.generated';

export function useOfficialInformation() {
  // The fetchNew query asks for up to 20 instead. Its fieldName is the field that the selector
  // reads, so both concern the same list; change them together.
  const { page, list } = usePagedList(OfficialInformationDocument, (data) => data.organizationOfficialNotifications, {
    variables: { pageInput: { limit: 5 } },
    fetchNew: {
      query: OfficialInformationDocument,
      variables: { pageInput: { limit: 20 } },
      fields: [{ fieldName: 'organizationOfficialNotifications', fragment: OrganizationNotificationBoxFragmentDoc }],
    },
  });
  return { state: { notifications: page, list }, actions: {} };
}
