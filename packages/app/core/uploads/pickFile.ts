import { registerPlugin } from '@capacitor/core';
import type { FilePickerPlugin, PickedFile, PickFilesResult } from '@capawesome/capacitor-file-picker';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getPlatform } from '../device/platform';
import { webFilePicker } from './webFilePicker';

// A browser opens its file picker only right after a tap: the code for it can't come later.
const picker = registerPlugin<FilePickerPlugin>('FilePicker', { web: webFilePicker });

/** Throws an error for a file that can't be uploaded. */
type FileCheck = (file: PickedFile) => void;

/**
 * The picked file. It is checked first, since a phone's shell reads it into memory. In a browser its bytes stay on the disk until
 * it is uploaded.
 */
async function openFirst({ files: [file] }: PickFilesResult, check: FileCheck) {
  if (!file) throw new Error('interruptedUpload');
  const { blob, webPath = '', mimeType: type, name } = file;
  check(file);
  return new File([blob ?? (await (await fetch(webPath)).blob())], name, { type });
}

/** Lets the user pick a file of one of these MIME types; an entry may hold several, joined by commas. */
export async function pickFile(accepted: readonly string[], check: FileCheck): Promise<File> {
  const types = accepted.flatMap((entry) => entry.split(',')).map((type) => type.trim());
  return openFirst(await picker.pickFiles({ types, limit: 1 }), check);
}

const { limit, mimeTypes } = EnvironmentConfig.upload;

/** Lets the user pick a PNG. Other images come from the camera's plug-in, which would convert it to a JPEG. */
export async function pickAvatar() {
  return openFirst(await picker.pickImages({ limit: 1 }), ({ mimeType, size }) => {
    if (mimeType !== 'image/png') throw new Error('uploadErrorAvatarOnly');
    if (size > limit.image) throw new Error('uploadErrorMaximumSize');
  });
}

const kinds = {
  audio: { types: mimeTypes.audio, maxSize: limit.audio, wrongType: 'uploadErrorAudioOnly' },
  video: { types: mimeTypes.video, maxSize: limit.video[getPlatform()], wrongType: 'uploadErrorVideoOnly' },
  pdf: { types: mimeTypes.pdf, maxSize: limit.pdf, wrongType: 'uploadErrorPdfOnly' },
} as const;

/** Lets the user pick a file that can be uploaded. An error's message is the key of a text in "common". */
export async function pickMediaFile(kind: keyof typeof kinds) {
  const { types, maxSize, wrongType } = kinds[kind];
  function check({ mimeType, size }: PickedFile) {
    // In a browser the user can make the picker show files of all types.
    if (!(types as readonly string[]).includes(mimeType)) throw new Error(wrongType);
    if (size > maxSize) throw new Error('uploadErrorMaximumSize');
  }
  // On iPhones `pickFiles` opens "Files", which doesn't have the films of the camera.
  const isInPhotos = kind === 'video' && getPlatform() === 'ios';
  return isInPhotos ? openFirst(await picker.pickVideos({ limit: 1 }), check) : pickFile(types, check);
}
