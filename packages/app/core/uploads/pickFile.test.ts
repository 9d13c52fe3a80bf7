// @vitest-environment jsdom
import { Capacitor } from '@capacitor/core';
import { expect, test, vi } from 'vitest';
import { pickMediaFile } from './pickFile';

/**
 * `vi.mock` is moved above the imports, so its factory can only use what `vi.hoisted` has created
 * before them.
 */
const picker = vi.hoisted(() => ({ pickFiles: vi.fn(), pickVideos: vi.fn() }));
vi.mock('./webFilePicker', () => ({ webFilePicker: picker }));

test.each([
  ['one that fits', 'video/quicktime', 1, null],
  ['too large a one', 'video/quicktime', 1e9, 'uploadErrorMaximumSize'],
  ['one of another type', 'video/x-msvideo', 1, 'uploadErrorVideoOnly'],
])(
  'an iPhone chooses a film from its photos, and reads it only if it can be uploaded: %s',
  async (_, mimeType, size, refusal) => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios');
    // New in each case, so its calls count from 0. A `Response` made from a string is typed as
    // plain text, so the expected video type must come from the picker's entry.
    const read = vi.fn(async () => new Response('film'));
    vi.stubGlobal('fetch', read);
    picker.pickVideos.mockResolvedValue({ files: [{ name: 'film.mov', mimeType, size, webPath: 'capacitor://film.mov' }] });
    if (refusal) await expect(pickMediaFile('video')).rejects.toThrow(refusal);
    else expect((await pickMediaFile('video')).type).toBe(mimeType);
    // A refusal has to rest on the picker's `mimeType` and `size` alone, before the film's bytes
    // are fetched.
    expect(read).toHaveBeenCalledTimes(refusal ? 0 : 1);
    expect(picker.pickFiles).not.toHaveBeenCalled();
  },
);
