import { useEffect, useRef } from 'react';
import type { CommentList } from './types';
import type { CommentFormValues } from './useCommentForm';

/**
 * Scrolls to the comment that the fan has just sent, for lists with the newest comment last. Give `section` to the list, `send`
 * to the composer.
 */
export function useScrollToOwnComment(comments: CommentList, onReply: (values: CommentFormValues) => Promise<unknown>) {
  const section = useRef<HTMLElement>(null);
  const isSending = useRef(false);
  const newest = comments?.edges?.[0]?.node;
  const newestId = newest && 'id' in newest ? newest.id : undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs with each new comment, which is the last one
  useEffect(() => {
    if (isSending.current) section.current?.scrollIntoView({ block: 'end' });
    isSending.current = false;
  }, [newestId]);

  async function send(values: CommentFormValues) {
    isSending.current = true;
    try {
      await onReply(values);
    } catch (error) {
      isSending.current = false;
      throw error;
    }
  }
  return { section, send };
}
