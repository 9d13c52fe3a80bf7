import { Directory, Encoding, Filesystem } from '@capacitor/filesystem';

async function ensureStoragePermission() {
  const { publicStorage } = await Filesystem.checkPermissions();
  if (publicStorage === 'granted' || publicStorage === 'denied') return publicStorage === 'granted';
  return (await Filesystem.requestPermissions()).publicStorage === 'granted';
}

/** Puts a text among the phone's documents. Gives nothing when the user doesn't let us. */
export async function writeDocumentFile(path: string, text: Blob) {
  if (!(await ensureStoragePermission())) return undefined;
  // The mark at the beginning, by which spreadsheets know the encoding, is part of the file.
  const data = new TextDecoder('utf-8', { ignoreBOM: true }).decode(await text.arrayBuffer());
  return Filesystem.writeFile({ path, data, directory: Directory.Documents, encoding: Encoding.UTF8 });
}
