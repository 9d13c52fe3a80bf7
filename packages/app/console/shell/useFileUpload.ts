import { v4 as createId } from 'uuid';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { useMutation } from '~/data/client/useMutation';
import { CreateResourceDocument } from './CreateResource.generated';
import type { FileKind } from './pickSlotFile';
import { type UploadTexts, usePickedFile } from './usePickedFile';

/** What a slot for a file shows and keeps. */
export interface AttachedFile {
  id: string;
  /** Stands in for what can't be looked at. */
  resourceName: string;
  imageUrl: string;
  /** Of a file that was just sent; one that is stored has none. */
  imageUploadPath?: string;
}

interface UploadOptions {
  /** Whether the name under which the file is sent ends like its own. */
  keepsExtension?: boolean;
  /** Says so when the artist closes the picker without a choice. */
  tellsCancel?: boolean;
}

/**
 * Lets the artist choose a file for a form and sends it at once. `isSending` lasts until the form has all of it:
 * nothing must be saved without its file.
 */
export function useFileUpload(texts: UploadTexts, { keepsExtension = true, tellsCancel }: UploadOptions = {}) {
  const { user } = useCurrentUser();
  const { upload, progress } = useTmpFileUpload(user?.uid);
  const [createResource] = useMutation(CreateResourceDocument);
  const { pick, sending } = usePickedFile(texts, { tellsCancel });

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
