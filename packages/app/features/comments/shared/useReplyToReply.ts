import { useState } from 'react';
import { flushSync } from 'react-dom';
import type { ReplyTarget } from './types';

export interface ReplyToState {
  replyToAccountId?: string;
  replyToDisplayName?: string;
  replyToCommentId?: string;
}

/** Which comment the next one replies to. */
export function useReplyToReply() {
  const [data, setData] = useState<ReplyToState>({});

  function onReplyToReply({ accountId, displayName, commentId }: ReplyTarget) {
    // Two renders, both at once: the first removes the old composer, so that choosing the same person again starts afresh, and
    // after the second the new field can take the focus.
    flushSync(() => setData({}));
    flushSync(() => setData({ replyToAccountId: accountId, replyToDisplayName: displayName, replyToCommentId: commentId }));
  }

  return { data, onReplyToReply, onRemoveReplyToReply: () => setData({}) };
}
