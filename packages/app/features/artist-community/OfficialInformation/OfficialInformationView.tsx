import List from '@mui/material/List';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { MainContainer } from '~/core/frame/MainContainer';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationListItem } from '../notifications/NotificationListItem';
import { NotificationListItemSkeleton } from '../notifications/NotificationListItemSkeleton';
import type { useOfficialInformation } from './useOfficialInformation';

export function OfficialInformationView({ state, onFetchMore, onLoadAgain }: ViewProps<typeof useOfficialInformation>) {
  const { t } = useTranslator('officialInformation');
  const { routerNames } = useRouter();
  const { edges } = state.notifications ?? {};
  return (
    <SafeAreaContainer>
      <MainContainer>
        <BaseLayout isFullScreen header={{ title: t('title'), back: true }}>
          <PageMeta title={routerNames.OfficialInformation} />
          <InfiniteList
            nodes={edges?.map(({ node }, index) => (
              <NotificationListItem key={node.id} notification={node} divider={index < edges.length - 1} />
            ))}
            loading={state.loading || state.refetching}
            hasNextPage={state.hasNextPage}
            onFetchMore={onFetchMore}
            onLoadAgain={state.failed ? onLoadAgain : undefined}
            component={List}
            componentProps={{ disablePadding: true }}
            itemComponent="li"
            emptyMessage={t('notExist')}
            loadingComponent={Array.from({ length: 5 }, (_, index) => <NotificationListItemSkeleton key={index} />)}
          />
        </BaseLayout>
      </MainContainer>
    </SafeAreaContainer>
  );
}
