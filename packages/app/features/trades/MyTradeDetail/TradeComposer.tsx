import Box from '@mui/material/Box';
import ClickAwayListener from '@mui/material/ClickAwayListener';
import { type RefObject, useEffect, useRef } from 'react';
import { ReplyInputBar } from '~/features/comments/shared/ReplyInputBar';
import type { CommentFormValues } from '~/features/comments/shared/useCommentForm';

interface TradeComposerProps {
  open: boolean;
  userId: string;
  /** The button that opens and closes the composer. A tap on it doesn't count as one outside the composer. */
  toggle: RefObject<HTMLElement | null>;
  onReply: (values: CommentFormValues) => Promise<unknown>;
  onClose: () => void;
}

/** The composer of messages. A tap outside closes it; what was typed is there when it opens again. */
export function TradeComposer({ open, userId, toggle, onReply, onClose }: TradeComposerProps) {
  const composer = useRef<{ focus: () => void }>(null);
  useEffect(() => {
    if (open) composer.current?.focus();
  }, [open]);

  function closeOutside({ target }: Event) {
    // A tap that closes an error message leaves the composer open.
    const isIgnored = target instanceof Element && (toggle.current?.contains(target) || target.closest('[role=alert]'));
    if (open && !isIgnored) onClose();
  }

  return (
    <ClickAwayListener onClickAway={closeOutside}>
      <Box hidden={!open} sx={{ bgcolor: 'grey.50' }}>
        <ReplyInputBar
          ref={composer}
          userId={userId}
          isReady
          onReply={async (values) => {
            await onReply(values);
            onClose();
          }}
        />
      </Box>
    </ClickAwayListener>
  );
}
