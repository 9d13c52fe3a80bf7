/*
 * Shows one personal notification as a page, with its header above its body. The hook's state
 * drives it all: `loading` switches header and body to their placeholders together, and `failure`
 * goes to the frame. The back button's default target is the list of notifications.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationBody } from '../shared/NotificationBody';
import { NotificationHeader } from '../shared/NotificationHeader';
import { useNotificationDetail } from './useNotificationDetail';

export function NotificationDetailView({ state }: ViewProps<typeof useNotificationDetail>) {
  const { t } = useTranslator('notificationDetail');
  const { routerPages } = useRouter();
  const { loading, notification, failure } = state;
  return (
    <PageFrame
      page="NotificationDetail"
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.Notifications }}
    >
      <NotificationHeader official={false} loading={loading} title={notification?.title} date={notification?.formattedDate} />
      <NotificationBody loading={loading} body={notification?.body} />
    </PageFrame>
  );
}

/**
 * `ViewProps` takes the view's props from this same hook, so a changed state shows up as a type
 * error in the view.
 */
export const NotificationDetailContainer = createContainer(useNotificationDetail, NotificationDetailView);
