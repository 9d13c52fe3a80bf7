import type { CameraPlugin } from '@capacitor/camera';
import { CameraResultType, CameraSource } from '@capacitor/camera/dist/esm/definitions';
import { CameraWeb } from '@capacitor/camera/dist/esm/web';
import { registerPlugin } from '@capacitor/core';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

// A browser opens its file picker only right after a tap: the code for it can't come later.
const camera = registerPlugin<CameraPlugin>('Camera', { web: new CameraWeb() });

const matches = (mimeType: string, accepted: readonly string[]) => accepted.some((type) => new RegExp(type, 'i').test(mimeType));

/** The JPEG quality. iPhones encode each photo again, and their default of 100 makes it several times as large. */
const quality = 90;

/** By MIME type, since in browsers the plug-in reports "jpeg" for all but PNG and GIF, also for an iPhone's photos. */
const formatOf = (mimeType: string, reported: string) => /^image\/([\w.+-]+)/.exec(mimeType)?.[1] ?? reported;

/**
 * Recognises the format of an iPhone's photos by its first bytes. Browsers that don't know it report no type, or that of a
 * similar format.
 */
const isHeic = (bytes: Uint8Array) => /^ftyp(hei|mif1)/.test(String.fromCharCode(...bytes.subarray(4, 12)));

/** Lets the user pick a photo; its `type` is a word such as "jpeg". An error's message is the key of a text in "common". */
export async function pickPhoto(accepted: readonly string[] = ['image/*'], kind = 'Image'): Promise<File> {
  const { dataUrl, format } = await camera.getPhoto({
    source: CameraSource.Photos,
    resultType: CameraResultType.DataUrl,
    quality,
  });
  if (!dataUrl) throw new Error('get photo failed');
  const bytes = Uint8Array.from(atob(dataUrl.slice(dataUrl.indexOf(',') + 1)), (letter) => letter.charCodeAt(0));
  const mimeType = isHeic(bytes) ? 'image/heic' : dataUrl.slice('data:'.length, dataUrl.indexOf(';'));
  if (!matches(mimeType, accepted)) throw new Error(`uploadError${kind}Only`);
  if (bytes.length > EnvironmentConfig.upload.limit.image) throw new Error('uploadErrorMaximumSize');
  const type = formatOf(mimeType, format);
  return new File([bytes], `photo.${type}`, { type });
}

/**
 * Lets the user pick several photos, and keeps their order. Unsuitable ones come along when there is a suitable one; the caller
 * checks each.
 */
export async function pickPhotos(accepted: readonly string[] = ['image/*'], limit?: number): Promise<File[]> {
  const { photos } = await camera.pickImages({ limit, quality });
  if (!photos?.length) throw new Error('get photos failed');
  if (limit && photos.length > limit) throw new Error('uploadLimitError');

  const files = await Promise.all(
    photos.map(async ({ webPath, format }) => {
      const blob = await (await fetch(webPath)).blob();
      if (webPath.startsWith('blob:')) URL.revokeObjectURL(webPath);
      const start = new Uint8Array(await blob.slice(0, 12).arrayBuffer());
      const type = isHeic(start) ? 'heic' : formatOf(blob.type, format);
      return new File([blob], `photo.${type}`, { type });
    }),
  );
  if (!files.some(({ type }) => matches(`image/${type}`, accepted))) throw new Error('uploadErrorImageOnly');
  return files;
}
