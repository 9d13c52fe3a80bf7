import Box from '@mui/material/Box';
import { ScrollTag } from 'morvel-ui';
import { PostType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface PostTypeFilterProps {
  /** Undefined: all of them. */
  filter: PostType | undefined;
  onFilter: (filter: PostType | undefined) => void;
}

const types = [PostType.Video, PostType.Sound, PostType.Image];

/** A second tap on a type shows all again. */
export function PostTypeFilter({ filter, onFilter }: PostTypeFilterProps) {
  const { t } = useTranslator('consolePosts');
  const tags = [{ value: undefined, label: t('all') }, ...types.map((value) => ({ value, label: t(value) }))];
  return (
    <Box sx={{ pb: 2 }}>
      <ScrollTag tags={tags} value={filter} onClick={(type) => onFilter(type === filter ? undefined : type)} />
    </Box>
  );
}
