import { useState } from 'react';
import { Button, InformationModal } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';

import { useMessage } from '~/core/messages/useMessage';
import type { ItemType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { type ConsoleItemForm, newItemForm } from '../shared/itemForm';
import { ItemFormFields } from '../shared/ItemFormFields';
import { itemCreateRules } from '../shared/itemRules';
import type { FileUpload } from '../../shell/useFileUpload';

interface ConsoleItemCreateFormProps {
  type: ItemType;
  upload: FileUpload;
  onSubmit: (form: ConsoleItemForm) => Promise<void>;
}

export function ConsoleItemCreateForm({ type, upload, onSubmit }: ConsoleItemCreateFormProps) {
  const { t } = useTranslator('consoleItemCreate');
  const { showError, showMessage } = useMessage();
  const [confirming, setConfirming] = useState(false);
  const [isCreated, setIsCreated] = useState(false);
  const form = useSchemaForm<ConsoleItemForm>({ schema: itemCreateRules(type), defaultValues: newItemForm(type) });

  const [create, creating] = useOneAtATime(
    async (values: ConsoleItemForm) => {
      try {
        await onSubmit(values);
        // The form stays up until the next screen can be drawn.
        setIsCreated(true);
        showMessage(t('createdItemSuccessful'), 'success');
      } catch (error) {
        applyServerErrors(error, form, showError);
      }
      setConfirming(false);
    },
    { open: confirming },
  );

  return (
    <>
      <ConsoleForm onSubmit={form.handleSubmit(() => setConfirming(true))}>
        <ItemFormFields form={form} type={type} upload={upload} membersOnly={t('membersOnly')} />
        <SubmitButton disabled={!form.formState.isValid || upload.isSending || creating || isCreated}>{t('submit')}</SubmitButton>
      </ConsoleForm>
      <InformationModal
        open={confirming}
        onClose={() => creating || setConfirming(false)}
        title={t('confirmSaveTitle')}
        content={t('confirmSaveDesc')}
        cancelText={t('cancel')}
        buttons={
          <Button size="large" loading={creating} onClick={form.handleSubmit(create)} sx={{ width: 212 }}>
            {t('submit')}
          </Button>
        }
      />
    </>
  );
}
