/*
 * Reads the notification's id from the route and queries that notification for the detail page.
 */
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { NotificationDetailDocument } from './NotificationDetail.generated';

export function useNotificationDetail() {
  const { notificationId = '' } = useRouter().router.query;
  const answer = useQuery(NotificationDetailDocument, { variables: { notificationId } });
  const notification = answer.data?.organization?.notification;
  // `loading` means that there is no notification yet, so it stays true if the query fails or
  // finds none.
  return { state: { loading: !notification, notification, failure: getLoadFailure(answer, notification) }, actions: {} };
}
