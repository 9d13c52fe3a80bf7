/*
 * Renders one notification as a linked row with title, preview and date. It serves both kinds of
 * notification: `__typename` decides on the chip and on the date's field, and the link hook uses
 * it to pick the detail page.
 */
import Box from '@mui/material/Box';
import Chip from '@mui/material/Chip';
import { MenuListItem } from 'morvel-ui';
import { memo } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import { useNotificationLink } from './useNotificationLink';

interface Message {
  id: string;
  title?: string | null;
  body?: string | null;
  link?: string | null;
}

/** One of the tenant's announcements, or a notification for this fan alone. */
export type NotificationRow =
  | (Message & { __typename: 'OrganizationNotification'; formattedCreatedAt: string | null })
  | (Message & { __typename: 'Notification'; formattedDate: string | null });

/**
 * Title and preview share this style, so a long one cannot stretch the row.
 */
const clamped = styleMixins.lineCamp(2);

/** More than fits into two lines on the widest screen. Screen readers would read out all of a longer text. */
const longestPreview = 200;

/**
 * Memoised, so that a longer list need not render its old rows again. When entries are appended,
 * the row that was last gets a divider and renders once more.
 */
export const NotificationListItem = memo(function NotificationListItem({
  notification,
  divider,
}: {
  notification: NotificationRow;
  divider?: boolean;
}) {
  const { t } = useTranslator('notifications');
  const linkProps = useNotificationLink(notification);
  const { title, body } = notification;
  // Narrows the union too: TypeScript allows `formattedCreatedAt` or `formattedDate` below because
  // of this check.
  const isOfficial = notification.__typename === 'OrganizationNotification';

  // A body of 500 characters is cut to its first 200 before the style clamps it; a missing body
  // leaves the preview empty.
  return (
    <MenuListItem
      {...linkProps}
      divider={divider}
      title={
        <>
          {isOfficial && <Chip component="span" size="small" label={t('official')} sx={{ mb: 1 }} />}
          <Box component="span" sx={clamped}>
            {title}
          </Box>
        </>
      }
      subTitle={
        <>
          <Box component="span" sx={clamped}>
            {body?.slice(0, longestPreview)}
          </Box>
          <Box component="span" sx={{ color: 'text.hint' }}>
            {isOfficial ? notification.formattedCreatedAt : notification.formattedDate}
          </Box>
        </>
      }
    />
  );
});
