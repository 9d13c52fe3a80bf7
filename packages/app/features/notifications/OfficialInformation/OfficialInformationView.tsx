/*
 * Lists the announcements that are meant for everybody, with the same list component as the
 * personal notifications. Unlike those, the page stands without the home navigation and leaves the
 * header's back setting at its default.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationList } from '../shared/NotificationList';
import { useOfficialInformation } from './useOfficialInformation';

export function OfficialInformationView({ state }: ViewProps<typeof useOfficialInformation>) {
  const { t } = useTranslator('officialInformation');
  return (
    <PageFrame page="OfficialInformation" header={{ title: t('title') }}>
      <NotificationList {...state} emptyMessage={t('notExist')} />
    </PageFrame>
  );
}

export const OfficialInformationContainer = createContainer(useOfficialInformation, OfficialInformationView);
