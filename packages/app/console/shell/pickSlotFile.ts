import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { isPickCancelled } from '~/core/uploads/isPickCancelled';
import { pickAvatar, pickFile, pickMediaFile } from '~/core/uploads/pickFile';
import { pickPhoto } from '~/core/uploads/pickPhoto';
import type { ItemType } from '~/data/types/schema.generated';

/** Item types that have a file. "cover" is an image for anything else, "benefit" the song or video of a campaign's card. */
export type FileKind = Exclude<`${ItemType}`, 'merch' | 'ticket'> | 'cover' | 'benefit';

const { limit, mimeTypes } = EnvironmentConfig.upload;

/** A song or a video, each with a size limit of its own. */
function pickBenefit() {
  return pickFile([[...mimeTypes.audio, ...mimeTypes.video].join()], ({ mimeType, size }) => {
    const isVideo = mimeTypes.video.includes(mimeType as never);
    if (size > (isVideo ? limit.video[getPlatform()] : limit.audio)) throw new Error('uploadErrorMaximumSize');
    if (!isVideo && !mimeTypes.audio.includes(mimeType as never)) throw new Error('uploadErrorAudioOrVideoOnly');
  });
}

const pickers: Record<FileKind, () => Promise<File>> = {
  audio: () => pickMediaFile('audio'),
  video: () => pickMediaFile('video'),
  magazine: () => pickMediaFile('pdf'),
  image: () => pickPhoto(mimeTypes.wallpaper, 'Image'),
  wallpaper: () => pickPhoto(mimeTypes.wallpaper, 'Wallpaper'),
  cover: () => pickPhoto(mimeTypes.image),
  avatar: pickAvatar,
  benefit: pickBenefit,
};

/**
 * Lets the artist choose a file of this kind; undefined when the picker was closed without one. An error's message is a
 * translation key.
 */
export async function pickSlotFile(kind: FileKind): Promise<File | undefined> {
  try {
    return await pickers[kind]();
  } catch (error) {
    if (isPickCancelled(error)) return undefined;
    throw error;
  }
}
