/*
 * Fills the demo world with one artist's posts and the replies to them. Posts go through `put` and
 * replies through `reply`, two helpers inside `fillPosts` that supply defaults and let the
 * caller's fields win. Times are offsets from `start`: the special posts are hours old, the
 * numbered ones days old, and the scheduled ones are published after it. Authors, texts and
 * pictures are picked by index, not at random.
 */
import { day, hour, minute } from './clock.ts';
import { fanIds } from './fans.ts';
import { type Post, postReplies, posts } from './posts.ts';

const photo = (name: string) => `/storage/posts/${name}.webp`;
/**
 * Like the two helpers below, this returns the type together with the matching field, so that
 * spreading it into a post can't set one without the other.
 */
const picture = (...names: string[]) => ({ resourceType: 'image' as const, resources: names.map(photo) });
const sound = (uri: string) => ({ resourceType: 'sound' as const, resource: { uri } });
const video = (resource: Post['resource']) => ({ resourceType: 'video' as const, resource });

const [song, quietSong, clip] = ['/storage/media/melody.mp3', '/storage/media/night.mp3', '/storage/media/film.mp4'];

/**
 * 40 lines in all: two of introduction, 37 numbered ones and a last one with markup characters in
 * plain text.
 */
const longText = [
  'R&Bのプレイリストを作りました。長いので、時間のあるときにどうぞ。',
  'くわしくは https://special.example.com/playlist?from=post&lang=ja をご覧ください。',
  ...Array.from({ length: 37 }, (_, index) => `${index + 1}曲目。夜の道を歩きながら聴いてほしい曲です。`),
  '<img src=x onerror=alert(1)> ← この記号も、そのまま読めるはずです。',
].join('\n');

/** Newest first, an hour apart. */
const special: (Pick<Post, 'id' | 'content' | 'resourceType'> & Partial<Post>)[] = [
  {
    id: 'post-images',
    content: '今日はリハーサル！写真をたくさん撮ってきたよ。どれがいちばん好きか、教えてね。',
    ...picture('rehearsal', 'studio', 'selfie', 'penlights', 'vinyl'),
  },
  { id: 'post-image', content: '帰り道の月。', ...picture('moonrise') },
  {
    id: 'post-legacy',
    content: 'みんなからの手紙、ぜんぶ読んでいます。',
    resourceType: 'image',
    resource: { uri: photo('letter') },
  },
  { id: 'post-video', content: '新しいミュージックビデオを公開しました！', ...video({ videoId: 'starlight-mv' }) },
  { id: 'post-file', content: '楽屋からひとこと。', ...video({ uri: clip }) },
  { id: 'post-both', content: '本編とメイキング、どちらもどうぞ。', ...video({ videoId: 'making-of', uri: clip }) },
  { id: 'post-sound', content: 'デモ音源をすこしだけ。', ...sound(song) },
  { id: 'post-mute', content: 'この音源は、公開が終わりました。', ...sound('/storage/media/gone.mp3') },
  { id: 'post-text', content: longText, resourceType: 'text' },
  {
    id: 'post-member',
    content: 'メンバーのみんなへ。オフショットです！',
    isPremium: true,
    ...picture('selfie', 'thanks', 'night-walk'),
  },
  { id: 'post-member-sound', content: 'メンバー限定のおやすみボイス。', isPremium: true, ...sound(quietSong) },
  { id: 'post-member-video', content: 'メンバー限定のアコースティック動画。', isPremium: true, ...video({ uri: clip }) },
  {
    id: 'post-plan',
    content: '夜ふかしする会のみなさんへ、次の集まりのお知らせです。',
    isPremium: true,
    planId: 'plan-premium',
    ...picture('night-walk'),
  },
  {
    id: 'post-standard',
    content: 'ライブ配信のセットリスト、決まりました。',
    isPremium: true,
    planId: 'plan-standard',
    ...picture('headphones'),
  },
];

const photos = ['vinyl', 'headphones', 'thanks', 'letter', 'night-walk', 'penlights', 'moonrise', 'studio'];

const postTexts = [
  'おはよう。今日もいい一日になりますように。',
  'スタジオに一日こもって、新曲のコーラスを録りました。はやく聴いてもらいたいな。',
  '差し入れのドーナツ、おいしかった！',
  '次のライブのリハーサルが始まりました。みんなに会えるのが楽しみです。',
  '雨の日は、古いレコードを聴いています。',
];

/** Texts of posts that are scheduled for the coming weeks. */
const scheduledTexts = [
  'きょうは記念日です。いつも聴いてくれて、ありがとう。',
  'ライブのチケット、一般発売が始まりました！',
  '新曲「夜明けの窓」、本日配信スタートです。感想を聞かせてね。',
  '来月のカレンダー用の写真です。どの月か、当ててみて。',
  '眠れない夜のためのプレイリスト、今月号です。',
];

