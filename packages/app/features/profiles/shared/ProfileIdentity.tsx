/*
 * Shows the avatar, name, account id and introduction in one centred column, or skeletons of the
 * same arrangement while loading. Both branches share the `column` styles and the avatar size, so
 * that the avatar keeps its place when the data arrives.
 */
import Avatar from '@mui/material/Avatar';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { SkeletonText } from 'morvel-ui';

interface ProfileIdentityProps {
  loading: boolean;
  /**
   * An empty string is handled like null: `|| undefined` leaves out `src`, and the avatar shows
   * its fallback.
   */
  avatarUrl?: string | null;
  displayName?: string | null;
  /** With its "@". */
  accountId?: string | null;
  introduction?: string | null;
}

/** A fan's avatar, names and introduction, centred on a profile. */
export function ProfileIdentity({ loading, avatarUrl, displayName, accountId, introduction }: ProfileIdentityProps) {
  if (loading) {
    return (
      <Stack sx={column}>
        <Skeleton variant="circular" width={64} height={64} sx={{ mb: 2 }} />
        <SkeletonText variant="medium" width="40%" />
        <SkeletonText variant="small" width="25%" />
        <SkeletonText variant="small" numberOfLine={2} lastWidth="50%" />
      </Stack>
    );
  }
  // The avatar's `alt` is empty because the name follows as text. `pre-wrap` keeps the line breaks
  // within the introduction, which HTML would otherwise collapse into spaces.
  return (
    <Stack sx={column}>
      <Avatar src={avatarUrl || undefined} alt="" sx={{ width: 64, height: 64, mb: 2 }} />
      <Typography variant="h4" component="h1">
        {displayName}
      </Typography>
      <Typography variant="overline" component="p" sx={{ color: 'text.hint' }}>
        {accountId}
      </Typography>
      <Typography variant="caption" component="p" sx={{ mt: 2, whiteSpace: 'pre-wrap', wordBreak: 'normal' }}>
        {introduction}
      </Typography>
    </Stack>
  );
}

/**
 * `anywhere` lets a long unbroken name or word wrap instead of running out of the column.
 */
const column = { alignItems: 'center', px: 5, textAlign: 'center', overflowWrap: 'anywhere' } as const;
