/*
 * Reads the fan's portfolios page by page and offers their items as avatar tiles to the shared
 * editor, which gets avatarItemId as its field.
 */
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePagedList } from '~/core/widgets/usePagedList';
import { toTile } from '../shared/customProfile/selection';
import { useCustomProfileEditor } from '../shared/customProfile/useCustomProfileEditor';
import { CustomProfileEditAvatarDocument } from './CustomProfileEditAvatar.generated';

export function useCustomProfileEditAvatar() {
  const answer = usePagedList(CustomProfileEditAvatarDocument, ({ user }) => user?.organizationPortfolios);
  const { page, list } = answer;
  // Comes from the profile, not from the list, so it is known even if its item lies on a page not
  // loaded yet.
  const current = answer.data?.user?.customProfile?.avatarItem;
  return useCustomProfileEditor({
    field: 'avatarItemId',
    items: page?.edges.map(({ node: { item } }) => toTile(item, item?.avatarResources?.avatarResource?.smallUri)),
    current: toTile(current, current?.avatarResources?.avatarResource?.smallUri),
    list,
    failure: getLoadFailure(answer, page),
  });
}
