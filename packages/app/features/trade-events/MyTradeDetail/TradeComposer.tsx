import Box from '@mui/material/Box';
import ClickAwayListener from '@mui/material/ClickAwayListener';
import { type RefObject, useEffect, useRef } from 'react';
import { ReplyInputBar } from '~/core/comments/ReplyInputBar';
import type { CommentFormValues } from '~/core/comments/useCommentForm';

interface TradeComposerProps {
  open: boolean;
  userId: string;
  /** What opens and closes the composer by itself. */
  toggle: RefObject<HTMLElement | null>;
  onReply: (values: CommentFormValues) => Promise<unknown>;
  onClose: () => void;
}

/** The composer of messages. A tap beside it closes it; what was typed is there when it opens again. */
export function TradeComposer({ open, userId, toggle, onReply, onClose }: TradeComposerProps) {
  const composer = useRef<{ focus: () => void }>(null);
  useEffect(() => {
    if (open) composer.current?.focus();
  }, [open]);

  function closeOutside({ target }: Event) {
    // Closing a message about a failure isn't giving up.
    const belongsHere = target instanceof Element && (toggle.current?.contains(target) || target.closest('[role=alert]'));
    if (open && !belongsHere) onClose();
  }

  return (
    <ClickAwayListener onClickAway={closeOutside}>
      <Box hidden={!open}>
        <ReplyInputBar
          ref={composer}
          userId={userId}
          onReply={async (values) => {
            await onReply(values);
            onClose();
          }}
        />
      </Box>
    </ClickAwayListener>
  );
}
