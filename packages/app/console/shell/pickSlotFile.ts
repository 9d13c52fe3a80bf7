import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { isPickCancelled, pickFile } from '~/core/uploads/pickFile';
import { pickPhoto } from '~/core/uploads/pickPhoto';
import type { ItemType } from '~/data/types/schema.generated';

/** The types of item that have a file; "cover" is another thing's picture, "benefit" what a contest's card brings along. */
export type FileKind = Exclude<`${ItemType}`, 'merch' | 'ticket'> | 'cover' | 'benefit';

const { limit, mimeTypes } = EnvironmentConfig.upload;

async function pickDocument(accepted: readonly string[], kind: string) {
  const file = await pickFile(accepted);
  // A browser's picker can be talked into showing every file.
  if (!accepted.includes(file.type)) throw new Error(`uploadError${kind}Only`);
  return file;
}

/** A sound or a film; each has a limit of its own. */
async function pickBenefit() {
  const file = await pickFile([[...mimeTypes.audio, ...mimeTypes.video].join()]);
  const isVideo = mimeTypes.video.includes(file.type as never);
  if (file.size > (isVideo ? limit.video[getPlatform()] : limit.audio)) throw new Error('uploadErrorMaximumSize');
  if (!isVideo && !mimeTypes.audio.includes(file.type as never)) throw new Error('uploadErrorAudioOrVideoOnly');
  return file;
}

const pickers: Record<FileKind, { pick: () => Promise<File>; most: number }> = {
  audio: { pick: () => pickDocument(mimeTypes.audio, 'Audio'), most: limit.audio },
  video: { pick: () => pickDocument(mimeTypes.video, 'Video'), most: limit.video[getPlatform()] },
  magazine: { pick: () => pickDocument(mimeTypes.pdf, 'Pdf'), most: limit.pdf },
  image: { pick: () => pickPhoto(mimeTypes.wallpaper, 'Image'), most: limit.image },
  wallpaper: { pick: () => pickPhoto(mimeTypes.wallpaper, 'Wallpaper'), most: limit.image },
  cover: { pick: () => pickPhoto(mimeTypes.image), most: limit.image },
  avatar: { pick: () => pickPhoto(['image/png'], 'Avatar'), most: limit.image },
  benefit: { pick: pickBenefit, most: Number.POSITIVE_INFINITY },
};

/** One file for a slot of this kind, or nothing when the artist chooses none. Failures name their text. */
export async function pickSlotFile(kind: FileKind): Promise<File | undefined> {
  const { pick, most } = pickers[kind];
  try {
    const file = await pick();
    if (file.size > most) throw new Error('uploadErrorMaximumSize');
    return file;
  } catch (error) {
    if (isPickCancelled(error)) return undefined;
    throw error;
  }
}
