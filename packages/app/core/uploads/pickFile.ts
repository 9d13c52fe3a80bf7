import { registerPlugin } from '@capacitor/core';
import type { FilePickerPlugin } from '@capawesome/capacitor-file-picker';
import { FilePickerWeb } from '@capawesome/capacitor-file-picker/dist/esm/web';
import type { PickedFile } from './types';

// As with photos, a browser opens its picker only right after a tap.
const picker = registerPlugin<FilePickerPlugin>('FilePicker', { web: new FilePickerWeb() });

/** A file of one of these MIME types; an entry may hold several, joined by commas. */
export async function pickFile(accepted: readonly string[]): Promise<PickedFile> {
  const types = accepted.flatMap((entry) => entry.split(',')).map((type) => type.trim());
  const { files } = await picker.pickFiles({ types, limit: 1, readData: true });
  const [file] = files;
  if (!file?.data) throw new Error('interruptedUpload');
  const { data, mimeType, size, name } = file;
  return { data, mimeType, size, name };
}
