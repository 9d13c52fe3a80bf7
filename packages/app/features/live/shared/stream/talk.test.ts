/*
 * Drives a talk with comments and counts on a fake clock, and checks what a screen would read and
 * how often it would be told to draw. Time moves only where a test advances it, so each
 * expectation depends on whether the pause after the last hand-over has ended and whether the last
 * eight comments came within a second.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveComment } from './comments';
import { createTalk } from './talk';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

let time = 0;
/**
 * The counter runs on through all tests, so comments sort in the order in which they were made,
 * even without time passing.
 */
const comment = (id: string, points?: number) => ({ id, createdAt: ++time, tip: points ? { points } : null }) as LiveComment;
const ids = (comments: readonly LiveComment[]) => comments.map(({ id }) => id);

/** A talk, and how often its screen was drawn. */
function follow() {
  const talk = createTalk();
  const draw = vi.fn();
  talk.subscribe(draw);
  // Spreading works because the talk keeps its state in a closure and its methods don't use
  // `this`.
  return { ...talk, draw };
}

/** So many comments, evenly over a time in milliseconds. */
function chat({ say }: Pick<ReturnType<typeof createTalk>, 'say'>, name: string, count: number, over: number) {
  for (let number = 1; number <= count; number += 1) {
    // Time passes before each comment, so the last one comes exactly at the end of the span.
    vi.advanceTimersByTime(over / count);
    say(comment(`${name}${number}`));
  }
}

test('in a calm stream each word and heart is there at once', () => {
  const talk = follow();
  talk.say(comment('a'));
  expect(ids(talk.read().comments)).toEqual(['a']);
  vi.advanceTimersByTime(300);
  talk.count({ likeCount: 7 });
  // This falls into the 200 ms pause that the likes began, so it is handed over only when that
  // ends.
  talk.count({ audienceCount: 3 });
  expect(talk.read()).toMatchObject({ likeCount: 7, isCrowd: false });
  vi.advanceTimersByTime(300);
  expect(talk.read()).toMatchObject({ likeCount: 7, audienceCount: 3 });
});

test('a crowd is drawn about once a second, and nothing of it is lost', () => {
  const talk = follow();
  chat(talk, 'a', 700, 10_000);
  vi.advanceTimersByTime(1000);
  // With a comment about every 14 ms, the first pause is 200 ms and the later ones reach the limit
  // of a second: about 12 draws for 700 comments.
  expect(talk.draw.mock.calls.length).toBeLessThan(15);
  expect(talk.read().comments).toHaveLength(700);
  expect(talk.read().isCrowd).toBe(true);
  vi.advanceTimersByTime(1000);
  talk.say(comment('calm again'));
  expect(talk.read()).toMatchObject({ isCrowd: false, newest: { id: 'calm again' } });
});

test('of hours of talk the latest words and the first gifts are kept', () => {
  const talk = follow();
  for (let number = 1; number <= 600; number += 1) talk.say(comment(`gift ${number}`, 100));
  chat(talk, 'a', 3000, 30_000);
  talk.say(comment('last gift', 100));
  vi.advanceTimersByTime(1000);
  const { comments, gifts } = talk.read();
  // The last gift takes one of the 2000 places, which leaves 1999 for the chat: a1002 to a3000.
  expect([comments.length, comments.at(0)?.id, comments.at(-1)?.id]).toEqual([2000, 'a1002', 'last gift']);
  // Gifts 501 to 600 are neither among the first 500 nor among the latest comments any more. The
  // last gift is there only as a latest comment.
  expect([gifts.length, gifts.at(0)?.id, gifts.at(-2)?.id, gifts.at(-1)?.id]).toEqual([501, 'gift 1', 'gift 500', 'last gift']);
});

test('what somebody reads stays in a crowd, also when it gets quieter, until they follow the talk again', () => {
  const talk = follow();
  talk.setReading(true);
  talk.say(comment('calm'));
  expect(ids(talk.read().comments)).toEqual(['calm']);

  talk.setReading(false);
  chat(talk, 'a', 50, 1000);
  talk.setReading(true);
  const { comments } = talk.read();
  chat(talk, 'b', 3000, 60_000);
  expect(talk.read()).toMatchObject({ isHeld: true, isCrowd: true });
  vi.advanceTimersByTime(5000);
  talk.say(comment('quiet'));
  // The very same array: by now the latest 2000 comments have none of those being read, so a list
  // that was built anew would differ.
  expect(talk.read().comments).toBe(comments);
  expect(talk.read()).toMatchObject({ isCrowd: false, newest: { id: 'quiet' } });

  talk.setReading(false);
  expect(ids(talk.read().comments.slice(-2))).toEqual(['b3000', 'quiet']);
});

test('in a crowd one sees at once what one has said, also while reading', () => {
  const talk = follow();
  chat(talk, 'a', 50, 1000);
  talk.setReading(true);
  chat(talk, 'b', 50, 1010);
  // The pause after the last hand-over is still running here. Only a comment of one's own is
  // handed over without waiting for its end.
  talk.say(comment('mine'), true);
  expect(talk.read()).toMatchObject({ isHeld: false, newest: { id: 'mine' } });
  expect(talk.read().comments.at(-1)?.id).toBe('mine');

  // It comes again as an event, when the fan reads on.
  talk.setReading(true);
  // The known id makes `say` return before it ends the reading, so the list can be held again.
  talk.say(comment('mine'), true);
  chat(talk, 'c', 50, 1000);
  // 50 a's, 50 b's and 'mine' once. The c's are gathered, but not shown while the list is held.
  expect(talk.read()).toMatchObject({ isHeld: true, comments: { length: 101 } });
});
