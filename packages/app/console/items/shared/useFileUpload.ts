import { useState } from 'react';
import { v4 as createId } from 'uuid';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { captureError } from '~/core/device/captureError';
import { useMessage } from '~/core/messages/useMessage';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { useMutation } from '~/data/client/useMutation';
import { CreateResourceDocument } from '~/data/documents/CreateResource.generated';
import { useTranslator } from '~/locales/useTranslator';
import type { AttachedFile } from './itemForm';
import { type FileKind, pickSlotFile } from './pickSlotFile';

interface UploadOptions {
  /** Whether the name under which the file is sent ends like its own. */
  keepsExtension?: boolean;
  /** Says so when the artist closes the picker without a choice. */
  tellsCancel?: boolean;
}

/**
 * Lets the artist choose a file and sends it at once. `isSending` lasts until the form has all of it: nothing must be
 * saved without its file. Failures are told in the words of the form's `texts`, or the common ones.
 */
export function useFileUpload(
  texts: 'consoleItemCreate' | 'consoleCollectionCreate' | 'consoleMissionCreate',
  { keepsExtension = true, tellsCancel = false }: UploadOptions = {},
) {
  const { t, i18n } = useTranslator();
  const { showError } = useMessage();
  const { user } = useCurrentUser();
  const { upload, progress } = useTmpFileUpload(user?.uid);
  const [createResource] = useMutation(CreateResourceDocument);
  const [sending, setSending] = useState(0);

  async function send(file: File, isRegistered: boolean): Promise<AttachedFile> {
    const { tmpPath, fileUrl } = await upload(file, keepsExtension);
    const name = createId();
    const attached = { resourceName: file.name, imageUploadPath: tmpPath };
    if (!isRegistered) return { ...attached, id: name, imageUrl: fileUrl };
    const { createResource: resource } = (await createResource({ variables: { name, filePath: tmpPath } })).data;
    if (!resource?.id) throw new Error('The server keeps no such file.');
    return { ...attached, id: resource.id, imageUrl: resource.uri ?? fileUrl };
  }

  /** `isRegistered`: the form sends the file's id, not its path. */
  async function onDrop(kind: FileKind, isRegistered = false): Promise<AttachedFile | undefined> {
    let file: File | undefined;
    try {
      file = await pickSlotFile(kind);
      if (!file && tellsCancel) showError(t('interruptedUpload'));
    } catch (error) {
      showError(i18n.t([(error as Error).message, 'interruptedUpload'], {}, texts));
    }
    if (!file) return undefined;

    setSending((count) => count + 1);
    try {
      return await send(file, isRegistered);
    } catch (error) {
      captureError(error, 'useFileUpload');
      showError(t('interruptedUpload'));
      return undefined;
    } finally {
      setSending((count) => count - 1);
    }
  }

  return { onDrop, progress, isSending: sending > 0 };
}

export type FileUpload = ReturnType<typeof useFileUpload>;
