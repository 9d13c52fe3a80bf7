/*
 * Pages through the user's portfolio and turns its wallpapers into tiles, beside the wallpaper now
 * in use and the action that saves another. An error counts as a failure only while there is no
 * data, so tiles already loaded stay when a later request fails.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { useSaveCustomProfile } from '../shared/customProfile/useSaveCustomProfile';
import { CustomProfileEditWallPaperDocument } from './CustomProfileEditWallPaper.generated';

interface Wallpaper {
  id: string;
  title?: string;
  wallpaperResources: { wallpaperResource: { mediumUri: string | null } | null } | null;
}

/**
 * Missing parts become empty strings, so whoever takes a tile needs no null checks, but an empty
 * id means that there is no item.
 */
const toTile = (item: Wallpaper | null | undefined) => ({
  id: item?.id ?? '',
  title: item?.title ?? '',
  thumbnail: { uri: item?.wallpaperResources?.wallpaperResource?.mediumUri ?? '' },
});

export function useCustomProfileEditWallPaper() {
  const { data, page, list, error } = usePagedList(
    CustomProfileEditWallPaperDocument,
    ({ user }) => user?.organizationPortfolios,
  );
  const { customProfileUpdating, onSaveCustomProfile } = useSaveCustomProfile('wallpaperItemId');

  return {
    state: {
      loading: list.loading,
      failure: error && !data ? ('failed' as const) : undefined,
      customProfileUpdating,
      items: page?.edges.map(({ node }) => toTile(node.item)) ?? [],
      list,
      default: toTile(data?.user?.customProfile?.wallpaperItem),
    },
    actions: { onSaveCustomProfile },
  };
}
