import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { pickMediaFile } from '~/core/uploads/pickFile';
import { pickPhotos } from '~/core/uploads/pickPhoto';

const { limit, mimeTypes } = EnvironmentConfig.upload;

export type MediaKind = 'image' | 'sound' | 'video';

/** A picked photo has a mere word such as "jpeg" as its type. */
function faultOf({ type, size }: File) {
  if (!(mimeTypes.image as readonly string[]).includes(`image/${type}`)) return 'uploadErrorImageOnly';
  return size > limit.image ? 'uploadErrorMaximumSize' : undefined;
}

/**
 * Lets the artist choose files for a post, `most` at a time. A wrong one doesn't spoil the others: `faults` names the texts
 * that say why it was left out.
 */
export async function pickPostFiles(kind: MediaKind, most = 1) {
  if (kind !== 'image') return { files: [await pickMediaFile(kind === 'sound' ? 'audio' : kind)], faults: [] };
  const picked = await pickPhotos(mimeTypes.image, most);
  return {
    files: picked.filter((file) => !faultOf(file)),
    faults: [...new Set(picked.flatMap((file) => faultOf(file) ?? []))],
  };
}
