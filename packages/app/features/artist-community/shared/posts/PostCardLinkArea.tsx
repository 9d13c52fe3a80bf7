import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { type ReactNode, useId, useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { MemberInfoModal } from './MemberInfoModal';

interface PostCardLinkAreaProps {
  post: PostBoxFragment;
  /** Null: it leads nowhere. */
  tap: 'detail' | 'memberInfo' | null;
  isConsole: boolean;
  children: ReactNode;
}

/** All of a card below its player. A tap beside the controls in it leads to the post, or tells who may see it. */
export function PostCardLinkArea({ post, tap, isConsole, children }: PostCardLinkAreaProps) {
  const { routerPages, generatePath } = useRouter();
  const [infoOpen, setInfoOpen] = useState<boolean>();
  const contentId = useId();
  const detail = isConsole ? routerPages.ConsolePostDetail : routerPages.PostDetail;

  return (
    <Box sx={{ position: 'relative', flex: 1, minHeight: 0, ...(tap && { bgcolor: 'grey.50' }) }}>
      {tap === 'detail' && (
        <ButtonBase href={generatePath(detail, { postId: post.id })} aria-labelledby={contentId} sx={wholeArea} />
      )}
      {tap === 'memberInfo' && (
        <ButtonBase aria-haspopup="dialog" aria-labelledby={contentId} onClick={() => setInfoOpen(true)} sx={wholeArea} />
      )}
      <Box id={contentId} sx={{ ...column, ...(tap && besideTapArea) }}>
        {children}
      </Box>
      {infoOpen !== undefined && <MemberInfoModal post={post} open={infoOpen} onClose={() => setInfoOpen(false)} />}
    </Box>
  );
}

const wholeArea = { position: 'absolute', inset: 0 } as const;

const column = { position: 'relative', display: 'flex', flexDirection: 'column', height: '100%' } as const;

/** Taps beside the card's own controls go through to what lies behind them. */
const besideTapArea = {
  pointerEvents: 'none',
  'a, button:not(:disabled, [aria-hidden])': { pointerEvents: 'auto' },
} as const;
