import { useRef, useState } from 'react';
import type { UploadResult } from './types';

/** Sends files to a temporary place. The server keeps those whose `tmpPath` a mutation names. */
export function useTmpFileUpload(userId = '') {
  const [progress, setProgress] = useState(0);
  const running = useRef(0);
  const [uploading, setUploading] = useState(false);

  function count(change: 1 | -1) {
    running.current += change;
    // Several files may be on their way: it ends with the last one.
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
