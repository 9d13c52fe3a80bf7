/** A file that the server may take over from the place for uploads. */
export interface UploadResult {
  tmpPath: string;
  /** For a preview. */
  fileUrl: string;
}
