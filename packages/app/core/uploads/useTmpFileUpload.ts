import { useRef, useState } from 'react';
import type { UploadResult } from './types';

/** Sends files to where the server takes them over from, once a mutation names their `tmpPath`. */
export function useTmpFileUpload(userId = '') {
  const [progress, setProgress] = useState(0);
  const running = useRef(0);
  const [uploading, setUploading] = useState(false);

  function count(change: 1 | -1) {
    running.current += change;
    // Several files may be on their way; the last to end ends it.
    setUploading(running.current > 0);
  }

  async function upload(file: Blob, keepsExtension = false): Promise<UploadResult> {
    let describe: () => Promise<UploadResult>;
    count(1);
    try {
      const { sendFile } = await import('./sendFile');
      describe = await sendFile({ userId, file, keepsExtension, onProgress: setProgress });
      setProgress(0);
    } finally {
      count(-1);
    }
    return describe();
  }

  return { upload, progress, uploading };
}
