import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import type { FileUpload } from '../../shell/useFileUpload';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { CollectionFormFields } from '../shared/CollectionFormFields';
import { type CollectionForm, collectionRules, newCollectionForm } from '../shared/collectionForm';

interface CollectionCreateFormProps {
  upload: FileUpload;
  onSubmit: (form: CollectionForm) => Promise<void>;
}

export function CollectionCreateForm({ upload, onSubmit }: CollectionCreateFormProps) {
  const { t } = useTranslator('consoleCollectionCreate');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<CollectionForm>({ schema: collectionRules, defaultValues: newCollectionForm });

  // Once only: the form stays up until the next screen can be drawn.
  const [create, creating] = useOneAtATime(
    async (values: CollectionForm) => {
      await onSubmit(values);
      showMessage(t('createdCollectionSuccessful'), 'success');
    },
    { once: true },
  );
  const tellFailure = (error: unknown) => applyServerErrors(error, form, showError);

  return (
    <ConsoleForm onSubmit={form.handleSubmit((values) => create(values).catch(tellFailure))}>
      <CollectionFormFields form={form} upload={upload} nftDescription={t('issuanceOfNFTDesc')} />
      <SubmitButton disabled={!form.formState.isValid || upload.isSending} loading={creating}>
        {t('applyForIssuance')}
      </SubmitButton>
    </ConsoleForm>
  );
}
