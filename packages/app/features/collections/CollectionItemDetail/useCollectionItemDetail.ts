import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useAskGuest } from '~/core/loginPrompt/useAskGuest';
import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { CollectionItemDetailDocument } from './CollectionItemDetail.generated';

export function useCollectionItemDetail() {
  const { itemId = '' } = useRouter().router.query;
  const { user } = useCurrentUser();
  useAskGuest();
  const answer = useQuery(CollectionItemDetailDocument, { variables: { itemId }, notifyOnNetworkStatusChange: true });
  const { list: tradableUsers } = usePages(answer, (data) => data.item?.tradableUsers);
  const item = answer.data?.item;

  return {
    state: {
      loading: !item,
      failure: whyMissing(answer, item),
      isLoggedIn: !!user,
      item,
      tradableUsers,
    },
    actions: {},
  };
}
