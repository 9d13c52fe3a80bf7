/*
 * Edits a stored item and sends an update only if something changed. The rules and fields depend
 * on the stored type, which the form can't change. On submit, the values become an update input,
 * which is compared, sent if needed, and then the screen is left.
 */
import { differs } from '~/core/forms/differs';
import { useSaveForm } from '~/core/forms/useSaveForm';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { useMessage } from '~/core/messages/useMessage';
import type { ArtistUpdateItemInput } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { EditForm } from '../../shell/EditForm';
import type { FileUpload } from '../../shell/useFileUpload';
import { ItemFormFields } from '../shared/ItemFormFields';
import type { ConsoleItemForm } from '../shared/itemForm';
import { itemEditRules } from '../shared/itemRules';
import { updateItemInput } from './updateItemInput';

interface ConsoleItemEditFormProps {
  record: StoredRecord<ConsoleItemForm>;
  upload: FileUpload;
  onSubmit: (inputs: ArtistUpdateItemInput) => Promise<unknown>;
  onLeave: () => void;
}

export function ConsoleItemEditForm({ record, upload, onSubmit, onLeave }: ConsoleItemEditFormProps) {
  const { t } = useTranslator('consoleItemEdit');
  const { showMessage } = useMessage();
  const { stored } = record;
  const { form, saving, submit } = useSaveForm<ConsoleItemForm>({
    schema: itemEditRules(stored.type),
    record,
    // Takes the latest stored values as an argument, so the comparison doesn't rely on those from
    // the last render.
    async save(values, latest) {
      const inputs = updateItemInput(values, latest);
      // Both sides go through updateItemInput, so they are compared in the form that would be
      // sent. If only the title was edited, the inputs differ and are sent; if nothing was, there
      // is no request and no message.
      if (differs(inputs, updateItemInput(latest, latest))) {
        await onSubmit(inputs);
        showMessage(t('editItemSuccessful'), 'success');
      }
      // Reached with or without a change, but not if onSubmit rejects.
      onLeave();
    },
  });

  return (
    <EditForm action={t('save')} saving={saving} disabled={upload.isSending} onSubmit={submit}>
      <ItemFormFields form={form} type={stored.type} upload={upload} membersOnly={t('membersOnly')} stored={stored} />
    </EditForm>
  );
}
