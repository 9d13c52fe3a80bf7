/*
 * Fills the demo world with 65 notifications for `user-rich`. Four written ones come first, and
 * short templates are repeated to make up the rest. Both lists are joined before the dates are
 * set, so a notification's place in the joined list decides its age.
 */
import { hour, minute } from './clock.ts';
import { type Notification, notifications } from './notifications.ts';

type Seed = Pick<Notification, 'id' | 'title' | 'body' | 'link'>;

/** Newest first. */
const special: Seed[] = [
  {
    id: 'notice-post',
    title: 'ポスト',
    body: 'Lirelさんが新しいポストを投稿しました。',
    link: '/posts/post-images',
  },
  {
    id: 'notice-trade',
    title: 'トレード',
    body: 'れんさんからトレードの申請が届きました。',
    link: '/myTrade/trade-received',
  },
  {
    id: 'notice-plain',
    title: 'ファンクラブ会報の発送について、大切なお知らせがあります。お届け先をもう一度ご確認ください',
    body: [
      '会報の最新号を発送しました。お手元に届くまで、三日から一週間ほどかかります。',
      'お届けの状況は https://help.example.com/deliveries?from=notice でご確認いただけます。',
      '',
      'どうぞお楽しみに！',
    ].join('\n'),
    link: null,
  },
  {
    id: 'notice-mission',
    title: 'ミッション',
    body: '新しいミッション「Lirelのいちばん好きな色は？」が始まりました。',
    link: '/missions/mission-quiz',
  },
];

const further: Omit<Seed, 'id'>[] = [
  { title: 'ポスト', body: 'Lirelさんが新しいポストを投稿しました。', link: '/posts/post-image' },
  { title: 'コメント', body: 'あおいさんがあなたのコメントに返信しました。', link: '/items/i-owners/comments/item-comment-63' },
  { title: 'キャンペーン', body: 'キャンペーン「光のリレー」が始まりました。', link: '/campaigns/campaign-both' },
  { title: 'ログインボーナス', body: '今日のボーナスを受け取りましょう。', link: null },
];

const count = 65;

export function fillNotifications(start: number) {
  // `count` includes the special ones, so 61 are made here, with ids from `notice-01` to
  // `notice-61`. The templates repeat after every fourth.
  const others = Array.from({ length: count - special.length }, (_, index): Seed => {
    const seed = further[index % further.length];
    return { ...seed, id: `notice-${String(index + 1).padStart(2, '0')}` };
  });
  // Index 0 is 20 minutes old and each next one is 7 hours older: `notice-01`, at index 4, is 28
  // hours and 20 minutes old.
  [...special, ...others].forEach((seed, index) =>
    notifications.put({ ...seed, userId: 'user-rich', date: start - 20 * minute - index * 7 * hour }),
  );
}
