/**
 * Scrolls to the row of a comment that was just sent, which has the comment's id as its own. `data` is the mutation's answer: the
 * new comment alone.
 */
export function scrollToSentComment({ data }: { data: object }) {
  const [comment] = Object.values(data) as ({ id: string } | null)[];
  const scroll = () => document.getElementById(comment?.id ?? '')?.scrollIntoView({ block: 'nearest' });
  // The next frame renders the row and the emptied composer, which leaves more room.
  requestAnimationFrame(() => requestAnimationFrame(scroll));
}
