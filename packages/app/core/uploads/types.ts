/** A file that the server may take over from the place for uploads. */
export interface UploadResult {
  tmpPath: string;
  /** For a preview. */
  fileUrl: string;
}

/** A file that isn't a photo, as `pickFile` gives it. */
export interface PickedFile {
  /** Base64, without a data address' beginning. */
  data: string;
  mimeType: string;
  /** In bytes. */
  size: number;
  name: string;
}
