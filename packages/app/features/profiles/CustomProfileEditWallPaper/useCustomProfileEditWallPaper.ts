/*
 * Offers the items of the fan's portfolios as wallpaper tiles to the shared editor, with
 * wallpaperItemId as its field and medium pictures on the tiles.
 */
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePagedList } from '~/core/widgets/usePagedList';
import { toTile } from '../shared/customProfile/selection';
import { useCustomProfileEditor } from '../shared/customProfile/useCustomProfileEditor';
import { CustomProfileEditWallPaperDocument } from './CustomProfileEditWallPaper.generated';

/**
 * Until a page has arrived, items is undefined rather than an empty list, so loading differs from
 * having nothing.
 */
export function useCustomProfileEditWallPaper() {
  const answer = usePagedList(CustomProfileEditWallPaperDocument, ({ user }) => user?.organizationPortfolios);
  const { page, list } = answer;
  const current = answer.data?.user?.customProfile?.wallpaperItem;
  return useCustomProfileEditor({
    field: 'wallpaperItemId',
    items: page?.edges.map(({ node: { item } }) => toTile(item, item?.wallpaperResources?.wallpaperResource?.mediumUri)),
    current: toTile(current, current?.wallpaperResources?.wallpaperResource?.mediumUri),
    list,
    failure: getLoadFailure(answer, page),
  });
}
