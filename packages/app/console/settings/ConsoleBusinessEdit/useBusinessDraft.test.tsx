/*
 * Checks when a form stores its draft: on becoming hidden, but not on becoming visible, nor on
 * unmounting after a sign-out. Both tests read the device storage back and expect `emptyBusiness`
 * where nothing was stored.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { clearStorage, emptyBusiness, getInputBusiness } from '~/core/storage/deviceStorage';
import { setCacheAccount } from '~/data/client/account';
import { usePersistBusinessDraft } from './useBusinessDraft';

const typed = { ...emptyBusiness, lastNameKanji: '秘密' };

test('a tab that comes back into view stores nothing, since another artist may have signed in meanwhile', async () => {
  renderHook(() => usePersistBusinessDraft(() => typed));
  async function draftWhen(state: DocumentVisibilityState) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
    return getInputBusiness();
  }
  // Visible comes first, because a draft stored by the hidden step would still be there.
  expect(await draftWhen('visible')).toEqual(emptyBusiness);
  expect(await draftWhen('hidden')).toEqual(typed);
});

test('a form that closes because its artist signs out stores nothing', async () => {
  const { unmount } = renderHook(() => usePersistBusinessDraft(() => typed));
  await setCacheAccount(null);
  await clearStorage();
  // Unmounting is the trigger under test, so account and storage are cleared before it.
  unmount();
  expect(await getInputBusiness()).toEqual(emptyBusiness);
});
