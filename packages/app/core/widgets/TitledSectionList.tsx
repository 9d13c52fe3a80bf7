/*
 * Lays out a heading above either a horizontally scrolling strip or, when loading has ended
 * without items, a message. `loading` decides whether the strip holds placeholders or items.
 * Together with the item count it also decides whether the title has a placeholder and when the
 * strip's scroll position may be restored.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import { horizontalScroll } from 'morvel-ui';
import type { ComponentType, ReactNode } from 'react';
import { useHorizontalScrollRestore } from '../pageState/useHorizontalScrollRestore';
import { EmptySectionMessage } from './EmptySectionMessage';
import { SectionHeading, type SectionHeadingProps } from './SectionHeading';

interface TitledSectionListProps<Item> extends SectionHeadingProps {
  /**
   * While true, placeholders fill the strip even if there are items already; the heading is then
   * shown as usual, with its link.
   */
  loading?: boolean;
  /** How many placeholders are shown while the items load. */
  loadingItemLength?: number;
  /** Shown in place of the title while the first items load. */
  TitleLoadingComponent?: ComponentType;
  /**
   * Null and undefined count as an empty list.
   */
  items?: readonly Item[] | null;
  /**
   * Passed straight to `map`, so the element it returns needs its own `key`.
   */
  renderItem: (item: Item, index: number) => ReactNode;
  LoadingComponent?: ComponentType;
  sx?: SxProps<Theme>;
  spacing?: number;
  EmptyComponent?: ComponentType;
}

/** Room for the focus ring around an item, which the scrolling element would cut off. */
const roomForRing = { py: 1, my: -1, scrollPadding: 4 } as const;

/** A section with a title and a list that scrolls horizontally. */
export function TitledSectionList<Item>(props: TitledSectionListProps<Item>) {
  const { loading = false, loadingItemLength = 5, TitleLoadingComponent, listHref, renderItem } = props;
  const { title, titleTypographyProps, trans, transTypographyProps } = props;
  const { LoadingComponent = Box, sx, spacing = 5, EmptyComponent = EmptySectionMessage } = props;
  const items = props.items ?? [];
  const isEmpty = items.length === 0;
  // The flag turns true only when real items are in the strip, so placeholders don't count. With
  // the title "News" and the link "/news" the key is "News /news".
  const strip = useHorizontalScrollRestore(`${title} ${listHref}`, !loading && !isEmpty);

  return (
    <Box component="section" sx={sx}>
      {TitleLoadingComponent && loading && isEmpty ? (
        <Box sx={{ px: 5, mb: 4 }}>
          <TitleLoadingComponent />
        </Box>
      ) : (
        <SectionHeading
          title={title}
          titleTypographyProps={titleTypographyProps}
          trans={trans}
          transTypographyProps={transTypographyProps}
          listHref={isEmpty ? undefined : listHref}
        />
      )}
      {(loading || !isEmpty) && (
        <Box ref={strip} sx={{ ...horizontalScroll, ...roomForRing }}>
          <Stack direction="row" spacing={spacing} sx={{ width: 'max-content', px: 5 }}>
            {loading
              ? Array.from({ length: loadingItemLength }, (_, index) => <LoadingComponent key={index} />)
              : items.map(renderItem)}
          </Stack>
        </Box>
      )}
      {!loading && isEmpty && <EmptyComponent />}
    </Box>
  );
}
