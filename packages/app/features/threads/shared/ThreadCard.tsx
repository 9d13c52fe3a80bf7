/*
 * Draws one thread as a card: picture, name, newest comment, unread count, category and time. The
 * content itself has no handlers. A transparent button lies over all of it and either links to the
 * thread or opens the members-only notice, depending on the thread's access and the viewer's
 * membership. The style objects at the end are read while rendering, after the module has loaded,
 * so they can stand below the components.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { memo, useId, useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { MembersOnlyNotice } from './MembersOnlyNotice';
import { ThreadCategoryChip } from './ThreadCategoryChip';

interface ThreadCardProps {
  thread: ThreadBoxFragment;
  /** The viewer is a member of the thread's artist. */
  hasPatron?: boolean;
  width?: number | string;
  /**
   * Pass the same function on each render: `memo` compares props by identity, and a new function
   * would render the card again.
   */
  onClick?: (thread: ThreadBoxFragment) => void;
}

/** A thread in a list. Memoized for long lists: rendered again only when it changes. */
export const ThreadCard = memo(function ThreadCard({ thread, hasPatron = false, width = '100%', onClick }: ThreadCardProps) {
  // Connects the content with the button over it, and differs from card to card on the same page.
  const id = useId();
  const { name, isOfficial, category, isAllowNotification, latestComment } = thread;
  // A thread without an unread record counts as 0, which shows no badge.
  const unread = thread.userUnread?.unreadMentionCount ?? 0;

  // `position: 'relative'` makes the card the frame for the button, which would otherwise stretch
  // over an outer element. `minWidth: 0` lets the text columns shrink below their content, so long
  // names are cut off instead of pushing the badge out. The minimum height of the caption keeps
  // its line when there is no comment, so cards stay equally high.
  return (
    <Box component="article" sx={{ position: 'relative', width }}>
      <Stack id={id} direction="row" spacing={3}>
        <ThreadThumbnail thread={thread} />
        <Stack sx={{ flex: 1, minWidth: 0, justifyContent: 'space-between' }}>
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
            <Box sx={{ flex: 1, minWidth: 0 }}>
              <Typography variant="h5" component="h3" noWrap>
                {name}
              </Typography>
              <Typography
                variant="caption"
                component="p"
                noWrap
                sx={{ minHeight: ({ typography }) => typography.caption.lineHeight, color: 'text.secondary' }}
              >
                {latestComment?.content}
              </Typography>
            </Box>
            {unread > 0 && <Box sx={badge}>{unread}</Box>}
          </Stack>
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center', color: 'text.hint' }}>
            {(isOfficial || category) && <ThreadCategoryChip isOfficial={isOfficial} category={category} />}
            <Box sx={{ flex: 1 }} />
            {isAllowNotification === false && <Icons.AudioOff color="inherit" sx={{ fontSize: 14 }} />}
            <Typography variant="caption" component="span" noWrap color="inherit">
              {latestComment?.formattedCreatedAt ?? thread.formattedCreatedAt}
            </Typography>
          </Stack>
        </Stack>
      </Stack>
      <ThreadCardLink thread={thread} hasPatron={hasPatron} labelledBy={id} onClick={onClick} />
    </Box>
  );
});

/**
 * Layers fill a fixed box: the picture, then a dark veil with the members-only icon for premium
 * threads. The thread icon stands in when there is neither. A premium thread without a picture has
 * the veil over the grey background.
 */
function ThreadThumbnail({ thread: { thumbnail, isPremium } }: { thread: ThreadBoxFragment }) {
  // The fixed size reserves the space before the lazy picture arrives, so the text beside it
  // doesn't move. The empty `alt` hides the picture from screen readers, which get the name from
  // the card's text.
  return (
    <Box
      sx={{
        position: 'relative',
        flexShrink: 0,
        width: 85,
        height: 64,
        borderRadius: 1,
        overflow: 'hidden',
        bgcolor: 'grey.100',
      }}
    >
      {thumbnail && <Box component="img" src={thumbnail.mediumUri ?? undefined} alt="" loading="lazy" sx={picture} />}
      {!thumbnail && !isPremium && (
        <Box sx={{ ...cover, color: 'text.hint' }}>
          <Icons.Thread color="inherit" />
        </Box>
      )}
      {isPremium && (
        <Box sx={{ ...cover, bgcolor: 'rgba(0, 0, 0, 0.5)', color: 'white' }}>
          <Icons.MembersOnly color="inherit" />
        </Box>
      )}
    </Box>
  );
}

interface ThreadCardLinkProps extends Pick<ThreadCardProps, 'thread' | 'onClick'> {
  hasPatron: boolean;
  /**
   * The id of the element whose text names the button, which has no text of its own.
   */
  labelledBy: string;
}

/** Makes the whole card clickable. Opens the thread, or the notice that it is for members only. */
function ThreadCardLink({ thread, hasPatron, labelledBy, onClick }: ThreadCardLinkProps) {
  const { routerPages, generatePath } = useRouter();
  // Undefined until the first tap: most cards never render their notice.
  const [noticeOpen, setNoticeOpen] = useState<boolean>();
  // Shared by both buttons, so link and notice cover the same area and are read out alike. `inset:
  // 0` stretches the layer to the edges of the card.
  const layer = { 'aria-labelledby': labelledBy, sx: { position: 'absolute', inset: 0, borderRadius: 1 } } as const;

  // Either condition is enough: a thread with `isAccessible` false still gets a link when
  // `hasPatron` is true. The hooks stand above this return, so their order holds when access
  // changes.
  if (thread.isAccessible || hasPatron)
    return (
      <ButtonBase
        {...layer}
        href={generatePath(routerPages.ArtistThreadDetail, { threadId: thread.id })}
        onClick={() => onClick?.(thread)}
      />
    );

  // Reports the click as the link does, so the parent hears of taps on closed threads too.
  function explain() {
    setNoticeOpen(true);
    onClick?.(thread);
  }
  // Closing sets false and not undefined, so the notice stays mounted and gets `open={false}`
  // instead of vanishing at once.
  return (
    <>
      <ButtonBase {...layer} aria-haspopup="dialog" onClick={explain} />
      {noticeOpen !== undefined && (
        <MembersOnlyNotice open={noticeOpen} onClose={() => setNoticeOpen(false)} artist={thread.artist} />
      )}
    </>
  );
}

/**
 * `cover` fills the box and crops what sticks out, so pictures of other proportions aren't
 * distorted.
 */
const picture = { display: 'block', width: '100%', height: '100%', objectFit: 'cover' } as const;

/**
 * Fills the nearest positioned parent and centres its icon. `ThreadThumbnail` spreads it and adds
 * the colours.
 */
const cover = { position: 'absolute', inset: 0, display: 'grid', placeItems: 'center' } as const;

/**
 * At least 20 wide and 20 high with a radius of 10px, so a short count sits in a circle and a
 * longer one widens it to a pill. The padding counts towards the width, which leaves 20 - 2 × 4 =
 * 12 pixels for the digits before it grows. Padding and radius are strings because MUI multiplies
 * plain numbers by theme values.
 */
const badge = {
  display: 'grid',
  placeItems: 'center',
  flexShrink: 0,
  minWidth: 20,
  height: 20,
  px: '4px',
  boxSizing: 'border-box',
  borderRadius: '10px',
  bgcolor: 'like.tap',
  color: 'white',
  typography: 'caption',
  fontWeight: 'bold',
  lineHeight: 1,
} as const;
