/*
 * Shows announcements as a list of links, with skeleton rows until they arrive. The section picks
 * the state and the dividers, and hands each announcement to `Notice`, which works out the link
 * and draws the row.
 */
import Box from '@mui/material/Box';
import List from '@mui/material/List';
import { equal } from '@wry/equality';
import { Icons, MenuListItem, SkeletonText } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import { SectionHeading } from '~/core/widgets/SectionHeading';
import type { OrganizationNotificationBoxFragment } from '~/features/notifications/shared/OrganizationNotificationBox.generated';
import { useNotificationLink } from '~/features/notifications/shared/useNotificationLink';
import { useTranslator } from '~/locales/useTranslator';

interface OfficialNoticesProps {
  loading: boolean;
  notices: readonly OrganizationNotificationBoxFragment[] | null | undefined;
}

/** The tenant's latest announcements. */
export const OfficialNotices = memo(function OfficialNotices({ loading, notices }: OfficialNoticesProps) {
  const { t } = useTranslator('globalHome');
  const { routerPages } = useRouter();
  // Without announcements the whole section goes, heading included. This also covers null, and
  // undefined after a failed load.
  if (!loading && !notices?.length) return null;
  // The skeleton rows are `li` elements because `List` renders a `ul`. Dividers go between rows
  // only: of three notices, those at index 0 and 1 get one and the last doesn't.
  return (
    <Box component="section">
      <SectionHeading title={t('officialNotificationLabel')} listHref={routerPages.OfficialInformation} trans={t('toList')} />
      <List disablePadding>
        {loading &&
          [1, 2, 3].map((index) => (
            <Box key={index} component="li" sx={{ display: 'grid', alignItems: 'center', height: 48, px: 5 }}>
              <SkeletonText variant="medium" />
            </Box>
          ))}
        {notices?.map((notice, index) => (
          <Notice key={notice.id} notice={notice} divider={index < notices.length - 1} />
        ))}
      </List>
    </Box>
  );
}, equal);

/**
 * A component of its own because `useNotificationLink` is a hook: called inside the `map`, the
 * number of hook calls would change with the number of notices, which React doesn't allow.
 */
function Notice({ notice, divider }: { notice: OrganizationNotificationBoxFragment; divider: boolean }) {
  // The link's props are spread first, so the ones written out below win if a name occurs in both.
  return (
    <MenuListItem
      {...useNotificationLink(notice)}
      divider={divider}
      title={notice.title}
      primaryTypographyProps={{ sx: styleMixins.lineCamp(2) }}
      secondaryAction={<Icons.Transition sx={{ display: 'block' }} />}
      px={5}
    />
  );
}
