import { Layout } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import type { ArtistUpdateItemInput } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { BottomBarButton } from '../../shell/BottomBarButton';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { ConsoleItemForm } from '../shared/itemForm';
import { ItemFormFields } from '../shared/ItemFormFields';
import { itemEditRules } from '../shared/itemRules';
import type { FileUpload } from '../../shell/useFileUpload';
import { updateItemInput } from './updateItemInput';

interface ConsoleItemEditFormProps {
  stored: ConsoleItemForm;
  upload: FileUpload;
  onSubmit: (inputs: ArtistUpdateItemInput) => Promise<unknown>;
  onLeave: () => void;
}

const formId = 'item-edit-form';

export function ConsoleItemEditForm({ stored, upload, onSubmit, onLeave }: ConsoleItemEditFormProps) {
  const { t } = useTranslator('consoleItemEdit');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<ConsoleItemForm>({
    schema: itemEditRules(stored.type),
    defaultValues: stored,
    values: stored,
    // The server's answer follows the cached one, when the artist may have begun to type.
    resetOptions: { keepDirtyValues: true },
  });

  // Once only: the form stays up until the next screen can be drawn.
  const [save, saving] = useOneAtATime(
    async (values: ConsoleItemForm) => {
      const inputs = updateItemInput(values, stored);
      if (JSON.stringify(inputs) !== JSON.stringify(updateItemInput(stored, stored))) {
        await onSubmit(inputs);
        showMessage(t('editItemSuccessful'), 'success');
      }
      onLeave();
    },
    { once: true },
  );
  const tellFailure = (error: unknown) => applyServerErrors(error, form, showError);

  return (
    <Layout.ContainerWithFixedBottomItem
      BottomItem={
        <BottomBarButton type="submit" form={formId} loading={saving} disabled={upload.isSending}>
          {t('save')}
        </BottomBarButton>
      }
      sx={{ px: 5, py: 6 }}
    >
      <ConsoleForm id={formId} onSubmit={form.handleSubmit((values) => save(values).catch(tellFailure))}>
        <ItemFormFields form={form} type={stored.type} upload={upload} membersOnly={t('membersOnly')} stored={stored} />
      </ConsoleForm>
    </Layout.ContainerWithFixedBottomItem>
  );
}
