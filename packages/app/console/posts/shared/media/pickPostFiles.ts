import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { pickMediaFile } from '~/core/uploads/pickFile';
import { pickPhotos } from '~/core/uploads/pickPhoto';

const { limit, mimeTypes } = EnvironmentConfig.upload;

export type MediaKind = 'image' | 'sound' | 'video';

/** The key of the error message for a photo of the wrong type or size. A picked photo's `type` is only a word such as "jpeg". */
function getPhotoError({ type, size }: File) {
  if (!(mimeTypes.image as readonly string[]).includes(`image/${type}`)) return 'uploadErrorImageOnly';
  return size > limit.image ? 'uploadErrorMaximumSize' : undefined;
}

/**
 * Lets the artist choose files for a post, `most` at a time. Unsuitable photos are left out, and `faults` has the keys of the
 * messages that say why.
 */
export async function pickPostFiles(kind: MediaKind, most = 1) {
  if (kind !== 'image') return { files: [await pickMediaFile(kind === 'sound' ? 'audio' : kind)], faults: [] };
  const picked = await pickPhotos(mimeTypes.image, most);
  return {
    files: picked.filter((file) => !getPhotoError(file)),
    faults: [...new Set(picked.flatMap((file) => getPhotoError(file) ?? []))],
  };
}
