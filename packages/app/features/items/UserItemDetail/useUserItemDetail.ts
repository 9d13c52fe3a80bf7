/*
 * Loads an item as held by the user in the route, with different queries for a logged-in viewer
 * and a guest, and merges the answers into one state.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { usePromptLoginOnOpen } from '~/core/loginPrompt/usePromptLoginOnOpen';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { HasItemUserItemDetailDocument } from '~/data/documents/HasItemUserItemDetail.generated';
import { UserItemDetailDocument, UserItemDetailForGuestDocument } from './UserItemDetail.generated';

export function useUserItemDetail() {
  const { itemId = '', userId = '' } = useRouter().router.query;
  const { user: viewer } = useCurrentUser();
  usePromptLoginOnOpen();

  // The `skip` conditions are opposites: a viewer runs this query and the next, a guest only
  // `forGuest`. `ownHolding` asks about the viewer's own uid, not that of the user in the route.
  const forMember = useQuery(UserItemDetailDocument, { variables: { itemId, userId, uid: userId }, skip: !viewer });
  const ownHolding = useQuery(HasItemUserItemDetailDocument, { variables: { itemId, userId: viewer?.uid }, skip: !viewer });
  const forGuest = useQuery(UserItemDetailForGuestDocument, { variables: { id: itemId, userId }, skip: !!viewer });

  const answer = viewer ? forMember : forGuest;
  // Stays empty for guests, so `disabledTrade` is false and `possessionNumber` undefined for them.
  // `hasItem` is false without a viewer too, whatever the item.
  const portfolio = viewer && forMember.data?.portfolio;
  const item = viewer ? portfolio?.item : forGuest.data?.item;

  return {
    state: {
      loading: !item,
      isLoggedIn: !!viewer,
      hasItem: !!viewer && !!ownHolding.data?.portfolio,
      disabledTrade: !!(portfolio?.isUserProtected || portfolio?.isSystemProtected),
      /** The owner's; guests don't know it. */
      possessionNumber: portfolio?.number,
      item,
      failure: getLoadFailure(answer, item),
      userId,
      itemId,
      user: answer.data?.user,
    },
    actions: {},
  };
}
