/*
 * Shows a chip that says whether a collection is published and, unless it is hidden, a line with
 * the time next to it. The line wraps below the chip if there is too little room.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleStatusChip } from '../../shell/ConsoleStatusChip';
import type { CollectionPublishTimesFragment } from './CollectionPublishTimes.generated';

interface CollectionPublishStatusProps extends Partial<CollectionPublishTimesFragment> {
  /** For a card: beside its image a phone has little room. */
  isNarrow?: boolean;
}

/** Whether fans see a collection, and since or from when. */
export function CollectionPublishStatus({ publishState, formattedStartedAt, isNarrow }: CollectionPublishStatusProps) {
  const { t } = useTranslator('consoleCollections');
  // There are three cases. 'published' gives the coloured chip and the time since when; 'hidden'
  // gives the plain chip alone; any other state gives the plain chip with the time from which the
  // collection will be published.
  const isPublished = publishState === 'published';
  const publishedAt = formattedStartedAt ?? '';
  return (
    <Stack direction="row" useFlexGap sx={{ flexWrap: 'wrap', alignItems: 'center', columnGap: 2, rowGap: 1 }}>
      <ConsoleStatusChip bgcolor={isPublished ? 'primary.main' : undefined}>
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
