import mime from 'mime';
import type { PickedFile } from './types';

/** With ":userId" in it, each user would have a folder of their own. */
const userTmpDir = '/tmp/';

export type PickedPhoto = Blob;

/** A picked photo's type is a word ("jpeg"), that of a cropped one a MIME type. */
const extensionOf = (file: PickedPhoto | PickedFile) => {
  if ('mimeType' in file) return mime.getExtension(file.mimeType) ?? '';
  return file.type === 'jpeg' ? 'jpg' : file.type;
};

/** Where a file goes: a name that nobody guesses, with its extension on request. */
export function uploadPath(userId: string, file: PickedPhoto | PickedFile, keepsExtension: boolean) {
  const name = Math.round(Math.random() * 1e9);
  const suffix = keepsExtension ? `.${extensionOf(file)}` : '';
  return `${userTmpDir.replace(':userId', userId)}/${name}${suffix}`.replace(/\/+/g, '/');
}

/** Nothing where the file's own type is right as it is. */
export const contentTypeOf = (file: PickedPhoto) => mime.getType(file.type) ?? undefined;
