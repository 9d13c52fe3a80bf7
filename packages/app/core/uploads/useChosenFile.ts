import { useState } from 'react';
import { getPlatform } from '../device/platform';

interface Failures {
  /** Shows why nothing could be picked … */
  onPickError?: (error: unknown) => void;
  /** … or why it couldn't be uploaded. */
  onSendError: (error: unknown) => void;
}

/**
 * Lets the user pick a file and uploads it at once. `chooseFile` resolves to undefined if the user cancels or it fails. `sending`
 * names the files that are still being uploaded: until the form has them, it must not be saved.
 */
export function useChosenFile({ onPickError, onSendError }: Failures) {
  const [sending, setSending] = useState<readonly string[]>([]);

  /** Keeps a name in `sending` while the work lasts. */
  async function track<Result>(name: string, work: Promise<Result>) {
    setSending((names) => [...names, name]);
    try {
      return await work;
    } finally {
      setSending((names) => names.toSpliced(names.indexOf(name), 1));
    }
  }

  async function chooseFile<Chosen, Sent>(
    pick: () => Promise<Chosen | null | undefined>,
    send: (chosen: Chosen) => Promise<Sent>,
    { name = '', isVideo = false } = {},
  ) {
    // An iPhone copies a video from its photos first, for up to a minute after the picker has closed. Other files don't count while
    // they are picked: the plug-in for photos may never answer, and the form could never be saved.
    const isCopied = isVideo && getPlatform() === 'ios';
    let chosen: Chosen | null | undefined;
    try {
      chosen = await (isCopied ? track(name, pick()) : pick());
    } catch (error) {
      onPickError?.(error);
    }
    if (!chosen) return undefined;

    try {
      return await track(name, send(chosen));
    } catch (error) {
      onSendError(error);
      return undefined;
    }
  }

  return { chooseFile, sending };
}
