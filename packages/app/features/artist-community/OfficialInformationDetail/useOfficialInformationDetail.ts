/*
 * Loads the official notification named in the route and tells two failures apart: failed if an
 * error left no data, notFound if an answer came without the notification. While neither data nor
 * error is there, failure is undefined.
 */
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { OfficialInformationDetailDocument } from './OfficialInformationDetail.generated';

export function useOfficialInformationDetail() {
  const { notificationId = '' } = useRouter().router.query;
  const { data, loading, error } = useQuery(OfficialInformationDetailDocument, { variables: { notificationId } });
  const notification = data?.organizationOfficialNotification;
  const failure = error && !data ? ('failed' as const) : data && !notification ? ('notFound' as const) : undefined;
  return { state: { loading, notification, failure }, actions: {} };
}
