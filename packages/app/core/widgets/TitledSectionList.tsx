import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography, { type TypographyProps } from '@mui/material/Typography';
import type { ComponentType, ReactNode } from 'react';
import { joinSx, TextLink, type TextLinkProps } from 'morvel-ui';
import { styleMixins } from '../frame/styleMixins';
import { EmptySectionMessage } from './EmptySectionMessage';

interface TitledSectionListProps<Item> {
  loading?: boolean;
  /** How many placeholders stand in for the items on their way. */
  loadingItemLength?: number;
  title?: ReactNode;
  titleTypographyProps?: TypographyProps;
  /** In place of the title while there is nothing yet. */
  TitleLoadingComponent?: ComponentType;
  /** Of the full list. */
  listHref?: string;
  items?: readonly Item[] | null;
  renderItem: (item: Item, index: number) => ReactNode;
  LoadingComponent?: ComponentType;
  sx?: SxProps<Theme>;
  spacing?: number;
  /** Text of the link to the full list. */
  trans?: ReactNode;
  transTypographyProps?: TextLinkProps;
  EmptyComponent?: ComponentType;
}

/** A titled strip of items that scrolls sideways. */
export function TitledSectionList<Item>(props: TitledSectionListProps<Item>) {
  const {
    loading = false,
    loadingItemLength = 5,
    title,
    titleTypographyProps,
    TitleLoadingComponent,
    listHref,
    renderItem,
  } = props;
  const { LoadingComponent = Box, sx, spacing = 5, trans, transTypographyProps, EmptyComponent = EmptySectionMessage } = props;
  const items = props.items ?? [];
  const isEmpty = items.length === 0;

  return (
    <Box component="section" sx={sx}>
      <Stack direction="row" sx={{ alignItems: 'baseline', justifyContent: 'space-between', gap: 4, px: 5, mb: 4 }}>
        {TitleLoadingComponent && loading && isEmpty ? (
          <TitleLoadingComponent />
        ) : (
          <Typography variant="h3" component="h2" {...titleTypographyProps}>
            {title}
          </Typography>
        )}
        {listHref && !isEmpty && (
          <TextLink
            href={listHref}
            variant="h5"
            color="primary"
            underline="none"
            {...transTypographyProps}
            sx={joinSx({ flexShrink: 0 }, transTypographyProps?.sx)}
          >
            {trans}
          </TextLink>
        )}
      </Stack>
      {(loading || !isEmpty) && (
        <Box sx={{ overflowX: 'auto', ...styleMixins.hideScrollbar() }}>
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
