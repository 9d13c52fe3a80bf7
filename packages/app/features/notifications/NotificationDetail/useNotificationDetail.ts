import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useQuery } from '~/data/client/useQuery';
import { NotificationDetailDocument } from './NotificationDetail.generated';

export function useNotificationDetail() {
  const { notificationId = '' } = useRouter().router.query;
  const answer = useQuery(NotificationDetailDocument, { variables: { notificationId } });
  const notification = answer.data?.organization?.notification;
  return { state: { loading: !notification, notification, failure: whyMissing(answer, notification) }, actions: {} };
}
