/*
 * Connects the shared collection fields to the rules that validate them and to the caller's
 * `onSubmit`. The caller does the actual saving, and this form reports its success. The upload
 * state comes from outside as well, because both the fields and the submit button depend on it.
 */
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { FileUpload } from '../../shell/useFileUpload';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { CollectionFormFields } from '../shared/CollectionFormFields';
import { type CollectionForm, collectionRules, newCollectionForm } from '../shared/collectionForm';

interface CollectionCreateFormProps {
  upload: FileUpload;
  onSubmit: (form: CollectionForm) => Promise<void>;
}

export function CollectionCreateForm({ upload, onSubmit }: CollectionCreateFormProps) {
  const { t } = useTranslator('consoleCollectionCreate');
  const { showMessage } = useMessage();
  const { form, submit, button } = useSaveFormWhenValid<CollectionForm>({
    schema: collectionRules,
    defaultValues: newCollectionForm,
    // The message comes after the await, so a rejected `onSubmit` never shows it.
    async save(values) {
      await onSubmit(values);
      showMessage(t('createdCollectionSuccessful'), 'success');
    },
  });

  // `disabled` follows the spread of `button` and so replaces any value in there: the button is
  // blocked while a file is being sent.
  return (
    <ConsoleForm onSubmit={submit}>
      <CollectionFormFields form={form} upload={upload} nftDescription={t('issuanceOfNFTDesc')} />
      <SubmitButton {...button} disabled={upload.isSending}>
        {t('applyForIssuance')}
      </SubmitButton>
    </ConsoleForm>
  );
}
