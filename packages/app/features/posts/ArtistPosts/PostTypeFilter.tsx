/*
 * Offers the kinds of posts as a row of tags and reports the chosen one. It holds no state: the
 * parent owns `filter` and must pass the new value back.
 */
import Box from '@mui/material/Box';
import { ScrollTag } from 'morvel-ui';
import type { PostType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

/** "general": all of them. */
export type PostFilter = 'general' | PostType;

/**
 * The order of the tags on screen. Each value is also the key of its translation.
 */
const filters: PostFilter[] = ['general', 'video', 'sound', 'image', 'text'];

interface PostTypeFilterProps {
  filter: PostFilter;
  onFilter: (filter: PostFilter) => void;
}

export function PostTypeFilter({ filter, onFilter }: PostTypeFilterProps) {
  const { t } = useTranslator('artistPosts');
  return (
    <Box sx={{ pb: 2 }}>
      <ScrollTag tags={filters.map((value) => ({ value, label: t(value) }))} value={filter} onClick={onFilter} />
    </Box>
  );
}
