/*
 * Renders the row that names a post's artist and shows its relative date, a members-only icon for
 * premium posts and the menu passed in. Avatar and name share the same link props, but the avatar
 * is hidden from keyboard and screen readers, so that the profile link isn't met twice.
 */
import Avatar from '@mui/material/Avatar';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, TextLink } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { postHeights } from './postLayout';

interface PostHeaderProps {
  post: PostBoxFragment;
  /**
   * PostCard passes false in lists, in the console and on the viewer's own post; React then
   * renders nothing.
   */
  menu: ReactNode;
}

/** The author and date of a post, with its menu. */
export function PostHeader({ post, menu }: PostHeaderProps) {
  const { routerPages, generatePath } = useRouter();
  const { handleLoginModal } = useLoginGuard();
  const { artist, formattedRelativePublishedAt, isPremium } = post;
  // Without an artist there is no id to build a path from, so `href` stays undefined.
  const toProfile = {
    href: artist ? generatePath(routerPages.UserProfile, { userId: artist.id }) : undefined,
    onClick: handleLoginModal(),
  };
  // `clampOf` subtracts this same height, so the row must not grow: long names are cut by
  // `noWrap`.
  return (
    <Stack direction="row" spacing={3} sx={{ flexShrink: 0, alignItems: 'center', height: postHeights.headerHeight, px: 5 }}>
      <TextLink {...toProfile} aria-hidden tabIndex={-1}>
        <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
      </TextLink>
      <Stack sx={{ flex: 1, minWidth: 0, alignItems: 'flex-start' }}>
        <TextLink {...toProfile} variant="subtitle1" color="textPrimary" noWrap sx={{ maxWidth: '100%' }}>
          {artist?.displayName}
        </TextLink>
        <Typography variant="caption" component="span" noWrap sx={{ color: 'text.secondary' }}>
          {formattedRelativePublishedAt}
        </Typography>
      </Stack>
      {isPremium && <Icons.MembersOnly />}
      {menu}
    </Stack>
  );
}
