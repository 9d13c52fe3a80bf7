/**
 * Scrolls to the row of a comment that was just sent, which has the comment's id as its own. `data` is the mutation's answer: the
 * new comment alone.
 */
export function scrollToSentComment({ data }: { data: object }) {
  const [comment] = Object.values(data) as ({ id: string } | null)[];
  // In the next frame its row has been rendered.
  if (comment) requestAnimationFrame(() => document.getElementById(comment.id)?.scrollIntoView({ block: 'nearest' }));
}
