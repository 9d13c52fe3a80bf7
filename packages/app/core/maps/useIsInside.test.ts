// @vitest-environment jsdom
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { isInsideArea, useIsInside } from './useIsInside';

const target = { latitude: 35, longitude: 139 };
/**
 * Converts metres to degrees of latitude: `north(499)` adds 499 / 111,319, about 0.0045 degrees.
 */
const degree = 111_319; // metres
const north = (metres: number) => ({ latitude: 35 + metres / degree, longitude: 139 });

// A missing answer has to be undefined and not false, as `useIsInside` keeps its last result only
// for undefined. The huge radius in the last row exceeds any distance on Earth, so only the rule
// about zero can explain its result.
test.each([
  ['just inside', north(499), 500, true],
  ['just outside', north(501), 500, false],
  ['no radius', north(1), 0, undefined],
  ['no position yet', null, 500, undefined],
  ['a report without a position', { latitude: undefined, longitude: undefined }, 500, undefined],
  ['latitude 0 is no place', { latitude: 0, longitude: 139 }, 500_000_000, undefined],
])('%s', (_, current, radius, isInside) => {
  expect(isInsideArea({ locations: [target, current], radius })).toBe(isInside);
});

test('the last answer holds while the position is missing', () => {
  const { result, rerender } = renderHook(
    (current: object | null) => useIsInside({ locations: [target, current], radius: 500 }),
    {
      initialProps: null as object | null,
    },
  );
  // Renders once per entry: 10 metres gives true, which the next null keeps, and 900 metres gives
  // false, kept likewise.
  const answers = [null, north(10), null, north(900), null].map((current) => {
    rerender(current);
    return result.current.isInside;
  });
  expect(answers).toEqual([undefined, true, true, false, false]);
});
