/*
 * Lets the artist choose or remove the picture of a collection. FileSlot reports each change,
 * which goes into two form fields at once, while the error shown is that of thumbnailPath, the
 * field the rules check.
 */
import Typography from '@mui/material/Typography';
import { asUserInput } from '~/core/forms/asUserInput';
import { useTranslator } from '~/locales/useTranslator';
import { FileSlot } from '../../shell/FileSlot';
import { useFileField } from '../../shell/useFileField';
import type { AttachedFile, FileUpload } from '../../shell/useFileUpload';
import type { CollectionFormReturn } from './collectionForm';

export function CollectionThumbnailField({ form, upload }: { form: CollectionFormReturn; upload: FileUpload }) {
  const { t } = useTranslator('consoleCollectionCreate');
  const file = useFileField(form, 'thumbnailResource');

  // Both fields have to change together: the resource is what the slot shows, the path is what
  // gets sent. Removing the picture sets the path to an empty string, which the rules refuse.
  function change(next: AttachedFile | null) {
    form.setValue('thumbnailResource', next, asUserInput);
    form.setValue('thumbnailPath', next?.imageUploadPath ?? '', asUserInput);
  }

  return (
    <FileSlot
      title={t('thumbnailPathTitle')}
      note={
        <Typography variant="body2" sx={{ color: 'text.secondary' }}>
          {t('thumbnailPathContentNode')}
        </Typography>
      }
      description={t('thumbnailPathDescription')}
      t={t}
      kind="cover"
      type="image"
      shape="collection"
      upload={upload}
      file={file}
      onChange={change}
      error={form.formState.errors.thumbnailPath}
    />
  );
}
