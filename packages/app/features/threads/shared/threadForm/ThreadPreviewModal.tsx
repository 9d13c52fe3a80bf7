/*
 * Shows the values of the form as a finished thread in a full-screen dialog, under the artist's
 * theme. Everything comes from the props, so a thread can be looked at before it has been saved.
 * The author's name and picture come from the user, since the form doesn't hold them.
 */
import Avatar from '@mui/material/Avatar';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Image } from 'morvel-ui';
import { FullScreenDialog } from '~/core/frame/FullScreenDialog';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { ThreadCategoryChip } from '../ThreadCategoryChip';
import type { ThreadAuthorFragment } from './ThreadWriter.generated';
import type { ThreadFormValues } from './threadFormValues';

interface ThreadPreviewModalProps {
  open: boolean;
  onClose: () => void;
  artistId: string;
  /**
   * Straight from the form, so the picture and the category may be empty strings.
   */
  thread: ThreadFormValues;
  user: ThreadAuthorFragment | null | undefined;
}

/** The thread as others will see it. */
export function ThreadPreviewModal({ open, onClose, artistId, thread, user }: ThreadPreviewModalProps) {
  const { t } = useTranslator('threadCreate');
  const { thumbnail, name, description, category } = thread;
  // An empty fileUrl or category leaves its element out. Name and description use pre-wrap because
  // both are typed in multiline fields and HTML would otherwise fold their line breaks;
  // overflowWrap breaks long words that would run out of the dialog.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <FullScreenDialog open={open} onClose={onClose} title={t('titlePreview')} isStep>
        {thumbnail.fileUrl && <Image src={thumbnail.fileUrl} alt={name} style={picture} />}
        <Stack spacing={4} sx={{ alignItems: 'flex-start', px: 5, py: 5, overflowWrap: 'anywhere' }}>
          <Typography variant="h4" component="h2" sx={{ whiteSpace: 'pre-wrap' }}>
            {name}
          </Typography>
          {category && <ThreadCategoryChip category={category} />}
          <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
            <Avatar src={user?.avatar?.uri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
            <Typography variant="subtitle1" component="span">
              {user?.displayName}
            </Typography>
          </Stack>
          <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
            {description}
          </Typography>
        </Stack>
      </FullScreenDialog>
    </ArtistThemeProvider>
  );
}

/**
 * The same measures as in the picker, so the crop looks alike in both: cover fills the frame and
 * cuts off what is left over.
 */
const picture = { display: 'block', width: '100%', height: 281, objectFit: 'cover' } as const;
