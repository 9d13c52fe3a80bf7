import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { OwnedItemsFilterMenu } from './OwnedItemsFilterMenu';
import { UserOwnedItemsGrid } from './UserOwnedItemsGrid';
import type { useUserOwnedItems } from './useUserOwnedItems';

export function UserOwnedItemsTemplate({ state, onFilter, onFetchMore, onLoadAgain }: ViewProps<typeof useUserOwnedItems>) {
  const { t } = useTranslator('userOwnedItems');
  const { routerNames } = useRouter();
  const { userName, failed, ...list } = state;
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen margin header={{ back: true, title: t('title') }}>
        <PageMeta title={[routerNames.UserOwnedItems, userName]} />
        <OwnedItemsFilterMenu onFilter={onFilter} />
        <UserOwnedItemsGrid {...list} onFetchMore={onFetchMore} onLoadAgain={failed ? onLoadAgain : undefined} />
      </BaseLayout>
    </SafeAreaContainer>
  );
}
