/*
 * Loads the announcement that the route's id names, from a field outside `organization`, unlike a
 * personal notification.
 */
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { OfficialInformationDetailDocument } from './OfficialInformationDetail.generated';

export function useOfficialInformationDetail() {
  const { notificationId = '' } = useRouter().router.query;
  const answer = useQuery(OfficialInformationDetailDocument, { variables: { notificationId } });
  const notification = answer.data?.organizationOfficialNotification;
  // Without an announcement `loading` stays true, even after an error; `failure` is worked out
  // from the answer separately.
  return { state: { loading: !notification, notification, failure: getLoadFailure(answer, notification) }, actions: {} };
}
