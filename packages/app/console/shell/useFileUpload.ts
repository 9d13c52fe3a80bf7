import { v4 as createId } from 'uuid';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { useMutation } from '~/data/client/useMutation';
import { CreateResourceDocument } from './CreateResource.generated';
import type { FileKind } from './pickSlotFile';
import { type UploadTexts, usePickedFile } from './usePickedFile';

/** The value of a form's file field. */
export interface AttachedFile {
  id: string;
  /** Shown for files that aren't images. */
  resourceName: string;
  imageUrl: string;
  /** Where a new file was uploaded to; a stored file has none. */
  imageUploadPath?: string;
}

interface UploadOptions {
  /** Whether the file keeps its extension when it is sent. */
  keepsExtension?: boolean;
  /** Shows a message when the artist closes the picker without a choice. */
  showsCancelMessage?: boolean;
}

/**
 * Lets the artist choose a file for a form and uploads it at once. `isSending` lasts until the form has the file; until then
 * nothing may be saved.
 */
export function useFileUpload(texts: UploadTexts, { keepsExtension = true, showsCancelMessage }: UploadOptions = {}) {
  const { user } = useCurrentUser();
  const { upload, progress } = useTmpFileUpload(user?.uid);
  const [createResource] = useMutation(CreateResourceDocument);
  const { pick, sending } = usePickedFile(texts, { showsCancelMessage });

  async function send(file: File, isRegistered: boolean): Promise<AttachedFile> {
    const { tmpPath, fileUrl } = await upload(file, keepsExtension);
    const name = createId();
    const attached = { resourceName: file.name, imageUploadPath: tmpPath };
    if (!isRegistered) return { ...attached, id: name, imageUrl: fileUrl };
    const { createResource: resource } = (await createResource({ variables: { name, filePath: tmpPath } })).data;
    if (!resource?.id) throw new Error('The server keeps no such file.');
    return { ...attached, id: resource.id, imageUrl: resource.uri ?? fileUrl };
  }

  return {
    /** `isRegistered`: the form sends the file's id, not its path. */
    onDrop: (kind: FileKind, isRegistered = false) => pick(kind, (file) => send(file, isRegistered)),
    progress,
    isSending: sending.length > 0,
  };
}

export type FileUpload = ReturnType<typeof useFileUpload>;
