/*
 * Plays the server for the comment examples, entirely in memory. All rows exist from the start and
 * `shown` says how many are handed out. Loading, deleting and adding wait for `answer` before they
 * touch the state, so a failure leaves the list as it was; a like is applied at once.
 */
import { useState } from 'react';
import type { CommentRecord } from '~/features/comments/shared/types';
import { picture } from './pictures';
import { localize, longText } from './texts';

const pageSize = 10;
const wait = () => new Promise((done) => setTimeout(done, 500));

const fan = (id: string, displayName: string) => ({
  id,
  displayName,
  accountId: id,
  formattedAccountId: `@${id}`,
  avatar: { smallUri: picture(56, 56) },
});

/**
 * The number decides the details, so the same number gives the same comment: 10 is by `fan-3`, is
 * liked and has 2 likes. `changes` is spread last and wins over these.
 */
export const comment = (number: number, changes: Partial<CommentRecord> = {}): CommentRecord => ({
  id: `comment-${number}`,
  commenter: fan(`fan-${number % 7}`, localize(`ファン${number}`, `Fan ${number}`)),
  content: localize(`${number}番目のコメントです`, `This is comment ${number}`),
  formattedCreatedAt: localize(`${number}時間前`, `${number} hours ago`),
  isLike: number % 5 === 0,
  likeCount: number % 4,
  replyCount: 0,
  resources: [],
  replies: { edges: [] },
  ...changes,
});

const answers = [101, 102, 103].map((number) => ({ node: comment(number) }));

/**
 * The keys are comment numbers. A number without an entry gives undefined, for which `comment`
 * falls back to no changes.
 */
const special = (viewerId: string): Record<number, Partial<CommentRecord>> => ({
  3: { resources: [{ uri: picture(800, 600) }] },
  4: { content: longText.repeat(3).slice(0, 200) },
  5: { content: localize('詳しくは https://fans.example/news で', 'More at https://fans.example/news') },
  6: { commenter: fan(viewerId, localize('わたし', 'Me')) },
  7: { replies: { edges: answers }, replyCount: 3 },
  8: { commenter: null },
  9: { commenter: fan('markup', `<b>"Fan's" & Co</b>`) },
});

/** 45 made-up comments, half a second for each page, and on request a failure. */
export function useComments(viewerId: string) {
  const [all, setAll] = useState(() =>
    Array.from({ length: 45 }, (_, index) => comment(index + 1, special(viewerId)[index + 1])),
  );
  const [shown, setShown] = useState(pageSize);
  const [fails, setFails] = useState(false);

  async function answer() {
    // `fails` is the value from the render that the call came from; switching it during the wait
    // doesn't affect that call.
    await wait();
    if (fails) throw new Error('No answer');
  }
  // Copies the matching row instead of changing it in place, so React sees new state. An id that
  // no row has changes nothing.
  const change = (id: string, changes: Partial<CommentRecord>) =>
    setAll((rows) => rows.map((row) => (row.id === id ? { ...row, ...changes } : row)));

  return {
    fails,
    setFails,
    comments: { edges: all.slice(0, shown).map((node) => ({ node })) },
    commentCount: all.length,
    hasNextPage: shown < all.length,
    async onFetchMore() {
      await answer();
      // May go past the end, where `slice` simply stops: after four fetches `shown` is 50, all 45
      // are out and `hasNextPage` is false.
      setShown((count) => count + pageSize);
    },
    async onDeleteComment(id: string) {
      await answer();
      setAll((rows) => rows.filter((row) => row.id !== id));
    },
    async add(content: string, photo?: string) {
      await answer();
      const commenter = fan(viewerId, localize('わたし', 'Me'));
      const formattedCreatedAt = localize('たった今', 'just now');
      const resources = photo ? [{ uri: photo }] : [];
      setAll((rows) => [comment(rows.length + 1001, { commenter, content, formattedCreatedAt, resources }), ...rows]);
    },
    // Expects the values from before the click: not liked with 3 likes becomes liked with 4.
    like: ({ commentId, isLike, likeCount }: { commentId: string; isLike: boolean; likeCount: number }) =>
      change(commentId, { isLike: !isLike, likeCount: likeCount + (isLike ? -1 : 1) }),
  };
}
