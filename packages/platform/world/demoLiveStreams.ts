/*
 * Stores two ended streams with a chat of 65 comments each, and one canceled stream that never
 * started. `fillChat` runs once for each ended stream, and both get the same texts under ids that
 * begin with the stream's id.
 */
import { day, hour, minute } from './clock.ts';
import { comments, subjectOf } from './comments.ts';
import { fanIds } from './fans.ts';
import { liveStreams } from './liveStreams.ts';

/**
 * 1 h 23 min 45 s. The last chat comment comes 65 minutes after the start, so the chat ends before
 * the stream does.
 */
const length = hour + 23 * minute + 45_000;

const chatTexts = [
  'こんばんは！待ってました',
  '音もきれいに聞こえてます',
  '新曲、今日も歌いますか？',
  'その衣装すごく似合ってます',
  'はじめて来ました。よろしくお願いします！',
  'Hello from Osaka!',
  'この曲ほんとうに好き',
  '仕事おわりに間に合った〜',
  '次のライブも行きます！',
  '👏👏👏',
  'ギターの音がやさしい',
  'アンコール！',
];

/** Comments that are hard to lay out, by their index in the chat. */
const special: Record<number, { authorId?: string; content: string; points?: number }> = {
  6: { content: 'あ'.repeat(200) },
  14: { content: 'いつもありがとう！', points: 100 },
  22: { content: '<img src=x onerror=alert(1)>' },
  31: { content: '飲み物でもどうぞ', points: 500 },
  40: { content: '気持ちだけ送ります', points: 0 },
  48: { authorId: 'user-empty', content: 'アイコンはまだありません' },
  57: { content: '今日の歌、ずっと忘れません。これからも応援しています。', points: 10_000 },
};

function fillChat(id: string, startedAt: number) {
  for (let index = 0; index < 65; index += 1) {
    // `points` is split off so that it is stored as a tip and not on the comment itself. The check
    // against undefined below keeps the tip of 0 points at index 40.
    const { points, ...comment } = special[index] ?? { content: chatTexts[index % chatTexts.length] };
    comments.put({
      id: `${id}-comment-${String(index + 1).padStart(2, '0')}`,
      subject: subjectOf('LiveStream', id),
      authorId: fanIds[(index * 7) % fanIds.length],
      createdAt: startedAt + (index + 1) * minute,
      ...comment,
      ...(points !== undefined && { tip: { points } }),
    });
  }
}

/** Past streams only: no artist is live at the start. */
export function fillLiveStreams(start: number) {
  // `tipTotal` is the sum of the tips in `special`, 100 + 500 + 0 + 10,000 = 10,600, so the two
  // have to change together.
  const past = { artistId: 'artist-1', likeCount: 12_345, subscriberCount: 1234, tipTotal: 10_600, status: 'ended' } as const;
  const streams = [
    ['live-past', 2 * day, false],
    ['live-members', 9 * day, true],
  ] as const;
  for (const [id, age, isPremium] of streams) {
    const startedAt = start - age;
    liveStreams.put({ ...past, id, isPremium, createdAt: startedAt - 5000, startedAt, endedAt: startedAt + length });
    fillChat(id, startedAt);
  }
  liveStreams.put({
    id: 'live-empty',
    artistId: 'artist-1',
    isPremium: false,
    status: 'canceled',
    createdAt: start - 16 * day,
    startedAt: null,
    endedAt: null,
    likeCount: 0,
    subscriberCount: 0,
    tipTotal: 0,
  });
}
