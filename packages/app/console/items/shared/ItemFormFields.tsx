/*
 * Lays out the item form for new and for stored items, with the fields of the given type placed
 * among the shared ones. All parts work on the same form object, so no value is kept here.
 */
import Stack from '@mui/material/Stack';
import { ToggleInputField } from 'morvel-ui';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { ItemType } from '~/data/types/schema.generated';
import type { FileUpload } from '../../shell/useFileUpload';
import { ItemAudioUploader } from './ItemAudioUploader';
import { ItemFormTextField } from './ItemFormTextField';
import { ItemIssuedNumberSection, ItemPriceSection, ItemPurchaseLimitSection } from './ItemNumberSections';
import { ItemResourceUploader } from './ItemResourceUploader';
import { ItemThumbnailUploader } from './ItemThumbnailUploader';
import { type ConsoleItemForm, hasSound, type ItemForm } from './itemForm';
import { MerchDeadlineSection } from './MerchDeadlineSection';
import { TicketExpirationSection } from './TicketExpirationSection';

interface ItemFormFieldsProps {
  form: ItemForm;
  type: ItemType;
  upload: FileUpload;
  /**
   * The title of the switch for isPremium, worded by the caller.
   */
  membersOnly: string;
  /** The stored item. Its numbers come back when they are switched off and on again. */
  stored?: ConsoleItemForm;
}

/** The fields that all types of item share, and those of this type. */
export function ItemFormFields({ form, type, upload, membersOnly, stored }: ItemFormFieldsProps) {
  // Subscribes to this one field. The switch is controlled, so without the subscription it
  // wouldn't move when setValue changes the form.
  const isPremium = useWatch({ control: form.control, name: 'isPremium' });
  // A ticket keeps its description in its metadata, so the same text field is bound to another
  // path for it.
  const isTicket = type === ItemType.Ticket;
  // Leaving out stored makes the item count as new, and the sound is then registered under an id.
  // An edit form must therefore hand it in.
  const files = { form, type, upload, isNew: !stored };
  // Tickets and merch get no uploader for a main file. A stored limit of null is passed on as
  // undefined, just as for a new item, so the number sections never see null.
  return (
    <Stack spacing={6}>
      {!isTicket && type !== ItemType.Merch && <ItemResourceUploader {...files} />}
      {hasSound(type) && <ItemAudioUploader {...files} />}
      <div>
        <ItemFormTextField form={form} name="title" />
      </div>
      <ItemPriceSection form={form} defaultPrice={stored?.price} />
      <div>
        <ItemFormTextField form={form} name={isTicket ? 'metadata.ticket.description' : 'description'} type="textarea" />
      </div>
      {isTicket && (
        <>
          <div>
            <ItemFormTextField form={form} name="metadata.ticket.note" type="textarea" />
          </div>
          <TicketExpirationSection form={form} />
        </>
      )}
      {type === ItemType.Merch && <MerchDeadlineSection form={form} />}
      <ItemIssuedNumberSection form={form} defaultNumber={stored?.issuedNumber ?? undefined} />
      <ItemPurchaseLimitSection form={form} defaultNumber={stored?.purchaseLimitByUser ?? undefined} />
      <ToggleInputField
        content={{ title: membersOnly }}
        checked={isPremium}
        onChange={(_, checked) => form.setValue('isPremium', checked, asUserInput)}
        sx={{ px: 0, pb: 0 }}
      />
      <ItemThumbnailUploader {...files} />
    </Stack>
  );
}
