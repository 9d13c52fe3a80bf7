export type UploadKind = 'image' | 'audio' | 'video' | 'pdf';

/** MIME types that the drop area accepts. */
export const acceptMimeTypes: Record<UploadKind, string[]> = {
  image: ['image/jpeg', 'image/png'],
  audio: ['audio/mp3', 'audio/wav', 'audio/mpeg'],
  video: ['video/mp4'],
  pdf: ['application/pdf'],
};

const megabyte = 1_000_000;

/** Largest file that the drop area takes, in bytes. Screens that pick files themselves have limits of their own. */
export const uploadFileMaxSize: Record<UploadKind, number> = {
  image: 10 * megabyte,
  pdf: 20 * megabyte,
  audio: 200 * megabyte,
  video: 500 * megabyte,
};
