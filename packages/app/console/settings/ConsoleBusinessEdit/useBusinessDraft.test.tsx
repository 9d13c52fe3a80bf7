import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { emptyBusiness, getInputBusiness } from '~/core/storage/deviceStorage';
import { useKeepBusinessDraft } from './useBusinessDraft';

test('a tab that slept stores nothing when it comes back into view, since another artist may have signed in', async () => {
  const typed = { ...emptyBusiness, lastNameKanji: '秘密' };
  renderHook(() => useKeepBusinessDraft(() => typed));
  async function draftWhen(state: DocumentVisibilityState) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
    return getInputBusiness();
  }
  expect(await draftWhen('visible')).toEqual(emptyBusiness);
  expect(await draftWhen('hidden')).toEqual(typed);
});
