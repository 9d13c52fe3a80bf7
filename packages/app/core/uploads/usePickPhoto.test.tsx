/*
 * Rejects the plug-in's `getPhoto` and checks that `usePickPhoto` resolves to null either way, but
 * hands the error to `showError` only if the user didn't cancel.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { type MessageApi, MessageContext } from '../messages/MessageContext';
import { usePickPhoto } from './usePickPhoto';

const picker = vi.hoisted(() => ({ getPhoto: vi.fn() }));
vi.mock('@capacitor/camera/dist/esm/web', () => ({
  CameraWeb: class {
    getPhoto = picker.getPhoto;
  },
}));

// The second message isn't among the `known` ones, so the error itself is shown instead of a
// translated text.
test.each([
  ['User cancelled photos app', []],
  ['Unable to load the photo', [new Error('Unable to load the photo')]],
])('%s: a failure is shown, a closed picker is none', async (message, shown) => {
  picker.getPhoto.mockRejectedValue(new Error(message));
  const errors: unknown[] = [];
  const api = { showError: (error) => errors.push(error) } as MessageApi;
  const { result } = renderHook(usePickPhoto, {
    wrapper: ({ children }) => <MessageContext value={api}>{children}</MessageContext>,
  });
  expect(await result.current()).toBeNull();
  expect(errors).toEqual(shown);
});
