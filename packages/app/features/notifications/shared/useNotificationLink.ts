import { toExternalLink, toOpenableUrl } from '~/core/links/useExternalLink';
import { toInternalPath } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';

interface Linked {
  __typename: 'OrganizationNotification' | 'Notification';
  id: string;
  link?: string | null;
}

/** The link props of a notification's row: to the page that it links to, or else to the notification itself. */
export function useNotificationLink({ __typename, id: notificationId, link }: Linked) {
  const { routerPages, generatePath } = useRouter();
  const isOfficial = __typename === 'OrganizationNotification';
  const detail = isOfficial ? routerPages.OfficialInformationDetail : routerPages.NotificationDetail;
  const path = toInternalPath(link);
  const outside = path ? null : toOpenableUrl(link);
  return outside ? toExternalLink(outside) : { href: path ?? generatePath(detail, { notificationId }) };
}
