import mime from 'mime';
import { v4 as createId } from 'uuid';

/** The type of a picked photo is a word ("jpeg"), that of every other file a MIME type. */
function extensionOf(file: Blob) {
  const { type } = file;
  if (!type.includes('/')) return type === 'jpeg' ? 'jpg' : type;
  // A type may have several extensions; the first one of an MP3 is "mpga".
  const own = file instanceof File && mime.getType(file.name) === type ? file.name.split('.').at(-1) : undefined;
  return own ?? mime.getExtension(type) ?? '';
}

/** The storage path of an upload, with a name that nobody can guess; with its extension on request. */
export function uploadPath(file: Blob, keepsExtension: boolean) {
  const suffix = keepsExtension ? `.${extensionOf(file)}` : '';
  return `/tmp/${createId()}${suffix}`;
}

/** A photo's MIME type, since its own type is a mere word. Undefined where the file's own type is right. */
export const contentTypeOf = ({ type }: Blob) => (type.includes('/') ? undefined : (mime.getType(type) ?? undefined));
