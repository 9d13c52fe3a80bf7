/*
 * Lets the user add or remove the sound of a wallpaper or an avatar. The choice is kept in two
 * form fields, the attachment that the slot shows and its id.
 */
import { asUserInput } from '~/core/forms/asUserInput';
import { ItemType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { FileSlot } from '../../shell/FileSlot';
import { useFileField } from '../../shell/useFileField';
import type { AttachedFile, FileUpload } from '../../shell/useFileUpload';
import type { ItemForm } from './itemForm';
import { OptionalPart } from './OptionalPart';

interface ItemAudioUploaderProps {
  form: ItemForm;
  type: ItemType;
  upload: FileUpload;
  /**
   * A new item refers to the file by its id. A stored one sends the upload path instead, as
   * updateItemInput does.
   */
  isNew: boolean;
}

/** The slot for a wallpaper's music or an avatar's voice. */
export function ItemAudioUploader({ form, type, upload, isNew }: ItemAudioUploaderProps) {
  const { t } = useTranslator('consoleItemCreate');
  const file = useFileField(form, 'resource');
  // Any type but an avatar ends up with the wallpaper's field, so ItemFormFields asks hasSound
  // before it renders this.
  const id = type === ItemType.Avatar ? 'avatarResources.voiceResourceId' : 'wallpaperResources.audioResourceId';

  // Both fields must change together, or the slot would show one file while the id names another.
  function change(next: AttachedFile | null) {
    form.setValue('resource', next, asUserInput);
    form.setValue(id, next?.id ?? '', asUserInput);
  }

  return (
    <OptionalPart title={t('contentAudioLabel')}>
      <FileSlot
        t={t}
        type="audio"
        kind="audio"
        description={t('audioUploaderDescription')}
        upload={upload}
        isRegistered={isNew}
        file={file}
        onChange={change}
      />
    </OptionalPart>
  );
}
