/*
 * Shows one official notification as a full-screen page with a header and a body. Both parts are
 * rendered from the start and get the loading flag, with title, date and text undefined until the
 * notification is there. The layout gets the failure that the hook worked out, so the view doesn't
 * look at errors itself.
 */
import { BaseLayout } from '~/core/frame/BaseLayout';
import { MainContainer } from '~/core/frame/MainContainer';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationBody } from '../notifications/NotificationBody';
import { NotificationHeader } from '../notifications/NotificationHeader';
import type { useOfficialInformationDetail } from './useOfficialInformationDetail';

export function OfficialInformationDetailView({ state }: ViewProps<typeof useOfficialInformationDetail>) {
  const { t } = useTranslator('officialInformationDetail');
  // The page meta takes its title from the route's name, not from the notification, so it is the
  // same before and after loading.
  const { routerNames, routerPages } = useRouter();
  const { loading, notification, failure } = state;
  return (
    <SafeAreaContainer>
      <MainContainer>
        <BaseLayout
          isFullScreen
          failure={failure}
          header={{ title: t('title'), back: true, defaultBackPage: routerPages.OfficialInformation }}
        >
          <PageMeta title={routerNames.OfficialInformationDetail} />
          <NotificationHeader official loading={loading} title={notification?.title} date={notification?.formattedCreatedAt} />
          <NotificationBody loading={loading} body={notification?.body} />
        </BaseLayout>
      </MainContainer>
    </SafeAreaContainer>
  );
}
