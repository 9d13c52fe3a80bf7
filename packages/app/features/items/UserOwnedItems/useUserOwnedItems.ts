import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import { UserOwnedItemsDocument } from './UserOwnedItems.generated';

export function useUserOwnedItems() {
  const { userId = '' } = useRouter().router.query;
  const { data, page, list } = usePagedList(UserOwnedItemsDocument, ({ user }) => user?.organizationPortfolios, {
    variables: { userId, pageInput: { limit: 24 } },
    furtherLimit: 15,
  });

  return {
    state: { userId, userName: data?.user?.displayName, portfolios: page, list },
    actions: {
      /** Does nothing: the server has only one sort order, the one that is shown. */
      onFilter: (_index: number) => undefined,
    },
  };
}
