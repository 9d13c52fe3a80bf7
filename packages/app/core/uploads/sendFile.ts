import { getDownloadURL, ref, type StorageError, uploadBytesResumable } from 'firebase/storage';
import { fileStorage } from './fileStorage';
import { stripLocation } from './stripLocation';
import type { UploadResult } from './types';
import { contentTypeOf, uploadPath } from './uploadTarget';

interface Sending {
  file: Blob;
  keepsExtension: boolean;
  /** From 0 to 100. */
  onProgress: (percent: number) => void;
}

async function send({ file, keepsExtension, onProgress }: Sending, content: Blob) {
  const target = ref(fileStorage(), uploadPath(file, keepsExtension));
  const transfer = uploadBytesResumable(target, content, { contentType: contentTypeOf(file) });
  // Firebase sends a chunk that broke off again from its beginning. The server has kept some of it and refuses that; after a
  // pause Firebase asks first how much has arrived.
  const pauseAndResume = () => transfer.pause() && transfer.resume();
  let sent = 0;
  transfer.on('state_changed', ({ bytesTransferred, totalBytes }) => {
    if (bytesTransferred < sent) pauseAndResume();
    sent = bytesTransferred;
    onProgress(Math.min(100, (bytesTransferred / totalBytes) * 100));
  });
  window.addEventListener('online', pauseAndResume);
  try {
    return (await transfer).ref;
  } finally {
    window.removeEventListener('online', pauseAndResume);
  }
}

/** Uploads a file. Returns a function that fetches its URL. */
export async function sendFile(sending: Sending): Promise<() => Promise<UploadResult>> {
  const content = await stripLocation(sending.file);
  const stored = await send(sending, content).catch((error: StorageError) => {
    // A chunk that arrived whole, but whose answer got lost, isn't noticed above. So the file goes once more, under a new name.
    if (error.status === 400) return send(sending, content);
    throw error;
  });
  return async () => ({ tmpPath: stored.fullPath, fileUrl: await getDownloadURL(stored) });
}
