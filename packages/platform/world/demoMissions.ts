/*
 * Stores missions, their comments, and step missions with progress. `fillMissions` lays the
 * special and the older missions over the defaults of a quiz, marks one as accomplished and then
 * calls `fillComments` and `fillSteps`. Dates are counted from `start`, and for missions and steps
 * the place in the list sets the age: entries further down are older. Comments and progress are
 * tied to their missions by id, so those ids have to match.
 */
import { day, hour } from './clock.ts';
import { comments, subjectOf } from './comments.ts';
import { fanIds } from './fans.ts';
import { type Mission, type MissionStep, markAccomplished, missionSteps, missions, stepProgress } from './missions.ts';

/**
 * Whatever is left out comes from the defaults in `fillMissions`: a quiz with the answer `blue`,
 * one ticket as reward and twenty days left. Null is a value of its own, so `answer: null` stores
 * no answer instead of the default one.
 */
type Special = Partial<Mission> & Pick<Mission, 'id' | 'title' | 'description'>;

const picture = (name: string) => `/storage/missions/${name}.webp`;

const shiba = { approximateAddress: 'Minato / Shiba', latitude: 35.6586, longitude: 139.7454, radius: 200 };

/** In the order of the list, the first on top. */
const special: (start: number) => Special[] = (start) => [
  {
    id: 'mission-quiz',
    title: 'Lirelのいちばん好きな色は？',
    description: '先週のライブのMCで話した色を、英語で答えてください。ヒントは夜明け前の空！',
    endAt: start + 30 * day,
    reward: { tickets: 3 },
  },
  {
    id: 'mission-forever',
    title: 'デビュー曲のタイトルは？',
    description: 'いつでも挑戦できるクイズです。英語の小文字で答えてください。',
    answer: 'first light',
    endAt: null,
    reward: { itemId: 'i-want' },
  },
  {
    id: 'mission-confirm',
    title: '新曲を聴いてくれてありがとう！',
    description: '最後まで聴いたら、ボタンを押して報酬を受け取ってください。',
    answer: null,
  },
  {
    id: 'mission-checkin',
    title: '東京の会場でチェックイン',
    description: '会場の近くで位置情報をオンにすると、報酬を受け取れます。',
    picture: picture('visit'),
    answer: null,
    area: shiba,
    reward: { tickets: 2 },
  },
  {
    id: 'mission-checkin-quiz',
    title: '会場限定クイズ',
    description: '入口のポスターに書かれた合言葉を、英語の小文字で答えてください。',
    picture: picture('visit'),
    answer: 'star',
    area: shiba,
  },
  {
    id: 'mission-both',
    title: 'アイテムもチケットももらえるクイズ',
    description: '三周年ライブは何月でしたか？数字で答えてください。',
    answer: '8',
    reward: { itemId: 'i-want', tickets: 2 },
  },
  {
    id: 'mission-plain',
    title: 'ファンクラブの合言葉は？',
    description: '会報の表紙を見てみてください。答えは英語の小文字です。',
    answer: 'together',
    reward: { tickets: 1, hasTicketPicture: false },
  },
  {
    id: 'mission-collect',
    title: '一等星とドリンク券をそろえよう',
    description: '条件のアイテムをすべて持っていれば達成です。アイテムは減りません。',
    type: 'item_collect',
    picture: picture('collect'),
    required: [
      { itemId: 'i-owners', count: 2 },
      { itemId: 'i-ticket-five', count: 3 },
    ],
    reward: { tickets: 2 },
  },
  {
    id: 'mission-collect-2',
    title: '一等星を三枚集めよう',
    description: 'トレードやガチャで、同じ星を三枚そろえてください。',
    type: 'item_collect',
    picture: picture('collect'),
    required: [{ itemId: 'i-owners', count: 3 }],
    reward: { itemId: 'i-want' },
  },
  { id: 'mission-soon-ended', title: 'まもなく終了のクイズ', description: 'あと一時間です。お早めに！', endAt: start + hour },
  { id: 'mission-clear', title: 'はじめてのクイズ', description: '最初の配信の曜日を、英語で答えてください。' },
  {
    id: 'mission-ended',
    title: '春のツアークイズ',
    description: '春のツアーの最終公演はどこでしたか？',
    endAt: start - 3 * day,
  },
  {
    id: 'mission-retweet',
    title: 'ライブのお知らせを広めよう',
    description: '告知のツイートをリツイートしてください。',
    type: 'twitter_retweet',
    answer: null,
  },
  {
    id: 'mission-follow',
    title: '公式アカウントをフォローしよう',
    description: 'Twitterの公式アカウントをフォローしてください。',
    type: 'twitter_follow',
    answer: null,
  },
  {
    id: 'mission-nopicture',
    title: 'アンコールの衣装は何色？',
    description: '写真のないクイズです。英語の小文字で答えてください。',
    answer: 'red',
    picture: null,
  },
];

const questions = ['ライブの開演は何時？', 'ギターの名前は？', '飼い猫の名前は？', '楽屋のお菓子は？', '最初の会場は？'];

/**
 * Ids count up while the numbers in the titles count down, since the list starts with the newest:
 * `mission-01` is number 45 in its title and `mission-45` is number 1.
 */
