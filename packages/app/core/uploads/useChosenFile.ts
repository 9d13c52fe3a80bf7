import { useState } from 'react';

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

  async function chooseFile<Chosen, Sent>(
    pick: () => Promise<Chosen | null | undefined>,
    send: (chosen: Chosen) => Promise<Sent>,
    name = '',
  ) {
    let chosen: Chosen | null | undefined;
    try {
      chosen = await pick();
    } catch (error) {
      onPickError?.(error);
    }
    if (!chosen) return undefined;

    setSending((names) => [...names, name]);
    try {
      return await send(chosen);
    } catch (error) {
      onSendError(error);
      return undefined;
    } finally {
      setSending((names) => names.toSpliced(names.indexOf(name), 1));
    }
  }

  return { chooseFile, sending };
}
