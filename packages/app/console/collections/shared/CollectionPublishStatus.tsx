import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';
import type { CollectionPublishTimesFragment } from './CollectionPublishTimes.generated';
import { ConsoleStatusChip } from '../../shell/ConsoleStatusChip';

interface CollectionPublishStatusProps extends Partial<CollectionPublishTimesFragment> {
  /** For a card, where both don't fit beside each other. */
  isNarrow?: boolean;
}

/** Whether fans see a collection, and since or from when. */
export function CollectionPublishStatus({ publishState, formattedStartedAt, isNarrow }: CollectionPublishStatusProps) {
  const { t } = useTranslator('consoleCollections');
  const isPublished = publishState === 'published';
  const publishedAt = formattedStartedAt ?? '';
  return (
    <Stack direction={isNarrow ? 'column' : 'row'} spacing={isNarrow ? 1 : 2} sx={{ alignItems: isNarrow ? 'start' : 'center' }}>
      <ConsoleStatusChip bgcolor={isPublished ? 'primary.main' : 'grey.300'}>
        {t(isPublished ? 'published' : 'unpublish')}
      </ConsoleStatusChip>
      {publishState !== 'hidden' && (
        <Typography variant={isNarrow ? 'caption' : 'body2'} sx={{ color: 'text.secondary' }}>
          {t(isPublished ? 'publishedAt' : 'willBePublishedAt', { publishedAt })}
        </Typography>
      )}
    </Stack>
  );
}
