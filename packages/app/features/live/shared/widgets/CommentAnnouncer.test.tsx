/*
 * Checks with fake timers when the live region's text changes: at a fixed pace in a crowd, and
 * after a delay for each comment otherwise.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveComment } from '../stream/comments';
import { CommentAnnouncer } from './CommentAnnouncer';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * The id is the text, but each call makes a new object, so even a repeated 'hello' counts as a
 * changed comment and starts its own timeout.
 */
const comment = (content: string) => ({ id: content, content }) as LiveComment;

test('a screen reader hears each comment of a calm stream, and one every five seconds of a crowd', () => {
  const { rerender } = render(<CommentAnnouncer comment={comment('hello')} isCrowd={false} />);
  const announced = () => screen.getByRole('status').textContent;
  expect(announced()).toBe('hello');
  const texts = new Set<string | null>();
  for (let second = 1; second <= 12; second += 1) {
    rerender(<CommentAnnouncer comment={comment(`cheer ${second}`)} isCrowd />);
    act(() => void vi.advanceTimersByTime(1000));
    texts.add(announced());
  }
  // The interval ticks 5 and 10 seconds after the crowd began and takes the comment that is newest
  // then. Cheers 1 to 4 and 6 to 9 are skipped.
  expect([...texts]).toEqual(['hello', 'cheer 5', 'cheer 10']);
  // No further comment comes.
  act(() => void vi.advanceTimersByTime(5000));
  expect(announced()).toBe('cheer 12');
  rerender(<CommentAnnouncer comment={comment('good night')} isCrowd={false} />);
  act(() => void vi.advanceTimersByTime(1000));
  expect(announced()).toBe('good night');
});

test('a gift is announced once its sheet no longer hides the page, also if another comment follows at once', () => {
  const { rerender } = render(<CommentAnnouncer comment={undefined} isCrowd={false} />);
  const announced: (string | null)[] = [];
  for (const content of ['my gift', 'hello', 'hello', 'hello']) {
    rerender(<CommentAnnouncer comment={comment(content)} isCrowd={false} />);
    act(() => void vi.advanceTimersByTime(400));
    announced.push(screen.getByRole('status').textContent);
  }
  // Each step lasts 400 ms. The gift from 0 ms is due at 1000 ms, within the third step, and the
  // first 'hello' from 400 ms at 1400 ms, within the fourth.
  expect(announced).toEqual(['', '', 'my gift', 'hello']);
});
