/*
 * Fills the demo world with 54 discussion threads, their comments and replies, and what
 * `user-rich` has read of them. Threads are stored first. Comments are then dated backwards from
 * `start`, so that each thread's last one has a known age, and visits are placed relative to those
 * dates. `thread-unread` gets the most detail, in a function of its own, where the comments must
 * exist before they are edited or answered.
 */
import { day, hour, minute } from './clock.ts';
import { comments } from './comments.ts';
import { fanIds, rankedFanIds } from './fans.ts';
import { users } from './people.ts';
import { subjectOfThread, type Thread, threads, threadVisits } from './threads.ts';

const remarks = [
  'わかります！',
  '次のライブも楽しみですね。',
  '昨日の配信、最後の曲で泣きました。',
  '私もさっき聴き返していました。',
  'はじめまして。よろしくお願いします！',
  'カード、やっとそろいました。',
  'その写真、とても好きです。',
  'みなさんは何時ごろから並びますか？',
  'ありがとうございます。助かりました！',
  '歌詞の二番がいいんですよね……',
  '現地で会えたら声をかけてください。',
  'Hello from Taipei! Looking forward to it.',
];

const topics = [
  '今日のおすすめの一曲',
  'はじめて聴いた曲は？',
  'カード交換の部屋',
  'グッズの写真を見せてください',
  'セットリスト予想',
  '遠征の持ち物リスト',
  '好きな歌詞を一行だけ',
  '配信の感想',
  '次に歌ってほしい曲',
];

/**
 * As long as `topics` and `thumbnails`, nine entries each, so a topic keeps its category and its
 * picture whenever it comes round again.
 */
const categories = [null, 'faq', 'trade_call', null, 'event', 'request', null, null, 'request'] as const;
const channel = (name: string) => `/storage/channels/${name}.webp`;
const thumbnails = [
  channel('songs'),
  null,
  channel('trade'),
  channel('talk'),
  null,
  null,
  channel('talk'),
  channel('songs'),
  null,
];

const long = `遠征の計画を立てるスレッドです。${'宿、電車、食事、待ち合わせ。知っていることを持ち寄りましょう。\n'.repeat(58)}地図はこちら https://example.com/map`;

type Seed = Partial<Thread> & Pick<Thread, 'name'>;

/** Newest first, as the lists show them; the ids say what each one is for. */
const special: Record<string, Seed> = {
  'thread-official': {
    name: '【公式】夏のライブについて',
    description: 'ライブの質問はここへどうぞ。スタッフがお答えします。',
    category: 'event',
    authorId: 'artist-1',
    thumbnail: channel('official'),
    isOfficial: true,
  },
  'thread-member': {
    name: 'メンバーだけの夜ふかし',
    description: 'メンバーのみんな、今夜は何を聴いてる？',
    authorId: 'artist-1',
    thumbnail: channel('members'),
    isPremium: true,
  },
  'thread-unread': {
    name: 'ライブの感想を語りましょう',
    description: '昨日のライブの感想、なんでもどうぞ！',
    category: 'event',
    thumbnail: channel('talk'),
  },
  'thread-muted': { name: '通知が多いので静かに読む部屋', thumbnail: channel('songs') },
  'thread-quiet': { name: 'まだ誰も書いていない部屋', description: 'だれか来るかな。' },
  'thread-read': { name: 'おはようを言うスレッド', category: 'request', thumbnail: channel('talk') },
  'thread-mine': { name: 'こと座のカードを探しています', category: 'trade_call', authorId: 'user-rich' },
  'thread-nameless': { name: '名前はまだない', category: 'faq', authorId: 'fan-30' },
  'thread-long': { name: `R&B${'とてもとても長いなまえのスレッド'.repeat(8).slice(0, 117)}`, description: long },
};

/**
 * Wraps around, so callers can pass any index from 0 up, such as a multiple of the comment's
 * number.
 */
const fan = (index: number) => fanIds[index % fanIds.length];

/** Adds `size` comments, one after the other, the last one `before` milliseconds before the demo world's start. */
function addComments(threadId: string, start: number, size: number, before: number, apart = 7 * minute) {
  // Number `size` is the newest. With 4 comments, the last 20 minutes before `start`, they are 41,
  // 34, 27 and 20 minutes old. A size of 0 adds nothing.
  for (let number = 1; number <= size; number += 1) {
    comments.put({
      id: `${threadId}-${String(number).padStart(2, '0')}`,
      subject: subjectOfThread(threadId),
      authorId: fan(number * 7),
      content: remarks[(number + size) % remarks.length],
      createdAt: start - before - (size - number) * apart,
    });
  }
}

