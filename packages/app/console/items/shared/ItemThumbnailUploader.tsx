/*
 * Lets the artist choose the card's shape and upload its front and back images. The shape comes
 * from the form's `thumbnailType`, except for avatars, and both slots share it. Each change writes
 * the file to show and its upload path, and for a stored item also marks a removal. The back sits
 * in an OptionalPart, as no rule asks for it.
 */
import Stack from '@mui/material/Stack';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { ItemThumbnailType, ItemType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ChoiceButtons } from '../../shell/ChoiceButtons';
import { FileSlot } from '../../shell/FileSlot';
import { FormSection } from '../../shell/FormSection';
import { useFileField } from '../../shell/useFileField';
import type { AttachedFile, FileUpload } from '../../shell/useFileUpload';
import type { ItemForm } from './itemForm';
import { OptionalPart } from './OptionalPart';

interface ItemThumbnailUploaderProps {
  form: ItemForm;
  type: ItemType;
  upload: FileUpload;
  isNew: boolean;
}

const { Rectangle, Square, Passthrough } = ItemThumbnailType;

/** The slots for the images on both sides of an item's card. */
export function ItemThumbnailUploader({ form, type, upload, isNew }: ItemThumbnailUploaderProps) {
  const { t } = useTranslator('consoleItemCreate');
  const { control, formState, setValue } = form;
  // Choosing another shape writes only `thumbnailType`; images already in the form stay.
  const chosen = useWatch({ control, name: 'thumbnailType' });
  const front = useFileField(form, 'thumbnailResource');
  const back = useFileField(form, 'thumbnailBackResource');
  const isAvatar = type === ItemType.Avatar;
  // Avatars use Passthrough whatever the form holds, which is why they get no shape buttons.
  const shape = isAvatar ? Passthrough : chosen;
  // Without one of these shapes there is no description text to look up, so both slots are left
  // out until the artist picks a shape.
  const hasSlots = shape === Rectangle || shape === Square || shape === Passthrough;

  // The form sends the path of a new image here, not an id as for the main file. Removing the
  // image of a stored item leaves an empty path and a true `editThumbnail`, which itemEditRules
  // reports as an error until a new image is added.
  function changeFront(file: AttachedFile | null) {
    setValue('thumbnailResource', file, asUserInput);
    if (!file && !isNew) setValue('editThumbnail', true, asUserInput);
    setValue('thumbnail', file?.imageUploadPath ?? '', asUserInput);
  }
  // Works like changeFront, but `editThumbnailBack` makes nothing required: itemRules accepts an
  // empty back image whether it is set or not.
  function changeBack(file: AttachedFile | null) {
    setValue('thumbnailBackResource', file, asUserInput);
    if (!file && !isNew) setValue('editThumbnailBack', true, asUserInput);
    setValue('thumbnailBack', file?.imageUploadPath ?? '', asUserInput);
  }

  const slot = { t, type: 'image', kind: 'image', shape, upload } as const;
  return (
    <FormSection title={t('thumbnailLabel')}>
      <Stack spacing={5}>
        {!isAvatar && (
          <ChoiceButtons
            choices={[
              { value: Rectangle, label: t('rectangle') },
              { value: Square, label: t('square') },
            ]}
            value={chosen}
            onChange={(next) => setValue('thumbnailType', next, asUserInput)}
          />
        )}
        {hasSlots && (
          <>
            <div>
              <FileSlot
                {...slot}
                description={t(`${shape}ThumbnailUploaderDescription`)}
                file={front}
                onChange={changeFront}
                error={formState.errors.thumbnail}
              />
            </div>
            <OptionalPart title={t('thumbnailBackLabel')}>
              <FileSlot
                {...slot}
                description={t(`${shape}ThumbnailUploaderDescription`)}
                file={back}
                onChange={changeBack}
                error={formState.errors.thumbnailBack}
              />
            </OptionalPart>
          </>
        )}
      </Stack>
    </FormSection>
  );
}
