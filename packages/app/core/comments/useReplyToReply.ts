import { useState } from 'react';
import { flushSync } from 'react-dom';
import type { ReplyTarget } from './types';

export interface ReplyToState {
  replyToAccountId?: string;
  replyToDisplayName?: string;
  replyToCommentId?: string;
}

/** Whom the next comment answers. */
export function useReplyToReply() {
  const [data, setData] = useState<ReplyToState>({});

  function onReplyToReply({ accountId, displayName, commentId }: ReplyTarget) {
    // Drawn at once, and twice: choosing the same person again starts anew, and the field can take the focus right away.
    flushSync(() => setData({}));
    flushSync(() => setData({ replyToAccountId: accountId, replyToDisplayName: displayName, replyToCommentId: commentId }));
  }

  return { data, onReplyToReply, onRemoveReplyToReply: () => setData({}) };
}
