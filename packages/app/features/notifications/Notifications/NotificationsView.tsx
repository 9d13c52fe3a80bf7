/*
 * Frames the paged list of the fan's own notifications with the home navigation. The hook's state
 * is spread into the list as it is, so its keys must keep matching the list's props
 * `notifications` and `list`. `back: false` goes to the header, as this is a page of the home
 * navigation.
 */
import { HomeNavigation } from '~/core/frame/HomeNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationList } from '../shared/NotificationList';
import { useNotifications } from './useNotifications';

/** The notifications for this fan alone; those for everybody are the official information. */
export function NotificationsView({ state }: ViewProps<typeof useNotifications>) {
  const { t } = useTranslator('notifications');
  return (
    <HomeNavigation>
      <PageFrame page="Notifications" header={{ title: t('title'), back: false }}>
        <NotificationList {...state} emptyMessage={t('notExist')} />
      </PageFrame>
    </HomeNavigation>
  );
}

export const NotificationsContainer = createContainer(useNotifications, NotificationsView);
