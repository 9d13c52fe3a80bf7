/*
 * Pages through the fan's notifications and hands the page and its list controls to the view.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { FetchNewNotificationsDocument, NotificationsDocument } from './Notifications.generated';

export function useNotifications() {
  // New entries come through a query of their own, with up to 30 asked for.
  const { page, list } = usePagedList(NotificationsDocument, (data) => data.organization?.notifications, {
    pageVariable: 'notificationsPageInput',
    fetchNew: { query: FetchNewNotificationsDocument, variables: { pageInput: { limit: 30 } } },
  });
  return { state: { notifications: page, list }, actions: {} };
}