/** Adds replies to a comment, one a minute. */
export function addReplies(parentId: string, count: number, firstAt: number) {
  // The parent has to be stored already, because its replies take over its subject.
  const parent = comments.get(parentId);
  if (!parent) throw new Error(`There is no comment "${parentId}".`);
  // The first reply comes a minute after `firstAt`, not at that moment.
  for (let number = 1; number <= count; number += 1) {
    comments.put({
      id: `${parentId}-reply-${String(number).padStart(3, '0')}`,
      subject: parent.subject,
      parentId,
      authorId: fan(number * 5),
      content: remarks[number % remarks.length],
      createdAt: firstAt + number * minute,
    });
  }
}

/** 65 comments, of which `rich` has read all but the last 12; since then three have answered him. */
function fillUnread(start: number) {
  const id = 'thread-unread';
  addComments(id, start, 65, hour);
  // The number isn't padded here, although the ids are, so this finds only comments from 10 up.
  const edit = (number: number, changes: object) => comments.patch(`${id}-${number}`, changes);
  edit(40, { authorId: 'user-rich', content: 'アンコールの照明がきれいでした！' });
  edit(45, { content: '会場の写真です。', picture: '/storage/posts/penlights.webp' });
  edit(50, { content: 'みんなの一番好きな曲は？' });
  edit(10, { content: '<img src=x onerror=alert(1)>' });
  // One millisecond after comment 53, so that 53 counts as read and the 12 from 54 to 65 don't.
  // Changing the total of 65 changes how many are unread.
  const lastReadAt = (comments.get(`${id}-53`)?.createdAt ?? 0) + 1;
  addReplies(`${id}-50`, 120, start - 5 * hour);
  // Dated one to three minutes after the last visit, which makes these answers to his comment 40
  // new to him.
  addReplies(`${id}-40`, 3, lastReadAt);
  threadVisits.put({ id: `user-rich:${id}`, lastReadAt, isMuted: false });
}

export function fillThreads(start: number) {
  // The first nine have the bare topic as their name. From the tenth on a number is added: index 9
  // gives その2, and index 44 gives その5.
  const plain = Array.from({ length: 45 }, (_, index): [string, Seed] => [
    `thread-${String(index + 1).padStart(2, '0')}`,
    {
      name: `${topics[index % topics.length]}${index < topics.length ? '' : ` その${Math.floor(index / topics.length) + 1}`}`,
      category: categories[index % categories.length],
      thumbnail: thumbnails[index % thumbnails.length],
    },
  ]);
  // The index runs on from the special threads to the plain ones and sets the age, the default
  // author and the likes. `thread-01` has index 9, so it is 105 hours old.
  [...Object.entries(special), ...plain].forEach(([id, seed], index) => {
    threads.put({
      id,
      artistId: 'artist-1',
      authorId: fan(index),
      description: '気軽に書きこんでください。',
      category: null,
      thumbnail: null,
      isOfficial: false,
      isPremium: false,
      isArchived: false,
      likedBy: rankedFanIds.slice(0, (index * 13) % 48),
      createdAt: start - day - index * 9 * hour,
      ...seed,
    });
  });
  // Changes the user and not the thread: `fan-30` is the author of `thread-nameless`.
  users.patch('fan-30', { accountId: '' });

  fillUnread(start);
  addComments('thread-official', start, 4, 20 * minute);
  addComments('thread-member', start, 6, 3 * hour);
  addComments('thread-muted', start, 9, 30 * minute);
  addComments('thread-read', start, 5, day);
  addComments('thread-mine', start, 2, 5 * hour);
  addComments('thread-long', start, 1, 8 * hour);
  // Gives the plain threads none to three comments in turn. The last comment is always 96 hours
  // younger than its thread, so none comes before the thread was opened.
  plain.forEach(([id], index) => addComments(id, start, index % 4, (index + 1) * 9 * hour));
  // A visit at `start` is later than every comment in these two threads, so nothing in them is
  // unread.
  threadVisits.put({ id: 'user-rich:thread-muted', lastReadAt: start, isMuted: true });
  threadVisits.put({ id: 'user-rich:thread-read', lastReadAt: start, isMuted: false });
}
