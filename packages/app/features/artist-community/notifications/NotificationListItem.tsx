/*
 * Draws one row of a notification list for two kinds of notice, told apart by `__typename`. The
 * kind decides the detail page, the date field and whether the "official" chip is shown. The row's
 * target is worked out first, and from it whether a tap stays with the row's own link or is handed
 * to `openExternalLink`.
 */
import Box from '@mui/material/Box';
import Chip from '@mui/material/Chip';
import { memo, type MouseEvent } from 'react';
import { MenuListItem } from 'morvel-ui';
import { openExternalLink } from '~/core/device/useExternalLink';
import { toOwnPath } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface Message {
  id: string;
  title?: string | null;
  body?: string | null;
  link?: string | null;
}

/** One of the tenant's announcements, or a notice for this very fan. */
export type NotificationRow =
  | (Message & { __typename: 'OrganizationNotification'; formattedCreatedAt: string | null })
  | (Message & { __typename: 'Notification'; formattedDate: string | null });

const clamped = {
  display: '-webkit-box',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 2,
  overflow: 'hidden',
  overflowWrap: 'anywhere',
} as const;

/** More than two lines hold on the widest screen; whoever listens to the list is spared the rest. */
const longestPreview = 200;

/**
 * `memo` compares props by reference, so a new `notification` object draws the row again even if
 * its contents are equal.
 */
export const NotificationListItem = memo(function NotificationListItem({
  notification,
  divider,
}: {
  notification: NotificationRow;
  divider?: boolean;
}) {
  const { t } = useTranslator('notifications');
  const { routerPages, generatePath } = useRouter();
  const { id: notificationId, title, body, link } = notification;
  const isOfficial = notification.__typename === 'OrganizationNotification';
  const detail = isOfficial ? routerPages.OfficialInformationDetail : routerPages.NotificationDetail;

  // `||` and not `??`: an empty `link` counts as none too, and the row then leads to the notice's
  // own page.
  const href = link || generatePath(detail, { notificationId });
  // "//host" is an address elsewhere, too.
  const leadsOut = !href.startsWith('/') || toOwnPath(href) === null;

  // Without `preventDefault` the browser would follow the row's `href` as well, besides the call
  // to `openExternalLink`.
  function openOutside(event: MouseEvent) {
    event.preventDefault();
    openExternalLink(href);
  }

  return (
    <MenuListItem
      href={href}
      onClick={leadsOut ? openOutside : undefined}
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
