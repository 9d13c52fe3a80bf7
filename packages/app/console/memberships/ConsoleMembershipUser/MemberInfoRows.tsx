/*
 * Lists what is known of a member as a description list of labels and values. The rows are first
 * built as data from the membership, then drawn in one of two ways: as values once it is there, or
 * as skeletons while it is missing. Both ways go through the same row component, so the layout
 * stays the same when the data arrives.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, SkeletonText, TextLink } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import type { MemberBoxFragment } from '../shared/MemberBox.generated';
import { mailtoAddress } from './mailtoAddress';

/** One row for each thing that is known of a member. While the membership is loading, all rows have placeholders. */
export function MemberInfoRows({ membership }: { membership: MemberBoxFragment | null | undefined }) {
  const { t } = useTranslator('consoleMembershipUser');
  // The empty object lets this work while nothing is loaded; all three are undefined then.
  const { subscription, formattedCreatedAt, user } = membership ?? {};
  // Only these two values are used as translation keys. Another value, or none, gives null, and
  // the row is left out.
  const gender = user?.gender === 'female' || user?.gender === 'male' ? t(user.gender) : null;
  const rows = [
    { label: t('planName'), content: subscription?.title },
    { label: t('joinDate'), content: formattedCreatedAt },
    { label: t('email'), content: user?.email && <MailLink email={user.email} /> },
    { label: t('gender'), content: gender },
    { label: t('birthday'), content: user?.formattedBirthday },
    { label: t('name'), content: user?.fullName },
    { label: t('address'), content: user?.address?.fullAddress, lines: 2 },
  ];
  return (
    <Box component="dl" sx={{ m: 0, borderTop: 1, borderColor: 'divider' }}>
      {rows.map(({ label, content, lines = 1 }) => {
        // A loaded member without this value gets no row at all, since the falsy content itself is
        // returned and React draws nothing for it.
        if (membership) return content && <MemberInfoRow key={label} label={label} content={content} />;
        const placeholder = (
          <SkeletonText
            variant="medium"
            width={lines > 1 ? '100%' : '60%'}
            numberOfLine={lines}
            lastWidth={lines > 1 ? '75%' : '60%'}
          />
        );
        return <MemberInfoRow key={label} label={label} content={placeholder} />;
      })}
    </Box>
  );
}

/**
 * Least width of the label column in pixels for each language, so that the values of all rows
 * start at the same place.
 */
const labelWidths = { en: 85, ja: 54 };

function MemberInfoRow({ label, content }: { label: string; content: ReactNode }) {
  const { i18n } = useTranslator();
  return (
    <Stack direction="row" spacing={4} sx={{ py: 4, borderBottom: 1, borderColor: 'divider' }}>
      <Typography variant="subtitle1" component="dt" sx={{ flexShrink: 0, minWidth: labelWidths[i18n.language] }}>
        {label}
      </Typography>
      <Typography variant="body2" component="dd" sx={{ flex: 1, minWidth: 0, m: 0, overflowWrap: 'anywhere' }}>
        {content}
      </Typography>
    </Stack>
  );
}

/**
 * The address is escaped for the link only; the text shows it as it is.
 */
const MailLink = ({ email }: { email: string }) => (
  <TextLink href={mailtoAddress(email)} sx={{ display: 'inline-flex', alignItems: 'center', gap: 1 }}>
    {email}
    <Icons.Mail color="primary" fontSize="small" />
  </TextLink>
);
