import { useEffect, useRef, useState } from 'react';
import { handleChunkLoadError } from '../router/handleChunkLoadError';
import type { UploadResult } from './types';

let loading: Promise<typeof import('./sendFile')> | undefined;

function loadSender() {
  loading ??= import('./sendFile').catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

/** Uploads files to temporary storage. The server keeps those whose `tmpPath` a mutation names. */
export function useTmpFileUpload(userId = '') {
  const [progress, setProgress] = useState(0);
  const running = useRef(0);
  const [uploading, setUploading] = useState(false);

  useEffect(() => {
    // Loaded early, but not for guests: a form may be open for days, and after a release the server no longer has the bundles of
    // the one before.
    if (userId) loadSender().catch(handleChunkLoadError); // nothing is filled in yet
  }, [userId]);

  function count(change: 1 | -1) {
    running.current += change;
    // Several files may be uploading: it ends with the last one.
    setUploading(running.current > 0);
  }

  async function upload(file: Blob, keepsExtension = false): Promise<UploadResult> {
    let getResult: () => Promise<UploadResult>;
    count(1);
    try {
      const { sendFile } = await loadSender();
      getResult = await sendFile({ file, keepsExtension, onProgress: setProgress });
      setProgress(0);
    } finally {
      count(-1);
    }
    return getResult();
  }

  return { upload, progress, uploading };
}
