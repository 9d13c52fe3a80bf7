/*
 * Runs the reveal of TenGachaResultGrid on fake timers and checks at chosen moments how many cards
 * are turned, whether the highlight is open and whether the actions are offered. Result plays the
 * parent that holds the skip flag. The waits sit just before or after the step boundaries of
 * revealTimings, so a changed duration there means new numbers here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AppThemeProvider } from 'morvel-ui';
import { useState } from 'react';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { listResultCards } from '../shared/resultCards';
import { TenGachaResultGrid } from './TenGachaResultGrid';

/**
 * The count equals the number owned, so the item counts as new to the fan; only `vega` is
 * super-rare and gets the long reveal.
 */
const reward = (id: string, count = 1) =>
  ({
    itemId: id,
    count,
    userItem: { id, number: count, item: { id, title: id, rarity: { id: id === 'vega' ? 'superrare' : 'common' } } },
  }) as never;

function Result({ rewards, isPaused = false }: { rewards: never[]; isPaused?: boolean }) {
  // Set both by the skip button and by the end of the reveal, after which the grid shows the
  // actions.
  const [skipped, setSkipped] = useState(false);
  return (
    <AppThemeProvider>
      <TenGachaResultGrid
        rewardItems={listResultCards(rewards)}
        skipAnimation={skipped}
        setSkipDisplayAnimation={() => setSkipped(true)}
        isPaused={isPaused}
        onSelectUserItem={() => {}}
        actions="draw again"
      />
    </AppThemeProvider>
  );
}

/** In small steps, since each timer starts only after the screen has rendered the result of the one before. */
async function wait(seconds: number) {
  // Rounding keeps floating-point sums such as 2.2 + 2.4 at a whole number of steps, here 46.
  for (let tenth = 0; tenth < Math.round(seconds * 10); tenth += 1) await act(() => vi.advanceTimersByTimeAsync(100));
}
/** Cards that can be opened. */
const countTurned = () => document.querySelectorAll('#result-cell > * > :not([inert])').length;
const highlight = () => screen.queryByRole('dialog', { name: 'vega' });

beforeAll(() => initI18n());
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// Ten cards need 10 × 100 + 2000 = 3000 ms before the first turns. The tenth turns at 12 s, its
// step ends at 13 s and the closing pause at 14 s.
test('ten cards turn over one by one, then the next draw is offered', async () => {
  render(<Result rewards={[reward('moon', 6), reward('lyre', 4)]} />);
  await wait(2.9);
  expect(countTurned()).toBe(0);
  await wait(0.2);
  expect(countTurned()).toBe(1);
  await wait(9);
  expect(countTurned()).toBe(10);
  expect(screen.queryByText('draw again')).toBeNull();
  await wait(2);
  expect(screen.queryByText('draw again')).not.toBeNull();
  expect(vi.getTimerCount()).toBe(0);
});

// Two cards start turning at 2.2 s. The light rises for 2.5 s, so the highlight lasts from 4.7 s
// to 7.7 s, and the second card follows 0.5 s later.
test('a new super-rare item has the screen for three seconds, also among few cards', async () => {
  render(<Result rewards={[reward('vega', 2)]} />);
  await wait(2.2 + 2.4);
  expect(highlight()).toBeNull();
  await wait(0.2);
  expect(highlight()).not.toBeNull();
  await wait(3);
  expect(highlight()).toBeNull();
  expect(countTurned()).toBe(1);
  await wait(0.5);
  expect(countTurned()).toBe(2);
});

test.each([
  ['before the first card has turned', 1],
  ['during the long light', 3],
  ['during the highlight', 6],
])('skipping %s shows everything, and nothing comes after', async (_, seconds) => {
  render(<Result rewards={[reward('vega'), reward('moon', 9)]} />);
  await wait(seconds);
  fireEvent.click(screen.getByRole('button', { name: 'スキップ' }));
  await wait(0.1);
  expect(countTurned()).toBe(10);
  expect(screen.queryByText('draw again')).not.toBeNull();
  // Eight seconds reach past 8.5 s, when the highlight would have ended, from each of the three
  // starting points.
  for (let second = 0; second < 8; second += 1) {
    await wait(1);
    expect(highlight()).toBeNull();
  }
});

// Two cards have turned by 4.5 s. The pause drops the running timer, and resuming starts that
// step's full second again, so the third card needs 1.1 s and not 0.6 s.
test('the show waits while the fan looks at an item, and ends with the screen', async () => {
  const rewards = [reward('moon', 9), reward('vega')];
  const { rerender, unmount } = render(<Result rewards={rewards} />);
  await wait(4.5);
  rerender(<Result rewards={rewards} isPaused />);
  await wait(10);
  expect(countTurned()).toBe(2);
  rerender(<Result rewards={rewards} />);
  await wait(1.1);
  expect(countTurned()).toBe(3);
  unmount();
  expect(vi.getTimerCount()).toBe(0);
});
