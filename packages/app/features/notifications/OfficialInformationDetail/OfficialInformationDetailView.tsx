/*
 * Shows one announcement in full, built from the same header and body as a personal notification.
 * It differs in the `official` mark, in the date's field, which is `formattedCreatedAt` here, and
 * in the default way back, which leads to the list of announcements. Until the hook has an
 * announcement, header and body show placeholders.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationBody } from '../shared/NotificationBody';
import { NotificationHeader } from '../shared/NotificationHeader';
import { useOfficialInformationDetail } from './useOfficialInformationDetail';

export function OfficialInformationDetailView({ state }: ViewProps<typeof useOfficialInformationDetail>) {
  const { t } = useTranslator('officialInformationDetail');
  const { routerPages } = useRouter();
  const { loading, notification, failure } = state;
  return (
    <PageFrame
      page="OfficialInformationDetail"
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.OfficialInformation }}
    >
      <NotificationHeader official loading={loading} title={notification?.title} date={notification?.formattedCreatedAt} />
      <NotificationBody loading={loading} body={notification?.body} />
    </PageFrame>
  );
}

/**
 * The hook takes its id from the route, so this container needs no id from outside.
 */
export const OfficialInformationDetailContainer = createContainer(useOfficialInformationDetail, OfficialInformationDetailView);
