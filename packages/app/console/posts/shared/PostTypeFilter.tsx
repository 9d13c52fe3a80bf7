/*
 * Shows the post types as a row of tags and reports the filter that a tap leads to. The current
 * filter belongs to the caller, so a tap changes nothing until a new `filter` comes in.
 */
import Box from '@mui/material/Box';
import { ScrollTag } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { type PostFilter, postFilters } from './useConsolePosts';

interface PostTypeFilterProps {
  filter: PostFilter;
  onFilter: (filter: PostFilter) => void;
}

/** A second tap on a type shows all again. */
export function PostTypeFilter({ filter, onFilter }: PostTypeFilterProps) {
  const { t } = useTranslator('consolePosts');
  return (
    <Box sx={{ pb: 2 }}>
      <ScrollTag
        tags={postFilters.map((value) => ({ value, label: t(value) }))}
        value={filter}
        onClick={(type) => onFilter(type === filter ? 'all' : type)}
      />
    </Box>
  );
}