const older = (): Special[] =>
  Array.from({ length: 45 }, (_, index) => ({
    id: `mission-${String(index + 1).padStart(2, '0')}`,
    title: `${questions[index % questions.length]}（第${45 - index}回）`,
    description: '配信のアーカイブにヒントがあります。英語の小文字で答えてください。',
    picture: picture(index % 2 ? 'comment' : 'login'),
    reward: { tickets: 1 },
  }));

const commentTexts = [
  '楽しいミッションをありがとう！',
  'ヒントが難しかったけど、わかりました！',
  '次のミッションも待ってます。',
  '会場でみんなに会えるのが楽しみです。',
  'Greetings from abroad! I love this song.',
];

const unbroken = 'ながい'.repeat(34).slice(0, 100);

function fillComments(start: number) {
  // The text follows from the number at the end of the id: `mission-comment-7` gets index 7 % 5 =
  // 2. An id ending in a word would get an empty text. `more` is spread last and can replace the
  // author or the text.
  const addMissionComment = (mission: string, id: string, authorId: string, createdAt: number, more: object = {}) =>
    comments.put({
      id,
      subject: subjectOf('Mission', mission),
      authorId,
      // Texts repeat, but never in a row.
      content: commentTexts[Number(id.split('-').at(-1)) % commentTexts.length] ?? '',
      createdAt,
      ...more,
    });

  // Keyed by comment number. For a number without an entry the lookup gives undefined, and the
  // parameter's default `{}` steps in.
  const overrides: Record<number, object> = {
    64: { picture: picture('listen') },
    62: { authorId: 'user-rich', content: 'ライブ、最高でした！', likedBy: ['user-other', 'fan-03'] },
    6: { content: `<img src=x onerror=alert(1)> https://example.com/live ${unbroken}` },
  };
  // Comment 1 is dated 65 hours before `start` and comment 65 one hour before.
  for (let number = 1; number <= 65; number += 1) {
    const author = fanIds[number % fanIds.length];
    addMissionComment('mission-quiz', `mission-comment-${number}`, author, start - (66 - number) * hour, overrides[number]);
  }
  // Replies to comment 65, which is dated an hour before `start`. They run from 12 minutes to one
  // minute before `start`, so they come after it.
  for (let number = 1; number <= 12; number += 1) {
    // Replies 4, 8 and 12 are by `user-other`. The others index `fanIds` without a modulo, up to
    // 11, so at least twelve fans are needed.
    const author = number % 4 ? fanIds[number] : 'user-other';
    const more = { parentId: 'mission-comment-65' };
    addMissionComment('mission-quiz', `mission-reply-${number}`, author, start - (13 - number) * 60_000, more);
  }
  addMissionComment('mission-forever', 'mission-comment-0', 'user-rich', start - day, {
    content: '何度でも挑戦できるのがうれしい！',
  });
}

type Reward = MissionStep['reward'];
const points = (value: number): Reward => ({ type: 'prepaid_point', value });
const tickets = (value: number): Reward => ({ type: 'gacha_ticket', value });
const item: Reward = { type: 'item', value: 1, itemId: 'i-want' };

/** Step missions with the progress of `rich`; all others begin at 0. */
const steps: [type: MissionStep['type'], requiredCount: number, Reward, progress: number, isReceived?: boolean][] = [
  ['sum_trades', 5, tickets(3), 5],
  ['sum_cardsets', 5, points(100), 3],
  ['sum_comments', 5, item, 0],
  ['sum_rarities', 10, points(300), 12],
  ['completes_collections', 3, item, 3],
  ['continuous_membership', 6, { type: 'artist_point', value: 50 }, 6],
  ['sum_cardsets', 1, tickets(1), 3, true],
  ...Array.from({ length: 18 }, (_, index): (typeof steps)[number] => ['sum_rarities', (index + 2) * 10, points(100), 12]),
];

function fillSteps(start: number) {
  steps.forEach(([type, requiredCount, reward, progress, isReceived], index) => {
    const id = `step-${String(index + 1).padStart(2, '0')}`;
    const createdAt = start - 60 * day - index * hour;
    missionSteps.put({ id, artistId: 'artist-1', type, requiredCount, reward, createdAt });
    // A step at 0 gets no progress record, as with `step-03`.
    if (!progress) return;
    // Progress may go past the goal: `step-04` has 12 of 10 and is accomplished, `step-02` has 3
    // of 5 and is not. The last eighteen steps ask for 20 to 190 and stand at 12.
    const accomplishedAt = progress >= requiredCount ? start - 2 * day : null;
    // `step-07` is the one whose reward has been received, a day after it was accomplished.
    const receivedAt = isReceived ? start - day : null;
    stepProgress.put({ id: `user-rich:${id}`, progress, accomplishedAt, receivedAt, updatedAt: start - day });
  });
}

export function fillMissions(start: number) {
  // Each mission starts an hour before the one above it. `mission-ended`, at index 11, starts 5
  // days and 11 hours before `start`, which is earlier than its end 3 days before `start`.
  [...special(start), ...older()].forEach((mission, index) => {
    missions.put({
      artistId: 'artist-1',
      type: 'quiz',
      answer: 'blue',
      picture: picture('listen'),
      required: [],
      area: null,
      reward: { tickets: 1 },
      isPublished: true,
      startAt: start - 5 * day - index * hour,
      createdAt: start - 5 * day - index * hour,
      endAt: start + 20 * day,
      ...mission,
    });
  });
  markAccomplished('user-rich', 'mission-clear');
  fillComments(start);
  fillSteps(start);
}
