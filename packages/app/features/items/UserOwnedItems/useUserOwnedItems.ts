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
      /** The server knows one order only, the one that is shown. */
      onFilter: (_index: number) => undefined,
    },
  };
}
