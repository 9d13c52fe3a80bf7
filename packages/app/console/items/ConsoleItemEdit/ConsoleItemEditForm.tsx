import { Layout } from 'morvel-ui';
import { useMessage } from '~/core/messages/useMessage';
import type { ArtistUpdateItemInput } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { BottomBarButton } from '../../shell/BottomBarButton';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { useSaveForm } from '../../shell/useSaveForm';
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
  const { showMessage } = useMessage();
  const { form, saving, submit } = useSaveForm<ConsoleItemForm>({
    schema: itemEditRules(stored.type),
    stored,
    async save(values) {
      const inputs = updateItemInput(values, stored);
      if (JSON.stringify(inputs) !== JSON.stringify(updateItemInput(stored, stored))) {
        await onSubmit(inputs);
        showMessage(t('editItemSuccessful'), 'success');
      }
      onLeave();
    },
  });

  return (
    <Layout.ContainerWithFixedBottomItem
      BottomItem={
        <BottomBarButton type="submit" form={formId} loading={saving} disabled={upload.isSending}>
          {t('save')}
        </BottomBarButton>
      }
      sx={{ px: 5, py: 6 }}
    >
      <ConsoleForm id={formId} onSubmit={submit}>
        <ItemFormFields form={form} type={stored.type} upload={upload} membersOnly={t('membersOnly')} stored={stored} />
      </ConsoleForm>
    </Layout.ContainerWithFixedBottomItem>
  );
}
