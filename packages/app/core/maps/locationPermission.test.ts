import { expect, test, vi } from 'vitest';
import { checkLocationPermission } from './locationPermission';

const position = vi.hoisted(() => ({ getCurrentPosition: vi.fn() }));
vi.mock('@capacitor/geolocation', () => ({ Geolocation: position }));

test('a "no" to the browser is told apart from a phone that finds no place, in whatever words', async () => {
  position.getCurrentPosition.mockRejectedValue({ code: 1, message: 'User denied geolocation prompt' });
  expect(await checkLocationPermission()).toBe(false);
  const lost = { code: 2, message: 'Unknown error acquiring position' };
  position.getCurrentPosition.mockRejectedValue(lost);
  await expect(checkLocationPermission()).rejects.toBe(lost);
});