const replyTexts = [
  'すてきな写真！',
  'おつかれさまです。ライブ、楽しみにしています！',
  '一枚目がいちばん好きです。',
  '元気をもらいました。ありがとう！',
  'So lovely! 待ち受けにします。',
];

/**
 * Wraps around at the end of the list, so any index from 0 up works. An empty list would give
 * undefined, since the remainder is then NaN.
 */
const pick = <Value>(values: readonly Value[], index: number) => values[index % values.length];

export function fillPosts(start: number) {
  // `...post` comes last, so a post's own fields replace these defaults. `schedule` relies on this
  // to set a `createdAt` that differs from `publishedAt`.
  const put = (post: (typeof special)[number], publishedAt: number, likes: number) =>
    posts.put({
      artistId: 'artist-1',
      resources: [],
      resource: null,
      isPremium: false,
      createdAt: publishedAt,
      publishedAt,
      likedBy: fanIds.slice(0, likes),
      ...post,
    });
  // Replies are numbered from 1 within their post, so two calls with the same post and index make
  // the same id. `more` is spread last and can replace the author or the text.
  const reply = (postId: string, index: number, createdAt: number, more = {}) =>
    postReplies.put({
      id: `${postId}-reply-${String(index + 1).padStart(2, '0')}`,
      postId,
      authorId: pick(fanIds, index * 7),
      content: pick(replyTexts, index),
      createdAt,
      likedBy: fanIds.slice(0, index % 4),
      ...more,
    });

  // `post-image` is at index 1 and would get one generated reply, `post-image-reply-01`. That id
  // belongs to the reply by `user-rich` further down.
  const unanswered = ['post-image', 'post-text'];
  special.forEach((post, index) => {
    const publishedAt = start - (index + 1) * hour;
    // Likes fall by one from post to post, from 28 for the first to 15 for the last, except that
    // `post-text` has none.
    put(post, publishedAt, post.id === 'post-text' ? 0 : 28 - index);
    // The index decides the number of replies, from none to three: `post-legacy`, at index 2, gets
    // two, one and two minutes after it was published. Moving a post in the list changes its
    // replies too.
    if (index > 0 && !unanswered.includes(post.id))
      for (let each = 0; each < index % 4; each += 1) reply(post.id, each, publishedAt + (each + 1) * minute);
  });
  // The replies are 30 seconds apart, from 35 minutes to 3 minutes before `start`. That keeps them
  // later than the post itself, which is an hour old.
  for (let index = 0; index < 65; index += 1) {
    // One reply is exactly 200 characters long: 66 times three, and two more. For the others
    // `isLong` is false, and spreading false adds nothing.
    const isLong = index === 60;
    reply('post-images', index, start - (70 - index) * 30_000, isLong && { content: `${'すごい'.repeat(66)}！！` });
  }
  reply('post-image', 0, start - hour, { authorId: 'user-rich', content: 'きれい！うちからも見えました。' });

  // Written earlier but published later, so nobody has liked it yet.
  const schedule = (post: (typeof special)[number], createdAt: number, publishedAt: number) =>
    put({ ...post, createdAt, isUntold: true }, publishedAt, 0);
  schedule({ id: 'post-soon', content: '新しいお知らせがあります。おたのしみに！', ...picture('thanks') }, start, start + hour);
  for (let number = 1; number <= 25; number += 1) {
    // Number 1 falls 40 days after `start` and number 25 falls 64 days after it. Only then is the
    // time of day replaced, within the same UTC day.
    const date = new Date(start + (39 + number) * day);
    // In Japan 12:30 and 0:30, whose hours are written in a way of their own on a 12-hour clock; later 18:30.
    date.setUTCHours(number === 1 ? 3 : number === 2 ? 15 : 9, 30, 0, 0);
    // Odd numbers are text only, and even ones have a picture.
    const media = number % 2 ? { resourceType: 'text' as const } : picture(pick(photos, number));
    const post = { id: `post-later-${String(number).padStart(2, '0')}`, content: pick(scheduledTexts, number), ...media };
    schedule({ ...post, isPremium: number % 5 === 0 }, start - number * 9 * hour, date.getTime());
  }
  const unknownPlan = { isPremium: true, planId: 'plan-closed' };
  // At 30 days this is the oldest post here, since `post-60` is 21 days old.
  const old = { id: 'post-gone', content: '去年の会員のみなさんへ。', ...picture('letter'), ...unknownPlan };
  put(old, start - 30 * day, 3);

  // The newest of these is 32 hours old, and the oldest special post 14 hours, so the special ones
  // stay on top. Every third is text only, and likes run from 0 to 8.
  for (let number = 1; number <= 60; number += 1) {
    const content = `${pick(postTexts, number)}（${number}）`;
    const media = number % 3 ? picture(pick(photos, number)) : { resourceType: 'text' as const };
    put({ id: `post-${String(number).padStart(2, '0')}`, content, ...media }, start - day - number * 8 * hour, number % 9);
  }
}
