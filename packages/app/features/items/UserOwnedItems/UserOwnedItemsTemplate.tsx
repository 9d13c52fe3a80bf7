/*
 * Puts a filter menu and the grid of a user's items into a page frame, with the user's name as
 * part of the title.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { FilterMenu } from '~/core/widgets/FilterMenu';
import { useTranslator } from '~/locales/useTranslator';
import { UserOwnedItemsGrid } from './UserOwnedItemsGrid';
import { useUserOwnedItems } from './useUserOwnedItems';

export function UserOwnedItemsTemplate({ state, onFilter }: ViewProps<typeof useUserOwnedItems>) {
  const { t } = useTranslator('userOwnedItems');
  // The menu has a single label and a fixed `value` of 0, so its selection doesn't depend on
  // `onFilter` changing any state.
  return (
    <PageFrame page="UserOwnedItems" title={[state.userName]} margin header={{ title: t('title') }}>
      <FilterMenu labels={[t('filterProcedure')]} value={0} onChange={onFilter} />
      <UserOwnedItemsGrid {...state} />
    </PageFrame>
  );
}

export const UserOwnedItemsContainer = createContainer(useUserOwnedItems, UserOwnedItemsTemplate);
