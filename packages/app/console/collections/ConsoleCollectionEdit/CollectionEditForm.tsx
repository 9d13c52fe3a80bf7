import { Layout } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import type { UpdateCollectionInput } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import type { FileUpload } from '../../shell/useFileUpload';
import { BottomBarButton } from '../../shell/BottomBarButton';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { type CollectionForm, collectionRules } from '../shared/collectionForm';
import { CollectionFormFields } from '../shared/CollectionFormFields';

interface CollectionEditFormProps {
  stored: CollectionForm;
  upload: FileUpload;
  onSubmit: (input: Omit<UpdateCollectionInput, 'id'>) => Promise<unknown>;
  onLeave: () => void;
}

const formId = 'collection-edit-form';
const sent = ['title', 'description', 'thumbnailPath'] as const;

export function CollectionEditForm({ stored, upload, onSubmit, onLeave }: CollectionEditFormProps) {
  const { t } = useTranslator('consoleCollectionEdit');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<CollectionForm>({
    schema: collectionRules,
    defaultValues: stored,
    values: stored,
    // The server's answer follows the cached one, when the artist may have begun to type.
    resetOptions: { keepDirtyValues: true },
  });

  // Once only: the form stays up until the next screen can be drawn.
  const [save, saving] = useOneAtATime(
    async (values: CollectionForm) => {
      if (sent.some((field) => values[field] !== stored[field])) {
        const { title, description, thumbnailPath } = values;
        await onSubmit({ title, description, thumbnailPath });
        showMessage(t('editCollectionSuccessful'), 'success');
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
        <CollectionFormFields form={form} upload={upload} nftDescription={t('issuanceOfNFTDesc')} nftNote={t('nftNote')} />
      </ConsoleForm>
    </Layout.ContainerWithFixedBottomItem>
  );
}
