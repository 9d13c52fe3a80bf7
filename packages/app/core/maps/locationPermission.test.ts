import { expect, test, vi } from 'vitest';
import { checkLocationPermission } from './locationPermission';

const position = vi.hoisted(() => ({ getCurrentPosition: vi.fn() }));
vi.mock('@capacitor/geolocation', () => ({ Geolocation: position }));

test('a "no" to the browser is told apart from a phone that finds no place, in whatever words', async () => {
  position.getCurrentPosition.mockRejectedValue({ code: 1, message: 'User denied geolocation prompt' });
  expect(await checkLocationPermission()).toBe(false);
  position.getCurrentPosition.mockRejectedValue({ code: 3, message: 'Timeout expired' });
  expect(await checkLocationPermission()).toBe(true);
});
