import type { MouseEvent } from 'react';
import { openExternalLink } from '~/core/device/useExternalLink';
import { toOwnPath } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';

interface Linked {
  __typename: 'OrganizationNotification' | 'Notification';
  id: string;
  link?: string | null;
}

/** What a row needs to lead to where a notice points, or else to the notice itself. */
export function useWayToNotification({ __typename, id: notificationId, link }: Linked) {
  const { routerPages, generatePath } = useRouter();
  const isOfficial = __typename === 'OrganizationNotification';
  const detail = isOfficial ? routerPages.OfficialInformationDetail : routerPages.NotificationDetail;
  const href = link || generatePath(detail, { notificationId });
  // "//host" is an address elsewhere, too.
  const leadsOut = !href.startsWith('/') || toOwnPath(href) === null;

  function openOutside(event: MouseEvent) {
    event.preventDefault();
    openExternalLink(href);
  }
  return { href, onClick: leadsOut ? openOutside : undefined };
}
