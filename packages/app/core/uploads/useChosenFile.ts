import { useState } from 'react';

interface Failures {
  /** Tells why nothing could be chosen … */
  onPickError?: (error: unknown) => void;
  /** … or why it didn't arrive. */
  onSendError: (error: unknown) => void;
}

/**
 * Lets the user choose a file and sends it at once. Resolves to undefined when no file has arrived; the user has been told why.
 * `sending` names the files that are still on their way: until the form has them, nothing may be saved.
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
