/*
 * Loads the item named in the URL together with the paged list of owners who might trade it, and
 * prompts for a login on opening. One query feeds both steps of the dialog.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { usePromptLoginOnOpen } from '~/core/loginPrompt/usePromptLoginOnOpen';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { CollectionItemDetailDocument } from './CollectionItemDetail.generated';

export function useCollectionItemDetail() {
  const { itemId = '' } = useRouter().router.query;
  const { user } = useCurrentUser();
  usePromptLoginOnOpen();
  const answer = useQuery(CollectionItemDetailDocument, { variables: { itemId }, notifyOnNetworkStatusChange: true });
  const { list: tradableUsers } = usePages(answer, (data) => data.item?.tradableUsers);
  // `loading` below depends on this alone, so an item at hand stays visible while further owners
  // are fetched.
  const item = answer.data?.item;

  return {
    state: {
      loading: !item,
      failure: getLoadFailure(answer, item),
      isLoggedIn: !!user,
      item,
      tradableUsers,
    },
    actions: {},
  };
}
