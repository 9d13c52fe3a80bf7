import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { clearStorage, emptyBusiness, getInputBusiness } from '~/core/storage/deviceStorage';
import { setCacheAccount } from '~/data/client/account';
import { useKeepBusinessDraft } from './useBusinessDraft';

const typed = { ...emptyBusiness, lastNameKanji: '秘密' };

test('a tab that slept stores nothing when it comes back into view, since another artist may have signed in', async () => {
  renderHook(() => useKeepBusinessDraft(() => typed));
  async function draftWhen(state: DocumentVisibilityState) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
    return getInputBusiness();
  }
  expect(await draftWhen('visible')).toEqual(emptyBusiness);
  expect(await draftWhen('hidden')).toEqual(typed);
});

test('a form that closes because its artist signs out stores nothing', async () => {
  const { unmount } = renderHook(() => useKeepBusinessDraft(() => typed));
  await setCacheAccount(null);
  await clearStorage();
  unmount();
  expect(await getInputBusiness()).toEqual(emptyBusiness);
});
