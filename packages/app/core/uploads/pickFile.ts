import { registerPlugin } from '@capacitor/core';
import type { FilePickerPlugin, PickFilesResult } from '@capawesome/capacitor-file-picker';
import { FilePickerWeb } from '@capawesome/capacitor-file-picker/dist/esm/web';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getPlatform } from '../device/platform';

// A browser opens its file picker only right after a tap: the code for it can't come later.
const picker = registerPlugin<FilePickerPlugin>('FilePicker', { web: new FilePickerWeb() });

/** The picked file. Its bytes stay on the disk until it is uploaded. */
async function openFirst({ files: [file] }: PickFilesResult) {
  if (!file) throw new Error('interruptedUpload');
  const { blob, webPath = '', mimeType: type, name } = file;
  const content = blob ?? (await (await fetch(webPath)).blob());
  if (webPath.startsWith('blob:')) URL.revokeObjectURL(webPath);
  return new File([content], name, { type });
}

/** Lets the user pick a file of one of these MIME types; an entry may hold several, joined by commas. */
export async function pickFile(accepted: readonly string[]): Promise<File> {
  const types = accepted.flatMap((entry) => entry.split(',')).map((type) => type.trim());
  return openFirst(await picker.pickFiles({ types, limit: 1 }));
}

const { limit, mimeTypes } = EnvironmentConfig.upload;

/** Lets the user pick a PNG. Other images come from the camera's plug-in, which would convert it to a JPEG. */
export async function pickAvatar() {
  const file = await openFirst(await picker.pickImages({ limit: 1 }));
  if (file.type !== 'image/png') throw new Error('uploadErrorAvatarOnly');
  if (file.size > limit.image) throw new Error('uploadErrorMaximumSize');
  return file;
}

const kinds = {
  audio: { types: mimeTypes.audio, maxSize: limit.audio, wrongType: 'uploadErrorAudioOnly' },
  video: { types: mimeTypes.video, maxSize: limit.video[getPlatform()], wrongType: 'uploadErrorVideoOnly' },
  pdf: { types: mimeTypes.pdf, maxSize: limit.pdf, wrongType: 'uploadErrorPdfOnly' },
} as const;

/** Lets the user pick a file that can be uploaded. An error's message is the key of a text in "common". */
export async function pickMediaFile(kind: keyof typeof kinds) {
  const { types, maxSize, wrongType } = kinds[kind];
  const file = await pickFile(types);
  // In a browser the user can make the picker show files of all types.
  if (!(types as readonly string[]).includes(file.type)) throw new Error(wrongType);
  if (file.size > maxSize) throw new Error('uploadErrorMaximumSize');
  return file;
}
