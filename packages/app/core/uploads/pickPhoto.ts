import type { CameraPlugin } from '@capacitor/camera';
import { CameraResultType, CameraSource } from '@capacitor/camera/dist/esm/definitions';
import { CameraWeb } from '@capacitor/camera/dist/esm/web';
import { registerPlugin } from '@capacitor/core';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

// A browser opens its file picker only right after a tap: the code for it can't come later.
const camera = registerPlugin<CameraPlugin>('Camera', { web: new CameraWeb() });

const matches = (mimeType: string, accepted: readonly string[]) => accepted.some((type) => new RegExp(type, 'i').test(mimeType));

/** iPhones write each photo anew. By themselves they take 100, which makes it several times as large. */
const quality = 90;

/** The plug-in calls every other picture a "jpeg" in a browser, one from an iPhone too. */
const formatOf = (mimeType: string, told: string) => /^image\/([\w.+-]+)/.exec(mimeType)?.[1] ?? told;

/**
 * Recognises the format of an iPhone's photos by its first bytes. Browsers that don't know it tell no type, or that of a
 * similar format.
 */
const isHeic = (bytes: Uint8Array) => /^ftyp(hei|mif1)/.test(String.fromCharCode(...bytes.subarray(4, 12)));

/** A photo that can be uploaded; its `type` is a word such as "jpeg". Failures name their text in "common". */
export async function pickPhoto(accepted: readonly string[] = ['image/*'], kind = 'Image'): Promise<File> {
  const { dataUrl, format } = await camera.getPhoto({
    source: CameraSource.Photos,
    resultType: CameraResultType.DataUrl,
    allowEditing: true,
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
 * Several photos, in the order in which they were picked. Unsuitable ones come along when there is a suitable one;
 * the caller looks at each.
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
