/*
 * Shows a thread from top to bottom: picture, name, category, author, description and likes. The
 * links to the author and the like button go through the login guard. The only state is whether
 * the menu is open; the remaining props pass unchanged to `ThreadMenu`, which offers the actions
 * on the thread and its author.
 */
import Avatar from '@mui/material/Avatar';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton, Image, TextLink } from 'morvel-ui';
import { useState } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { Linkify } from '~/core/widgets/Linkify';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import type { Likable } from '~/features/comments/shared/useLike';
import { ThreadCategoryChip } from '../shared/ThreadCategoryChip';
import { ThreadMenu, type ThreadMenuProps } from './ThreadMenu';

/**
 * `open` and `onClose` are left out, as the component controls the menu itself. A prop added to
 * `ThreadMenuProps` is accepted here too and reaches the menu by the spread.
 */
interface ThreadInfoProps extends Omit<ThreadMenuProps, 'open' | 'onClose' | 'thread'> {
  thread: ThreadBoxFragment;
  onLikeOrUnlike: (thread: Likable) => unknown;
}

/** A thread's details, with its author and menu. */
export function ThreadInfo({ thread, onLikeOrUnlike, ...menu }: ThreadInfoProps) {
  const { routerPages, generatePath } = useRouter();
  const { handleLoginModal } = useLoginGuard();
  const [menuOpen, setMenuOpen] = useState(false);
  const { name, thumbnail, isOfficial, category, createdByUser: author } = thread;
  // Undefined without an author, and then neither the links nor the menu button are shown. Both
  // links share these props, but the avatar's is hidden from screen readers and left out of the
  // tab order, so the profile isn't offered twice.
  const toProfile = author && { href: generatePath(routerPages.UserProfile, { userId: author.id }), onClick: handleLoginModal() };

  // A missing like count shows as 0, and a missing `isLike` as not liked. The description keeps
  // its line breaks, and overlong words may break anywhere, so they don't widen the layout.
  return (
    <>
      {thumbnail?.mediumUri && <Image src={thumbnail.mediumUri} alt={name} style={picture} />}
      <Stack spacing={4} sx={{ alignItems: 'flex-start', px: 5, pt: 4, pb: 8, overflowWrap: 'anywhere' }}>
        <Typography variant="h4" component="h2">
          {name}
        </Typography>
        {(isOfficial || category) && <ThreadCategoryChip isOfficial={isOfficial} category={category} />}
        <Stack direction="row" spacing={3} sx={{ alignItems: 'center', alignSelf: 'stretch' }}>
          {author && toProfile && (
            <>
              <TextLink {...toProfile} aria-hidden tabIndex={-1}>
                <Avatar src={author.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
              </TextLink>
              <TextLink {...toProfile} variant="subtitle1" color="textPrimary" noWrap>
                {author.displayName}
              </TextLink>
            </>
          )}
          <Typography variant="caption" component="span" noWrap sx={{ flex: 1, flexShrink: 0, color: 'text.secondary' }}>
            {thread.formattedCreatedAt}
          </Typography>
          {author && <IconButton.More edge="end" aria-haspopup="dialog" onClick={() => setMenuOpen(true)} />}
        </Stack>
        <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
          <Linkify>{thread.description}</Linkify>
        </Typography>
        <Stack direction="row" sx={{ alignItems: 'center' }}>
          <IconButton.Like edge="start" liked={thread.isLike ?? false} onClick={handleLoginModal(() => onLikeOrUnlike(thread))} />
          <Typography variant="body2" component="span">
            {thread.likeCount ?? 0}
          </Typography>
        </Stack>
      </Stack>
      <ThreadMenu {...menu} open={menuOpen} onClose={() => setMenuOpen(false)} thread={thread} />
    </>
  );
}

/**
 * Can stand below the component because it is read only on rendering, after the module has run.
 * `as const` keeps `'cover'` a literal, which the style's type requires.
 */
const picture = { display: 'block', width: '100%', height: 280, objectFit: 'cover' } as const;
