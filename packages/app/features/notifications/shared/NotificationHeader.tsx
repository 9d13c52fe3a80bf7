/*
 * Heads a notification's detail page with its title and date, or with a list row's skeleton while
 * it loads. Announcements get a chip above the title.
 */
import Box from '@mui/material/Box';
import Chip from '@mui/material/Chip';
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationListItemSkeleton } from './NotificationListItemSkeleton';

interface NotificationHeaderProps {
  loading: boolean;
  /** From the tenant, for everybody. */
  official: boolean;
  title?: string | null;
  /**
   * Text that is already formatted for display; it is shown unchanged.
   */
  date?: string | null;
}

export function NotificationHeader({ loading, official, title, date }: NotificationHeaderProps) {
  const { t } = useTranslator('notifications');
  // The skeleton draws its own divider, so the line below the header is there in both states.
  if (loading) return <NotificationListItemSkeleton />;
  return (
    <>
      <Box sx={{ px: 6, py: 5 }}>
        {official && <Chip size="small" label={t('official')} sx={{ mb: 2 }} />}
        <Typography variant="h4" component="h2" sx={{ overflowWrap: 'anywhere' }}>
          {title}
        </Typography>
        <Typography variant="subtitle2" component="p" sx={{ mt: 1, color: 'text.secondary' }}>
          {date}
        </Typography>
      </Box>
      <Divider />
    </>
  );
}
