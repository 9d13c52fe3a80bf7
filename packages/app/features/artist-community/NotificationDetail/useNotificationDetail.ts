/*
 * Loads the notification named in the route. An answer without it gives notFound, an error without
 * data gives failed, and an error beside a loaded notification gives no failure, so the text
 * stays.
 */
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { NotificationDetailDocument } from './NotificationDetail.generated';

export function useNotificationDetail() {
  const { notificationId = '' } = useRouter().router.query;
  const { data, loading, error } = useQuery(NotificationDetailDocument, { variables: { notificationId } });
  const notification = data?.organization?.notification;
  const failure = error && !data ? ('failed' as const) : data && !notification ? ('notFound' as const) : undefined;
  return { state: { loading, notification, failure }, actions: {} };
}
