import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { pickMediaFile } from '~/core/uploads/pickFile';
import { pickPhotos } from '~/core/uploads/pickPhoto';

const { limit, mimeTypes } = EnvironmentConfig.upload;

/** Of post with files. */
export type MediaKind = 'image' | 'sound' | 'video';

/** The type of a picked photo is a word: "jpeg". */
function faultOf({ type, size }: File) {
  if (!(mimeTypes.image as readonly string[]).includes(`image/${type}`)) return 'uploadErrorImageOnly';
  return size > limit.image ? 'uploadErrorMaximumSize' : undefined;
}

/** Files for a post, at most so many. Each stands for itself: `faults` names the texts that say why others are left out. */
export async function pickPostFiles(kind: MediaKind, most = 1) {
  if (kind !== 'image') return { files: [await pickMediaFile(kind === 'sound' ? 'audio' : kind)], faults: [] };
  const picked = await pickPhotos(mimeTypes.image, most);
  return {
    files: picked.filter((file) => !faultOf(file)),
    faults: [...new Set(picked.flatMap((file) => faultOf(file) ?? []))],
  };
}
