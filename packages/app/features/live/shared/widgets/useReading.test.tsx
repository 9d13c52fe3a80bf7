/*
 * Mounts the hook in a small list whose row can vanish under the finger, and checks what it
 * reports.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useReading } from './useReading';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a finger is gone when it leaves, also where its row went before', () => {
  const onReading = vi.fn();
  function List({ hasRow }: { hasRow: boolean }) {
    const list = useRef<HTMLDivElement>(null);
    return (
      <div ref={list} {...useReading(list, onReading)}>
        {hasRow && <p>hello</p>}
      </div>
    );
  }
  const { rerender } = render(<List hasRow />);
  const row = screen.getByText('hello');
  fireEvent.touchStart(row);
  rerender(<List hasRow={false} />);
  expect(onReading).toHaveBeenLastCalledWith(true);
  // The row is out of the document, so this event can't bubble up to the list. The hook hears it
  // through its listener on the row itself.
  fireEvent.touchEnd(row);
  vi.advanceTimersByTime(1000);
  expect(onReading).toHaveBeenLastCalledWith(false);
});
