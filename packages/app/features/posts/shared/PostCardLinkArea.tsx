import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { type ReactNode, useId, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { MemberInfoModal } from './MemberInfoModal';
import { PostDetailDocument } from './PostDetail.generated';

interface PostCardLinkAreaProps {
  post: PostBoxFragment;
  /** Null: it leads nowhere. */
  tap: 'detail' | 'memberInfo' | null;
  isConsole: boolean;
  children: ReactNode;
}

/**
 * All of a card below its player. A tap beside the buttons and links in it opens the post, or a dialog that says who may see it.
 */
export function PostCardLinkArea({ post, tap, isConsole, children }: PostCardLinkAreaProps) {
  const { routerPages, generatePath } = useRouter();
  const contentId = useId();
  const detail = generatePath(isConsole ? routerPages.ConsolePostDetail : routerPages.PostDetail, { postId: post.id });

  return (
    <Box sx={{ position: 'relative', flex: 1, minHeight: 0, ...(tap && { bgcolor: 'grey.50' }) }}>
      {tap === 'detail' && <ButtonBase href={detail} aria-labelledby={contentId} sx={styleMixins.fillCard()} />}
      {tap === 'memberInfo' && <LockedArea post={post} contentId={contentId} />}
      <Box id={contentId} sx={{ ...column, ...(tap && clickThrough) }}>
        {children}
      </Box>
    </Box>
  );
}

/**
 * The fan may have joined the plan since the list was loaded, on another device or with an answer that got lost. So a tap also
 * refetches the post. If the fan may see it by now, this area is unmounted, and the dialog with it.
 */
function LockedArea({ post, contentId }: { post: PostBoxFragment; contentId: string }) {
  const client = useGraphqlClient();
  const { user } = useCurrentUser();
  const [infoOpen, setInfoOpen] = useState<boolean>();

  function onTap() {
    setInfoOpen(true);
    const options = { query: PostDetailDocument, variables: { postId: post.id }, fetchPolicy: 'network-only' } as const;
    // Guests have joined nothing.
    if (user) client.query(options).catch(() => undefined);
  }

  return (
    <>
      <ButtonBase aria-haspopup="dialog" aria-labelledby={contentId} onClick={onTap} sx={styleMixins.fillCard()} />
      {infoOpen !== undefined && <MemberInfoModal post={post} open={infoOpen} onClose={() => setInfoOpen(false)} />}
    </>
  );
}

const column = { position: 'relative', display: 'flex', flexDirection: 'column', height: '100%' } as const;

/** Taps beside the card's own controls go through to what lies behind them. */
const clickThrough = {
  pointerEvents: 'none',
  'a, button:not(:disabled, [aria-hidden])': { pointerEvents: 'auto' },
} as const;
