/*
 * Shows the one upload slot for an item's main file and writes the result to the form. The item's
 * type selects an entry of `slots`, which names the three form fields involved: the file to show,
 * the id to send and the flag for a removed file. A change updates them together, so that the
 * slot, the saved values and the edit rules agree.
 */
import { get } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { ItemType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { FileSlot } from '../../shell/FileSlot';
import { useFileField } from '../../shell/useFileField';
import type { AttachedFile, FileUpload } from '../../shell/useFileUpload';
import type { ItemForm } from './itemForm';

interface ItemResourceUploaderProps {
  form: ItemForm;
  type: ItemType;
  upload: FileUpload;
  isNew: boolean;
}

/**
 * Spread into the image, wallpaper and avatar slots, which all show a square picture.
 */
const imageSlot = { type: 'image', shape: 'square' } as const;
const mainFile = { preview: 'resource', id: 'resourceId', flag: 'editResource' } as const;

/** Where the form keeps the main file of each type, and how the slot shows it. */
const slots = {
  audio: { ...mainFile, type: 'audio', shape: undefined },
  video: { ...mainFile, type: 'video', shape: undefined },
  magazine: { ...mainFile, type: 'pdf', shape: undefined },
  image: { ...mainFile, ...imageSlot },
  wallpaper: {
    ...imageSlot,
    preview: 'wallpaperResource',
    id: 'wallpaperResources.wallpaperResourceId',
    flag: 'editWallpaperResources',
  },
  avatar: { ...imageSlot, preview: 'avatarResource', id: 'avatarResources.avatarResourceId', flag: 'editAvatarResource' },
} as const;

/** The slot for an item's main file. */
export function ItemResourceUploader({ form, type, upload, isNew }: ItemResourceUploaderProps) {
  const { t } = useTranslator('consoleItemCreate');
  // The type comes from the URL, which may name one that doesn't exist.
  const kind = type in slots ? (type as keyof typeof slots) : ItemType.Image;
  // `slot` keeps what is left, `type` and `shape`, which goes straight to FileSlot.
  const { preview, id, flag, ...slot } = slots[kind];
  const file = useFileField(form, preview);

  // Removing the file of a stored item sets the flag, which makes itemEditRules demand a new id.
  // The flag stays true after a new file is chosen; the rule then passes because the id is filled.
  function change(next: AttachedFile | null) {
    form.setValue(preview, next, asUserInput);
    if (!next && !isNew) form.setValue(flag, true, asUserInput);
    form.setValue(id, next?.id ?? '', asUserInput);
  }

  return (
    <FileSlot
      t={t}
      {...slot}
      title={t(`${kind}UploaderTitle`)}
      description={t(`${kind}UploaderDescription`)}
      kind={kind}
      upload={upload}
      isRegistered={isNew}
      file={file}
      onChange={change}
      error={get(form.formState.errors, id)}
    />
  );
}
