/*
 * Lays out the selectable tiles in a paged grid of four columns, led by the tile that clears the
 * choice. It keeps no state: each tap goes up through `onSelected`, and the new `selected` comes
 * back down to decide the marks. `markOf` compares each item with both the selection and the
 * current item.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { CustomProfileItemTile } from './CustomProfileItemTile';
import { type CustomProfileItem, markOf, type Selection } from './selection';
import { WallpaperClearTile } from './WallpaperClearTile';

interface CustomProfileItemGridProps {
  items: CustomProfileItem[];
  list: PagedList;
  selected: Selection;
  /** Id of the item that the profile has now. */
  defaultValue: string;
  /**
   * Called with null by the clear tile, and with the item itself by the others.
   */
  onSelected: (item: Selection) => void;
  minHeight: number;
  tileHeight: number;
}

/** The fan's items to choose from, after a tile that clears the choice. */
export function CustomProfileItemGrid(props: CustomProfileItemGridProps) {
  const { items, list, selected, defaultValue, onSelected, minHeight, tileHeight } = props;
  // An empty list that has a next page still renders the grid, so that loading can go on. Only
  // when there is neither an item nor another page does the message take the place of the grid,
  // clear tile included.
  if (!items.length && !list.hasNextPage) return <NoItems />;
  // The clear tile stays enabled until the selection is null. It can therefore be tapped even
  // where the profile has no item, because the untouched selection is then an item with an empty
  // id, not null. `list` is spread first so that the props after it win.
  return (
    <InfiniteList
      {...list}
      component={Box}
      componentProps={{ sx: { ...grid, minHeight } }}
      nodes={[
        <WallpaperClearTile
          key="none"
          selected={selected !== null}
          onClick={() => onSelected(null)}
          sx={{ height: tileHeight }}
        />,
        ...items.map((item) => (
          <CustomProfileItemTile
            key={item.id}
            item={item}
            mark={markOf(item, selected, defaultValue)}
            isSelected={item.id === selected?.id}
            height={tileHeight}
            onClick={() => onSelected(item)}
          />
        )),
      ]}
    />
  );
}

function NoItems() {
  const { t } = useTranslator('customProfileEditWallPaper');
  return (
    <Stack spacing={3} sx={{ alignItems: 'center', px: 5, py: 8, textAlign: 'center' }}>
      <Typography variant="h5" component="p">
        {t('emptyTitle')}
      </Typography>
      <Typography sx={balancedText}>{t('emptyDesc')}</Typography>
    </Stack>
  );
}

/**
 * `minmax(0, 1fr)` keeps the four columns equal even if a tile's content is wider. `alignContent:
 * 'start'` packs the rows at the top when `minHeight` is more than they need.
 */
const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(4, minmax(0, 1fr))',
  alignContent: 'start',
  gap: 4,
  px: 5,
  py: 6,
} as const;
