import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { OwnedItemsFilterMenu } from './OwnedItemsFilterMenu';
import { UserOwnedItemsGrid } from './UserOwnedItemsGrid';
import { useUserOwnedItems } from './useUserOwnedItems';

export function UserOwnedItemsTemplate({ state, onFilter }: ViewProps<typeof useUserOwnedItems>) {
  const { t } = useTranslator('userOwnedItems');
  return (
    <PageFrame page="UserOwnedItems" title={[state.userName]} margin header={{ title: t('title') }}>
      <OwnedItemsFilterMenu onFilter={onFilter} />
      <UserOwnedItemsGrid {...state} />
    </PageFrame>
  );
}

export const UserOwnedItemsContainer = createContainer(useUserOwnedItems, UserOwnedItemsTemplate);
