import { SubmitButton } from '~/core/forms/SubmitButton';
import { useSaveForm } from '~/core/forms/useSaveForm';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { FileUpload } from '../../shell/useFileUpload';
import { CollectionFormFields } from '../shared/CollectionFormFields';
import { type CollectionForm, collectionRules, newCollectionForm } from '../shared/collectionForm';

interface CollectionCreateFormProps {
  upload: FileUpload;
  onSubmit: (form: CollectionForm) => Promise<void>;
}

export function CollectionCreateForm({ upload, onSubmit }: CollectionCreateFormProps) {
  const { t } = useTranslator('consoleCollectionCreate');
  const { showMessage } = useMessage();
  const { form, saving, submit } = useSaveForm<CollectionForm>({
    schema: collectionRules,
    defaultValues: newCollectionForm,
    async save(values) {
      await onSubmit(values);
      showMessage(t('createdCollectionSuccessful'), 'success');
    },
  });

  return (
    <ConsoleForm onSubmit={submit}>
      <CollectionFormFields form={form} upload={upload} nftDescription={t('issuanceOfNFTDesc')} />
      <SubmitButton disabled={!form.formState.isValid || upload.isSending} loading={saving}>
        {t('applyForIssuance')}
      </SubmitButton>
    </ConsoleForm>
  );
}
