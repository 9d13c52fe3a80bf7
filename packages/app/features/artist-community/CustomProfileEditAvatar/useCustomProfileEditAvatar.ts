/*
 * Pages through the user's portfolio and turns its avatars into tiles, beside the avatar now in
 * use and the action that saves another. Until the first page is there, items is an empty list, so
 * loading and failure tell that apart from a user who owns none.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { useSaveCustomProfile } from '../shared/customProfile/useSaveCustomProfile';
import { CustomProfileEditAvatarDocument } from './CustomProfileEditAvatar.generated';

interface Avatar {
  id: string;
  title?: string;
  avatarResources: { avatarResource: { smallUri: string | null } | null } | null;
}

/**
 * A null item still gives a tile, with empty strings throughout, so default is an object even
 * where no avatar is chosen.
 */
const toTile = (item: Avatar | null | undefined) => ({
  id: item?.id ?? '',
  title: item?.title ?? '',
  thumbnail: { uri: item?.avatarResources?.avatarResource?.smallUri ?? '' },
});

export function useCustomProfileEditAvatar() {
  const { data, page, list, error } = usePagedList(CustomProfileEditAvatarDocument, ({ user }) => user?.organizationPortfolios);
  const { customProfileUpdating, onSaveCustomProfile } = useSaveCustomProfile('avatarItemId');

  return {
    state: {
      loading: list.loading,
      failure: error && !data ? ('failed' as const) : undefined,
      customProfileUpdating,
      items: page?.edges.map(({ node }) => toTile(node.item)) ?? [],
      list,
      default: toTile(data?.user?.customProfile?.avatarItem),
    },
    actions: { onSaveCustomProfile },
  };
}
