/*
 * Puts 65 comments on `i-owners`, then a picture on one of them, replies under another and a
 * single comment on a second item; the loop runs first because the later calls use its ids.
 */
import { day, hour } from './clock.ts';
import { type Comment, comments, subjectOf } from './comments.ts';
import { addReplies } from './demoThreads.ts';
import { fanIds } from './fans.ts';

const remarks = [
  'やっとお迎えできました！',
  '色合いがとてもきれいです。',
  '裏面のメッセージに泣きました……。',
  'このカード、ずっと探しています。',
  'Love this one! 大切にします。',
];

/** Comments on the item `i-owners`, newest last; `plain-05` has one comment, by `rich`. */
export function fillItemComments(start: number) {
  const addItemComment = (itemId: string, comment: Pick<Comment, 'id' | 'authorId' | 'content' | 'createdAt'>) =>
    comments.put({ subject: subjectOf('Item', itemId), ...comment });

  // Comment 1 is dated 130 hours before `start` and comment 65 two hours before, so higher numbers
  // are newer.
  for (let number = 1; number <= 65; number += 1) {
    addItemComment('i-owners', {
      id: `item-comment-${number}`,
      authorId: fanIds[(number * 11) % fanIds.length],
      content: remarks[number % remarks.length],
      createdAt: start - (66 - number) * 2 * hour,
    });
  }
  comments.patch('item-comment-64', { picture: '/storage/posts/letter.webp' });
  // Comment 63 is dated six hours before `start`, so the time passed here is an hour after it.
  addReplies('item-comment-63', 120, start - 5 * hour);
  addItemComment('plain-05', {
    id: 'item-comment-rich',
    authorId: 'user-rich',
    content: 'はじめて引いたカードです。',
    createdAt: start - day,
  });
}
