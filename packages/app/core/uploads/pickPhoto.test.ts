/*
 * Drives `pickPhoto` and `pickPhotos` through a mocked camera plug-in, from the picked data to the
 * returned file or the error's message. Each test first sets what the mock resolves to, then
 * picks. The pictures are data URLs, which both `atob` and `fetch` can read, so neither a real
 * image nor a network is needed.
 */
import { expect, test, vi } from 'vitest';
import { pickPhoto, pickPhotos } from './pickPhoto';

/**
 * The mocks must exist before the imports run: `pickPhoto.ts` creates its `CameraWeb` while it
 * loads, and the instance keeps these very functions.
 */
const picker = vi.hoisted(() => ({ getPhoto: vi.fn(), pickImages: vi.fn() }));
vi.mock('@capacitor/camera/dist/esm/web', () => ({
  CameraWeb: class {
    getPhoto = picker.getPhoto;
    pickImages = picker.pickImages;
  },
}));

// The 12 bytes of the HEIC sample just fit; the 13 letters further down don't.
vi.mock('../config/EnvironmentConfig', () => ({ EnvironmentConfig: { upload: { limit: { image: 12 } } } }));

const accepted = ['image/png', 'image/jpeg'];
const pick = (...formats: string[]) =>
  picker.pickImages.mockResolvedValue({
    photos: formats.map((format) => ({ webPath: `data:image/${format};base64,AQID`, format })),
  });

test('a photo keeps its bytes and says its format in a word', async () => {
  picker.getPhoto.mockResolvedValue({ dataUrl: 'data:image/jpeg;base64,AQID', format: 'jpeg' });
  const photo = await pickPhoto(accepted);
  expect([photo.type, photo.size]).toEqual(['jpeg', 3]);
});

test('a photo of an iPhone is known by its first bytes, where the browser tells no type', async () => {
  // `isHeic` skips the first four bytes and reads the next eight, here `ftypheic`.
  const data = btoa('\0\0\0\x1cftypheic');
  const dataUrl = `data:application/octet-stream;base64,${data}`;
  picker.getPhoto.mockResolvedValue({ dataUrl, format: 'jpeg' });
  picker.pickImages.mockResolvedValue({ photos: [{ webPath: dataUrl, format: 'jpeg' }] });
  expect((await pickPhoto(['image/heic'])).type).toBe('heic');
  expect((await pickPhotos(['image/heic'])).map(({ type }) => type)).toEqual(['heic']);
  await expect(pickPhoto(accepted)).rejects.toThrow('uploadErrorImageOnly');
});

test.each([
  [undefined, 'get photo failed'],
  ['data:image/gif;base64,AQID', 'uploadErrorImageOnly'],
  [`data:image/png;base64,${btoa('a'.repeat(13))}`, 'uploadErrorMaximumSize'],
])('%s: %s', async (dataUrl, message) => {
  picker.getPhoto.mockResolvedValue({ dataUrl, format: 'gif' });
  await expect(pickPhoto(accepted)).rejects.toThrow(message);
});

test('unsuitable photos come along with a suitable one, in the order of the pick', async () => {
  pick('gif', 'png');
  expect((await pickPhotos(accepted, 2)).map(({ type }) => type)).toEqual(['gif', 'png']);
});

// Three photos exceed the limit of 2 before their types are looked at.
test.each([
  [[], 'get photos failed'],
  [['gif', 'webp'], 'uploadErrorImageOnly'],
  [['png', 'png', 'png'], 'uploadLimitError'],
])('%s: %s', async (formats, message) => {
  pick(...formats);
  await expect(pickPhotos(accepted, 2)).rejects.toThrow(message);
});
