/*
 * Collects the fields of a new item and saves them after a second confirmation. Submitting the
 * form merely validates it and opens the dialog; the dialog's button then starts the actual save.
 * The type selects the rules, the initial values and the fields, so all three agree. While a file
 * is being sent, the form's submit button is disabled.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useMessage } from '~/core/messages/useMessage';
import type { ItemType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { FileUpload } from '../../shell/useFileUpload';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { ItemFormFields } from '../shared/ItemFormFields';
import { type ConsoleItemForm, newItemForm } from '../shared/itemForm';
import { itemCreateRules } from '../shared/itemRules';

interface ConsoleItemCreateFormProps {
  type: ItemType;
  upload: FileUpload;
  onSubmit: (form: ConsoleItemForm) => Promise<void>;
}

export function ConsoleItemCreateForm({ type, upload, onSubmit }: ConsoleItemCreateFormProps) {
  const { t } = useTranslator('consoleItemCreate');
  const { showMessage } = useMessage();
  const [confirming, setConfirming] = useState(false);
  const { form, saving, submit, button } = useSaveFormWhenValid<ConsoleItemForm>({
    schema: itemCreateRules(type),
    defaultValues: newItemForm(type),
    // The message appears only if onSubmit succeeds. A failure passes on to the saving hook, but
    // the dialog closes in both cases, so the artist returns to the form with the entered values.
    async save(values) {
      try {
        await onSubmit(values);
        showMessage(t('createdItemSuccessful'), 'success');
      } finally {
        setConfirming(false);
      }
    },
  });

  // The dialog has no close handler while saving, so it can't be dismissed in the middle of a
  // request. The form's button has a submit handler of its own, separate from the dialog's button,
  // which lies outside the form element.
  return (
    <>
      <ConsoleForm onSubmit={form.handleSubmit(() => setConfirming(true))}>
        <ItemFormFields form={form} type={type} upload={upload} membersOnly={t('membersOnly')} />
        <SubmitButton {...button} disabled={upload.isSending}>
          {t('submit')}
        </SubmitButton>
      </ConsoleForm>
      <InformationModal
        open={confirming}
        onClose={saving ? undefined : () => setConfirming(false)}
        title={t('confirmSaveTitle')}
        content={t('confirmSaveDesc')}
        cancelText={t('cancel')}
        buttons={
          <Button size="large" loading={saving} onClick={submit} sx={{ width: 212 }}>
            {t('submit')}
          </Button>
        }
      />
    </>
  );
}
