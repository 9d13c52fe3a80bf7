/*
 * Loads one item for the detail screen and supplies the actions on it. The item can appear before
 * the query finishes, built from fields that are already in the cache, and it stays on display
 * after deletion until the screen is left. Toggles, deletion and the avatar setting each go to
 * their own mutation.
 */
import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useGoBackAfterDelete } from '~/core/router/useGoBackAfterDelete';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { UpdateCustomProfileDocument } from '~/data/documents/UpdateCustomProfile.generated';
import { useItemOperations } from '../shared/useItemOperations';
import { ConsoleItemDetailDocument, type ConsoleItemDetailQuery } from './ConsoleItemDetail.generated';

type WholeItem = NonNullable<ConsoleItemDetailQuery['item']>;

/** An item that may still be incomplete: the list has loaded most of its fields, and the rest follows. */
export type ConsoleItem = Partial<WholeItem> & Pick<WholeItem, 'id' | 'type' | 'title'>;

/** The screen shows a skeleton until these fields are loaded. A collection's grid has loaded little more than the title. */
const requiredFields = ['type', 'title', 'price', 'issuedNumber', 'salesStatus', 'isPublished'] as const;

export function useConsoleItemDetail() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const { itemId: id = '' } = router.query;
  const { onRemove, ...toggles } = useItemOperations();
  const [updateCustomProfile] = useMutation(UpdateCustomProfileDocument);
  const { last, goBackAfter } = useGoBackAfterDelete<ConsoleItem>();

  // Partial data lets the fields cached by the list show at once. Network status changes must
  // cause a render, or a running fetchMore would go unseen below. Once last is set, the query is
  // skipped, so it doesn't ask for a deleted item.
  const answer = useQuery(ConsoleItemDetailDocument, {
    variables: { id },
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    skip: !!last,
  });
  const known = (answer.data as { item?: ConsoleItem | null } | undefined)?.item;
  // The check is for undefined, not null: an item with issuedNumber null is complete, while one
  // whose price hasn't arrived counts as missing.
  const item = last ?? (known && requiredFields.every((field) => known[field] !== undefined) ? known : undefined);
  const { list } = usePages(answer, () => known?.serials, { variables: { id } });

  // The screen also counts as loading once last is set, which disables the buttons while the item
  // still shows. Fetching more serials affects only the list's loading flag.
  return {
    state: {
      artistId: user?.uid ?? '',
      item,
      loading: !item || !!last,
      failure: getLoadFailure(answer, item),
      serialList: { ...list, loading: list.loading || answer.networkStatus === NetworkStatus.fetchMore },
    },
    actions: {
      ...toggles,
      // The shown item is handed over along with the running deletion, and the item list is the
      // page to return to.
      onRemove: () => goBackAfter(onRemove(id), item, routerPages.ConsoleItems),
      onSettingAvatar: () => updateCustomProfile({ variables: { updateCustomProfileInputs: { avatarItemId: id } } }),
    },
  };
}
