import Box from '@mui/material/Box';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { styleMixins } from '~/core/frame/styleMixins';
import { useMessage } from '~/core/messages/useMessage';
import type { ArtistUpdateItemInput } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { ConsoleItemForm } from '../shared/itemForm';
import { ItemFormFields } from '../shared/ItemFormFields';
import { itemEditRules } from '../shared/itemRules';
import type { ItemFileUpload } from '../shared/useItemFileUpload';
import { ConsoleItemEditSaveBar } from './ConsoleItemEditSaveBar';
import { updateItemInput } from './updateItemInput';

interface ConsoleItemEditFormProps {
  stored: ConsoleItemForm;
  upload: ItemFileUpload;
  onSubmit: (inputs: ArtistUpdateItemInput) => Promise<unknown>;
  onLeave: () => void;
}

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
  const [save, saving] = useOneAtATime(async (values: ConsoleItemForm) => {
    const inputs = updateItemInput(values, stored);
    if (JSON.stringify(inputs) !== JSON.stringify(updateItemInput(stored, stored))) {
      await onSubmit(inputs);
      showMessage(t('editItemSuccessful'), 'success');
    }
    onLeave();
  }, true);
  const tellFailure = (error: unknown) => applyServerErrors(error, form, showError);

  return (
    <Box sx={{ display: 'grid', gridTemplateRows: 'minmax(0, 1fr) auto', height: '100%' }}>
      <Box sx={{ overflowY: 'auto', px: 5, py: 6, ...styleMixins.hideScrollbar() }}>
        <ConsoleForm id="item-edit-form" onSubmit={form.handleSubmit((values) => save(values).catch(tellFailure))}>
          <ItemFormFields form={form} type={stored.type} upload={upload} membersOnly={t('membersOnly')} stored={stored} />
        </ConsoleForm>
      </Box>
      <ConsoleItemEditSaveBar loading={saving} disabled={upload.isSending} />
    </Box>
  );
}
