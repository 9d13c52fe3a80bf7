import { hour, minute } from './clock.ts';
import { fanIds } from './fans.ts';
import { hasSeveralArtists } from './people.ts';
import { posts } from './posts.ts';

/** Posts by artists other than the first, newest first; some with an image. */
const news: [artist: number, content: string, photo?: string][] = [
  [3, '夕方の海まで自転車で。帰ったら新しい曲のつづきを録ります。', 'moonrise'],
  [7, '今週のおたよりは「はじめて買ったレコード」。締め切りは金曜日です！', 'vinyl'],
  [4, 'Thank you for coming last night! 次は秋に会いましょう。', 'penlights'],
  [2, '譜面を整理していたら、十年前のメモが出てきました。'],
  [5, '灯台の見える部屋で、朝までミックス作業。', 'studio'],
  [12, 'ソーダ水のうたの歌詞、プロフィールのリンクから読めます。'],
  [6, '深夜の公開収録、ヘッドホンでどうぞ。', 'headphones'],
  [3, 'ギターの弦を張り替えました。音が明るい！'],
  [9, '冬の演奏会の曲目を考えています。', 'letter'],
  [28, '夜の道で拾った音を、そのまま一曲にしました。', 'night-walk'],
];

/** Only in a build with several artists, so that fans who follow some find more than one in their feed. */
export function fillArtistPosts(start: number) {
  if (!hasSeveralArtists()) return;
  news.forEach(([number, content, photo], index) => {
    const artistId = `artist-${number}`;
    const publishedAt = start - index * 2 * hour - 20 * minute;
    posts.put({
      id: `${artistId}-post-${index + 1}`,
      artistId,
      content,
      resourceType: photo ? 'image' : 'text',
      resources: photo ? [`/storage/posts/${photo}.webp`] : [],
      resource: null,
      isPremium: false,
      createdAt: publishedAt,
      publishedAt,
      likedBy: fanIds.slice(0, (index * 5) % 17),
    });
  });
}
