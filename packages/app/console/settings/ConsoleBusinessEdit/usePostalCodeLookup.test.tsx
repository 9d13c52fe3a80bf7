/*
 * Runs the lookup hook on fake timers, against a search that records each code and answers two
 * seconds later, to pin down when it asks and which answers it drops.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type FoundPlace, usePostalCodeLookup } from './usePostalCodeLookup';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** The service answers after two seconds. */
function open(initialCode = '') {
  const requested: string[] = [];
  const found: FoundPlace[] = [];
  const find = async (code: string) => {
    requested.push(code);
    await new Promise((resolve) => setTimeout(resolve, 2000));
    return [{ address3: `town of ${code}` }];
  };
  const { result } = renderHook(() => usePostalCodeLookup(initialCode, find, (place) => found.push(place)));
  // The async variant lets promises settle between timers, which the awaited search needs.
  const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  return { lookup: result.current, requested, found, wait };
}

test('a code is looked up once, a second after its last digit', async () => {
  const { lookup, requested, found, wait } = open();
  // Each pause of 900 ms is shorter than the delay of 1000 ms. After the seventh digit 900 ms have
  // passed, so the next 100 ms trigger the single request.
  for (const length of [1, 2, 3, 4, 5, 6, 7]) {
    lookup.onChange('1500041'.slice(0, length));
    await wait(900);
  }
  expect(requested).toEqual([]);
  await wait(100);
  expect(requested).toEqual(['1500041']);
  await wait(2000);
  expect(found).toEqual([{ address3: 'town of 1500041' }]);
});

test('the code of a restored draft is not looked up', async () => {
  const { lookup, requested, wait } = open('1500041');
  lookup.onChange('1500041');
  await wait(5000);
  expect(requested).toEqual([]);
});

test('a place that comes too late is dropped: the code has changed, or the form was registered', async () => {
  const { lookup, found, wait } = open();
  lookup.onChange('1500041');
  await wait(2000);
  lookup.onChange('5300001');
  // The first request went out at 1000 ms and answers at 3000, after the change at 2000, so by
  // 3500 its place has been dropped.
  await wait(1500);
  expect(found).toEqual([]);
  // The second request left at 3000 ms and would answer at 5000, so this reset at 3500 hits it in
  // flight.
  lookup.reset();
  await wait(5000);
  expect(found).toEqual([]);
});
