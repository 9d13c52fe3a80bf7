/** An uploaded file, which a mutation can name by its `tmpPath`. */
export interface UploadResult {
  tmpPath: string;
  /** For a preview. */
  fileUrl: string;
}
