/*
 * Checks how a failed position read in a browser becomes an answer about the permission: only code
 * 1 counts as a refusal.
 */
import { expect, test, vi } from 'vitest';
import { checkLocationPermission } from './locationPermission';

/**
 * Hoisted, because `vi.mock` is moved above the imports and its factory uses this object.
 */
const position = vi.hoisted(() => ({ getCurrentPosition: vi.fn() }));
vi.mock('@capacitor/geolocation', () => ({ Geolocation: position }));

test('a denied permission is distinguished from a position that was not found, whatever the message says', async () => {
  position.getCurrentPosition.mockRejectedValue({ code: 1, message: 'User denied geolocation prompt' });
  expect(await checkLocationPermission()).toBe(false);
  position.getCurrentPosition.mockRejectedValue({ code: 3, message: 'Timeout expired' });
  expect(await checkLocationPermission()).toBe(true);
});
