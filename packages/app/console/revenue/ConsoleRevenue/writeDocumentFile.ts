import { Directory, Encoding, Filesystem } from '@capacitor/filesystem';

async function ensureStoragePermission() {
  const { publicStorage } = await Filesystem.checkPermissions();
  if (publicStorage === 'granted' || publicStorage === 'denied') return publicStorage === 'granted';
  return (await Filesystem.requestPermissions()).publicStorage === 'granted';
}

/** Saves a text file among the phone's documents. Returns undefined when the user doesn't permit it. */
export async function writeDocumentFile(path: string, text: Blob) {
  if (!(await ensureStoragePermission())) return undefined;
  // Keeps the byte order mark, by which spreadsheets recognise the encoding.
  const data = new TextDecoder('utf-8', { ignoreBOM: true }).decode(await text.arrayBuffer());
  return Filesystem.writeFile({ path, data, directory: Directory.Documents, encoding: Encoding.UTF8 });
}
